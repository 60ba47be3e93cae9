/*
 * Counts down over the markers in m_ObjSecs and then plays an ad for the occasion it was opened
 * with. Opening sets the texts and starts a timer; each tick lights one marker, and the tick past
 * the last one hides the panel. The back key hides it too, and the ad starts when hiding begins,
 * so both ways lead to it. Agreeing only records the choice; the countdown runs on.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Three seconds before an ad that comes by itself, so that nobody is taken by surprise. Whoever agrees here gets the next ones
/// at once. Argument: the occasion.
/// </summary>
public class InterAdPanel : DialogPanel
{
    [Authored] public Button m_BtnAgree = null!;
    [Authored] public Label m_TxtReward = null!, m_TxtDesc = null!;

    /// <summary>One for each second.</summary>
    [Authored] public SceneObject[] m_ObjSecs = null!;
    [Authored] public Toggle m_TogAgree = null!;

    int m_Timer = -1;
    string m_AdScene = "";

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnAgree.Clicked.Add(OnClickAgree);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length > 0)
            ShowOccasion(args.Text(0));
        StartCountdown();
    }

    void ShowOccasion(string scene)
    {
        m_AdScene = scene;
        m_TxtReward.Text = "";
        var thanks = TDLanguageTable.Get("Inter_des3");
        // An occasion without a case of its own keeps the text that the label already has.
        m_TxtDesc.Text = scene switch
        {
            "UnlockInter" => $"{TDLanguageTable.Get("Inter_des2")}\n{thanks}",
            "GetBoatMoney" => $"{TDLanguageTable.Get("Inter_des1")}\n{thanks}",
            "TaskRewardInter" => thanks,
            _ => m_TxtDesc.Text,
        };
    }

    void StartCountdown()
    {
        Timer.S.Cancel(m_Timer);
        m_Timer = Timer.S.Post2Really(OnTimerTick, 1, m_ObjSecs.Length);
        // The direct call with 0 lights the first marker at once instead of a second later. With
        // three markers, 0, 1 and 2 light one each, and 3 lights none and closes the panel.
        OnTimerTick(0);
    }

    void OnTimerTick(int count)
    {
        for (var i = 0; i < m_ObjSecs.Length; i++)
            m_ObjSecs[i].SetActive(i == count);
        if (count < m_ObjSecs.Length)
            Pop(m_ObjSecs[count].Transform);
        else
            HideSelfWithAnim();
    }

    static void Pop(Transform second)
    {
        second.LocalScale = new(1.2f);
        second.ScaleTo(1, 0.2f);
    }

    protected override void OnPanelHideBegin()
    {
        base.OnPanelHideBegin();
        AdsPlayMgr.S.PlayInterCommon(m_AdScene);
    }

    /// <summary>
    /// Needs the toggle on first; otherwise it only shows a message. Once an agreement is recorded,
    /// further taps do nothing.
    /// </summary>
    void OnClickAgree()
    {
        if (PlayerInfoMgr.data.agreeInstantInter > 0)
            return;
        if (!m_TogAgree.IsOn)
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_AdAgree"));
            return;
        }
        m_BtnAgree.IsInteractable = false;
        m_BtnAgree.Transform.ScaleTo(0, 0.3f);
        m_TogAgree.Object.SetActive(false);
        PlayerInfoMgr.data.SetAgreeInstantInterAd();
    }

    /// <summary>Cuts the wait short; the ad comes all the same.</summary>
    protected override int OnBackKeyDown()
    {
        HideSelfWithAnim();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    protected override void OnClose()
    {
        base.OnClose();
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }
}
