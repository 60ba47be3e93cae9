/*
 * Joins the sign-in gifts and the daily tasks in one window with two tabs. Sign goes through
 * SignData.DoSign, whose OnDoSign event makes BonusMgr pay and this panel redraw; SignAgain sends
 * OnDoSignAgain from the ad's callback. The task rows are loaded in OnUIInit, listen from OnOpen
 * on and are closed in OnClose.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The gifts for signing in, one a day and each once more for an ad; behind the second tab the daily tasks. Argument: 0 for the
/// tasks, 1 or none for the gifts.
/// </summary>
[CoversWorld]
public class SignPanel : AdOfferPanel
{
    /// <summary>What belongs to one tab only.</summary>
    [Authored] public SceneObject[] m_GoTask = null!, m_GoSign = null!;
    [Authored] public Button m_BtnTask = null!, m_BtnSign = null!;
    [Authored] public Label m_TxtTitle = null!;

    [Authored] public Transform m_TranSignRoot = null!;
    [Authored] public Button m_BtnClaim = null!;
    [Authored] public Label m_TxtClaim = null!;
    [Authored] public Vector4 m_ColorNormal = Colors.White, m_ColorGrey = Colors.Of(0xE4DDD2);

    [Authored] public TaskDailyBaseGroup m_DailyBaseGroup = null!;
    [Authored] public TaskDailyExtraGroup m_DailyExtraGroup = null!;
    [Authored] public TaskPanelItem m_ItemBase = null!;

    TaskRows m_Rows = null!;
    List<SignPanelItem> m_SignItems = [];
    /// <summary>
    /// Stays true once the gift tab was shown in this opening, even if the player then turns to the
    /// tasks.
    /// </summary>
    bool hasShownGifts;

    static SignData Signs => PlayerInfoMgr.data.signData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnTask.Clicked.Add(() => ShowTab(isTask: true));
        m_BtnSign.Clicked.Add(() => ShowTab(isTask: false));
        m_BtnClaim.Clicked.Add(Sign);
        m_SignItems = m_TranSignRoot.Object.GetAllBelow<SignPanelItem>(includeInactive: true);
        m_Rows = new(this, m_DailyBaseGroup, m_DailyExtraGroup, m_ItemBase);
        m_Rows.Load();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        m_Rows.Listen();
        RegisterEvent(EventID.OnDoSign, (_, _) => UpdateItems());
        // This way out skips GoBack, so no closed day is stored and the window can still offer
        // itself on the new day.
        RegisterEvent(EventID.OnNewDay, (_, _) => HideSelfWithAnim());
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        hasShownGifts = false;
        ShowTab(args.Length > 0 && args.Int(0) == 0);
        UpdateItems();
    }

    void ShowTab(bool isTask)
    {
        hasShownGifts |= !isTask;
        m_TxtTitle.Text = TDLanguageTable.Get(isTask ? "Task_daily" : "Icon_signin");
        foreach (var part in m_GoTask)
            part.SetActive(isTask);
        foreach (var part in m_GoSign)
            part.SetActive(!isTask);
    }

    void UpdateItems()
    {
        if (BonusMgr.S.signItemConf?.rewardConf is not { } gifts)
            return;
        // Slots and gifts are paired by position until the shorter list ends: 7 slots with 5 gifts
        // fill days 0 to 4 and leave the last two untouched.
        for (var day = 0; day < m_SignItems.Count && day < gifts.Count; day++)
            m_SignItems[day].SetInfo(this, day, gifts[day]);
        var canSign = Signs.CanSign();
        m_BtnClaim.IsInteractable = canSign;
        m_TxtClaim.Text = TDLanguageTable.Get(canSign ? "Offlinebonus_claim" : "Sign_claimed");
        m_TxtClaim.Color = canSign ? m_ColorNormal : m_ColorGrey;
    }

    public void Sign()
    {
        // The claim button and the button of each day both lead here. DoSign makes no check of its
        // own and would raise signIndex a second time.
        if (Signs.CanSign())
            Signs.DoSign();
    }

    /// <summary>The gift of a day that was signed, once more.</summary>
    public void SignAgain(int day) => PlayAd("SignAgain", () =>
    {
        // BonusMgr answers by noting the day in lstSignAgainIds and paying it. The redraw has to
        // come after that, as the noted day is what hides its button, and it is called here
        // because the panel listens to OnDoSign only.
        SendEvent(EventID.OnDoSignAgain, day);
        UpdateItems();
    });

    /// <summary>Who leaves his gift knows where it waits.</summary>
    protected override void GoBack()
    {
        // RestOffer stores today's number, which OfferSignIn compares. A player who saw only the
        // tasks has not declined the gifts, so they may still be offered.
        if (hasShownGifts)
            BonusMgr.S.RestOffer();
        base.GoBack();
    }

    protected override void OnClose()
    {
        base.OnClose();
        m_Rows.Close();
    }
}
