/*
 * Shows one text at a time, either in a speaker's box with mask and buttons or in a plain tip box.
 * FarmGuideMgr reaches the open panel through S, or opens it first, and then calls ShowTalk. That
 * clears all boxes, picks one by the talk type and keeps it in m_GoTar, so that HideTalk later
 * knows what to take down.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Somebody says something, or a sign gives a tip. Once open it stays open; only its boxes come and go.</summary>
public class GuideTalkPanel : AbstractPanel
{
    static GuideTalkPanel? m_Panel;

    /// <summary>The speaker's box, and that of tips.</summary>
    [Authored] public Image m_TranTalk = null!;
    [Authored] public SceneObject m_GoTips = null!;
    /// <summary>What is said, in either box.</summary>
    [Authored] public Label m_TxtTalk = null!, m_TxtTalk1 = null!;
    [Authored] public Label m_TxtTitle = null!, m_TxtTipsTitle = null!;
    [Authored] public SceneObject m_GoTitle = null!;
    [Authored] public Image m_ImgIcon = null!;
    /// <summary>Lies over the world while somebody speaks.</summary>
    [Authored] public SceneObject m_Mask = null!;
    [Authored] public Button m_BtnOK = null!, m_BtnFunction = null!, m_BtnCancel = null!;
    [Authored] public Label m_TxtOK = null!, m_TxtFunction = null!, m_TxtCancel = null!;

    Vector2 m_YOffset = new(0, 100);
    /// <summary>
    /// Height of a tip without an offset; an offset of 50 hangs it at -266.
    /// </summary>
    float m_TipsOffset = -316;
    /// <summary>The box in use.</summary>
    SceneObject? m_GoTar;

    static GuideTalkPanel() => Statics.OnReset(() => m_Panel = null);

    /// <summary>None while it is not open.</summary>
    public static GuideTalkPanel? S => m_Panel is { hasOpen: true, IsDestroyed: false } ? m_Panel : null;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_Panel = this;
        m_BtnOK.Clicked.Add(OnClickClose);
        m_BtnCancel.Clicked.Add(OnClickClose);
        // Unlike the other two buttons, this one closes the whole panel and does not send
        // OnClickGuideBtn.
        m_BtnFunction.Clicked.Add(CloseSelfPanel);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // Nothing may be seen until ShowTalk is called, which FarmGuideMgr skips if the tip was
        // taken down meanwhile.
        HideAll();
        m_TxtOK.Text = TDLanguageTable.Get("Btn_ok");
        m_TxtFunction.Text = TDLanguageTable.Get("Btn_recruit");
        m_TxtCancel.Text = TDLanguageTable.Get("Later");
    }

    void HideAll()
    {
        foreach (var part in (SceneObject[])[m_TranTalk.Object, m_GoTips, m_Mask, m_BtnOK.Object, m_BtnFunction.Object, m_BtnCancel.Object])
            part.SetActive(false);
    }

    /// <summary>
    /// A tip gets a zero offset here, since its own height is added later; a speaker's box goes to
    /// m_YOffset.
    /// </summary>
    public void ShowTalk(string key, GuideTalkType type, GuideTipType tipTitleType = GuideTipType.Movement) =>
        ShowTalk(key, type == GuideTalkType.Normal ? default : m_YOffset, type, tipTitleType);

    /// <param name="yOffset">Where the speaker's box stands; for a tip, how much higher it hangs.</param>
    public void ShowTalk(string key, Vector2 yOffset, GuideTalkType type, GuideTipType tipTitleType = GuideTipType.Movement)
    {
        HideAll();
        if (type == GuideTalkType.Normal)
        {
            m_GoTar = m_GoTips;
            m_TxtTipsTitle.Text = TDLanguageTable.Get(GetKeyByType(tipTitleType));
        }
        else
            ShowSpeaker(type);
        if (m_GoTar == null)
            return;
        // A tween still running on the box could overwrite the scale and place set next.
        Tweens.Kill(m_GoTar);
        m_GoTar.Transform.LocalScale = Vector3.One;
        m_GoTar.RectTransform.AnchoredPosition = m_GoTar == m_GoTips ? new(0, m_TipsOffset + yOffset.Y) : yOffset;
        m_GoTar.SetActive(true);
        // Both labels get the text, as only one box is visible. A backslash followed by n in the
        // table becomes a real line break.
        m_TxtTalk.Text = m_TxtTalk1.Text = TDLanguageTable.Get(key).Replace("\\n", "\n");
    }

    void ShowSpeaker(GuideTalkType type)
    {
        var name = type switch
        {
            GuideTalkType.Merchant => "Merchant",
            GuideTalkType.Village or GuideTalkType.Village2 => "Village",
            GuideTalkType.Farmer => "Farmer",
            GuideTalkType.Barn => "Barn",
            _ => null,
        };
        if (name == null)
            return;
        m_GoTar = m_TranTalk.Object;
        m_Mask.SetActive(true);
        m_TxtTitle.Text = TDLanguageTable.Get(name);
        FindSpriteAsync($"GuideTalk_{(int)type}", portrait => m_ImgIcon.Picture = portrait);
        // The farmer looks for work.
        m_BtnOK.Object.SetActive(type != GuideTalkType.Farmer);
        m_BtnFunction.Object.SetActive(type == GuideTalkType.Farmer);
        m_BtnCancel.Object.SetActive(type == GuideTalkType.Farmer);
    }

    /// <summary>
    /// Builds the table key from the enum's number: 1 gives NewGuide_1_Title.
    /// </summary>
    public static string GetKeyByType(GuideTipType type) => $"NewGuide_{(int)type}_Title";

    void OnClickClose()
    {
        // A GuideTalkCommand that waits for this event ends its step on it.
        EventSystem.S.Send(EventID.OnClickGuideBtn);
        HideTalk();
    }

    protected override int OnBackKeyDown()
    {
        // Only a speaker's box catches the back key, which then acts like a click on OK; a tip
        // leaves it to the base class.
        if (!m_TranTalk.Object.IsSelfActive)
            return base.OnBackKeyDown();
        OnClickClose();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    public bool CanOpen() => false;

    public void OnClickHire(int id) => CloseSelfPanel();

    /// <summary>
    /// Leaves the panel open and the buttons as they are; the next ShowTalk resets them through
    /// HideAll. Before the first talk m_GoTar is null and only the mask is switched off.
    /// </summary>
    public void HideTalk()
    {
        m_Mask.SetActive(false);
        m_GoTar?.SetActive(false);
    }
}
