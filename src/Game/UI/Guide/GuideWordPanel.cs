using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A short hint that pops up, each sentence on a line of its own. Argument: the text's key.</summary>
public class GuideWordPanel : AbstractPanel
{
    const float PopSeconds = 0.2f;

    static readonly Vector2 margin = new(120, 84);
    /// <summary>After these a new line begins.</summary>
    static readonly (string Mark, string Instead)[] breaks = [("\\n", "\n"), (",", ",\n"), ("! ", "!\n"), (". ", ".\n"), ("，", "，\n"), ("！", "！\n"), ("。", "。\n")];

    [Authored] public RectTransform m_TranTalk = null!;
    [Authored] public Label m_TxtTalk = null!;

    string m_Key = "";

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_TranTalk.Object.SetActive(false);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageTableSwitchFinish);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is [string key, ..])
            ShowTalk(key);
    }

    protected override void OnClose()
    {
        HideTalk();
        base.OnClose();
    }

    void OnLanguageTableSwitchFinish(int key, params object[] args) => Write();

    public void ShowTalk(string key)
    {
        m_Key = key;
        Write();
        Tweens.Kill(m_TranTalk);
        m_TranTalk.LocalScale = default;
        m_TranTalk.Object.SetActive(true);
        m_TranTalk.ScaleTo(1, PopSeconds).Eased(Ease.OutBack);
    }

    void Write()
    {
        var text = m_Key == "" ? "" : TDLanguageTable.Get(m_Key);
        foreach (var (mark, instead) in breaks)
            text = text.Replace(mark, instead);
        m_TxtTalk.Text = text.Replace("\n ", "\n").TrimEnd();
        m_TranTalk.Size = new Vector2(Math.Min(m_TxtTalk.PreferredWidth, m_TxtTalk.RectTransform.Width), m_TxtTalk.PreferredHeight) + margin;
    }

    public void HideTalk()
    {
        Tweens.Kill(m_TranTalk);
        m_TranTalk.Object.SetActive(false);
    }
}
