/*
 * Draws one tab and reports taps on it. While enabled it asks BotToggleHelper whether its feature
 * is open, at once and again after a guide or a new star level. A tap on an open tab only sends
 * OnClickMenu; BottomBarPanel decides, and then calls LoadInfo on its buttons with the tab that
 * was chosen. A locked tab answers with a hint.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A tab of the bottom bar. Its icon leaps up while it is chosen, and is grey behind a lock until the feature is open.</summary>
public class BottomBtnItem : SceneComponent
{
    const float m_Duration = 0.3f, m_IconPosY = 40, RestingY = 10, m_SelectScale = 1.2f;

    [Authored] public BottomMenuType m_Type;
    [Authored] public Button m_BtnClick = null!;
    [Authored] public Image m_ImgIcon = null!, m_ImgIconSelected = null!;
    [Authored] public Material m_MatGrey = Graphic.Gray;
    [Authored] public SceneObject[] m_GoSelected = null!, m_GoUnSelected = null!;
    [Authored] public SceneObject m_GoLock = null!;

    /// <summary>Once open, it stays so.</summary>
    bool m_Unlocked;
    Tween? m_Sequence;

    protected override void OnEnabled()
    {
        m_BtnClick.Clicked.Add(OnClick);
        EventSystem.S.Register(EngineEventID.OnGuideFinish, OnCheckUnlock);
        EventSystem.S.Register(EventID.OnMapStarLevelUp, OnCheckUnlock);
        // The level may have risen while the tab was disabled and heard no events, so it asks once
        // by itself.
        CheckUnlock();
    }

    protected override void OnDisabled()
    {
        m_BtnClick.Clicked.Remove(OnClick);
        EventSystem.S.UnRegister(EngineEventID.OnGuideFinish, OnCheckUnlock);
        EventSystem.S.UnRegister(EventID.OnMapStarLevelUp, OnCheckUnlock);
    }

    void OnCheckUnlock(int key, params object[] args) => CheckUnlock();

    void CheckUnlock()
    {
        if (m_Unlocked)
            return;
        m_Unlocked = BotToggleHelper.GetUnlock(m_Type);
        m_ImgIcon.Material = m_Unlocked ? null : m_MatGrey;
        m_GoLock.SetActive(!m_Unlocked);
    }

    void OnClick()
    {
        if (m_Unlocked)
            EventSystem.S.Send(EventID.OnClickMenu, m_Type);
        else
            FloatMessage.S.ShowMsg(Hint);
    }

    /// <summary>
    /// Three features open at a level that the text can name; the other tabs share one general
    /// text.
    /// </summary>
    string Hint => m_Type switch
    {
        BottomMenuType.Manager => Opening(FunctionType.Manager),
        BottomMenuType.Shop => Opening(FunctionType.Shop),
        BottomMenuType.Research => Opening(FunctionType.Research),
        _ => TDLanguageTable.Get("Map_unlocktip"),
    };

    static string Opening(FunctionType feature) =>
        TDLanguageTable.GetFormat("Unlock_tip2", BotToggleHelper.GetFunctionUnlockLevel(feature));

    public void LoadInfo(BottomMenuType curSelectType)
    {
        var (isChosen, icon) = (curSelectType == m_Type, m_ImgIcon.Transform);
        // A leap still running is brought to its end first, so quick changes do not leave the icon
        // between two states.
        m_Sequence?.Kill(complete: true);
        var ease = isChosen ? Ease.OutBack : Ease.Linear;
        // A chosen icon goes to scale 1.2 and height 40 and shoots a little past them; the others
        // go back to 1 and 10 evenly. The two images change places in a step after the scaling,
        // while the parts below switch at once.
        m_Sequence = Tweens.Sequence().Append(icon.ScaleTo(isChosen ? m_SelectScale : 1, m_Duration).Eased(ease)).Append(() =>
        {
            m_ImgIconSelected.Object.SetActive(isChosen);
            m_ImgIcon.IsEnabled = !isChosen;
        }).Join(icon.MoveLocalYTo(isChosen ? m_IconPosY : RestingY, m_Duration).Eased(ease));
        foreach (var part in m_GoSelected)
            part.SetActive(isChosen);
        foreach (var part in m_GoUnSelected)
            part.SetActive(!isChosen);
    }
}
