using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Sends messages up one after another; each rises, then fades. Closes itself when all are gone.</summary>
public class FloatMessagePanel : AbstractPanel
{
    const float BackgroundSeconds = 0.05f;

    /// <summary>The template of a message.</summary>
    [Authored] public SceneObject m_Prefab = null!;
    [Authored] public Transform m_Root = null!;
    [Authored] public Vector3 m_StartPos;
    [Authored] public Vector3 m_EndPos;

    /// <summary>Of the way, for every line that has to be read, and again of the fading.</summary>
    [Authored] public float m_AnimTime = 1;

    /// <summary>Real seconds from one message to the next at least, for every line of the first.</summary>
    [Authored] public float m_SendOffsetTime = 0.1f;

    /// <summary>The newest goes first.</summary>
    readonly Stack<FloatMsg> m_MsgList = [];
    GameObjectPool? m_GameObjectPool;
    double m_NextSendTime = double.NegativeInfinity;
    string? lastMessage;
    int m_AnimItemCount;
    Vector4 m_InitColor;

    [field: Authored]
    public TextRenderType textRenderType { get; set; }

    public override int sortIndex => UIRoot.FLOAT_PANEL_INDEX;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_GameObjectPool = GameObjectPoolMgr.S.CreatePool("FloatMessagePool", m_Prefab, -1, 5, UIPoolStrategy.S);
        m_Prefab.SetActive(false);
        m_InitColor = TextOf(m_Prefab)?.Color ?? Colors.White;
    }

    Label? TextOf(SceneObject item) =>
        textRenderType == TextRenderType.TextMp && item.GetBelow<FloatMessageItem>(includeInactive: true)?.m_TextMp is { } other ? other
            : item.GetBelow<Label>(includeInactive: true);

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is [string msg, ..])
            PlayFloatMessage(msg);
    }

    public void ShowMsg(string? msg)
    {
        if (msg != null)
            PlayFloatMessage(msg);
    }

    public void PlayFloatMessage(string msg)
    {
        if (MonoSingleton.isApplicationQuit)
            return;
        if (CheckIsShowAble())
            Show(new(msg));
        // Ten quick taps on one button must not be answered for ten seconds.
        else if (msg != lastMessage && !m_MsgList.Contains(new(msg)))
            m_MsgList.Push(new(msg));
    }

    public bool CheckIsShowAble() => Clock.RealNow > m_NextSendTime;

    void Show(FloatMsg msg)
    {
        if (m_GameObjectPool?.Allocate() is not { } item)
            return;
        m_AnimItemCount++;
        item.GetBelow<FloatMessageItem>()?.SetFloatMsg(msg);
        item.Transform.SetParent(m_Root, keepPlace: false);
        item.Transform.LocalPosition = m_StartPos;
        var (background, text) = (item.GetBelow<Image>(), TextOf(item)!);
        if (background != null)
            Fade(background, 1, BackgroundSeconds);
        text.Color = m_InitColor;
        item.Transform.MoveLocallyTo(m_EndPos, m_AnimTime * text.LineCount).OnComplete(() =>
        {
            if (background != null)
                Fade(background, 0, m_AnimTime);
            Fade(text, 0, m_AnimTime).OnComplete(() =>
            {
                m_GameObjectPool?.Recycle(item);
                m_AnimItemCount--;
            });
        });
        (m_NextSendTime, lastMessage) = (Clock.RealNow + m_SendOffsetTime * text.LineCount, msg.message);
    }

    /// <summary>At the end rather than all the time: nobody can read half of two texts.</summary>
    static Tween Fade(Graphic graphic, float alpha, float seconds) =>
        Tweens.Value(graphic, static graphic => graphic.Alpha, static (graphic, alpha) => graphic.Alpha = alpha, alpha, seconds)
            .Eased(Ease.InCubic);

    protected override void OnFrame()
    {
        if (!hasOpen)
            return;
        if (m_MsgList.Count > 0 && CheckIsShowAble())
            Show(m_MsgList.Pop());
        else if (m_MsgList.Count == 0 && m_AnimItemCount == 0)
            CloseSelfPanel();
    }

    protected internal override void BeforDestroy()
    {
        base.BeforDestroy();
        m_GameObjectPool?.RemoveAllObject(true, false);
        m_GameObjectPool = null;
    }
}
