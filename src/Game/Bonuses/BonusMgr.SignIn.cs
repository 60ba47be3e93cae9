using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The daily sign-in: it asks by itself, and each day signed is paid, once more for an ad.
public sealed partial class BonusMgr
{
    /// <summary>The day on which the player closed the window; from then on only its badge asks.</summary>
    const string ClosedDay = "sign_closed_day";

    /// <summary>None if the game has no rewards for signing in.</summary>
    public SignItemSO? signItemConf { get; private set; }

    /// <summary>The day began while the player was somewhere else, or looked at something else.</summary>
    bool isSignInDue;

    static SignData Signs => PlayerInfoMgr.data.signData;

    static bool IsPlayerFree => FarmMgr.S is { gameMode: RavazeRoveZide.Normal, isSwitching: false } && !GameCamMgr.S.m_IsCamMove
        && !FarmMgr.S.IsSubUIOpened() && !UIMgr.S.IsPanelWanted(UIID.CrossPanel) && !UIMgr.S.IsPanelWanted(SDKUI.AdDisplayer)
        && UIMgr.S.FindPanels<DialogPanel>() is [] && WorldTopUIPanel.S.isSkyClear;

    void InitSignIn()
    {
        signItemConf = Assets.Get<SignItemSO>("Config/SignItemConfig");
        EventSystem.S.Register(EventID.OnDoSign, OnDoSign);
        EventSystem.S.Register(EventID.OnDoSignAgain, OnDoSignAgain);
        EventSystem.S.Register(EventID.CheckSignable, OnCheckSignable);
        EventSystem.S.Register(EventID.OnSignReset, OnCheckSignable);
        EventSystem.S.Register(EngineEventID.OnGuideFinish, OnCheckSignable);
    }

    void OnCheckSignable(int key, params object[] args) => OfferSignIn();

    /// <summary>
    /// Only in the forests: elsewhere a gift of coins would be worth nothing. It waits until the player comes back and has closed
    /// all windows.
    /// </summary>
    public void OfferSignIn()
    {
        isSignInDue = false;
        if (!GuideModule.GuideIsFinish() || !Signs.CanSign() || Preferences.GetInt(ClosedDay, -1) == PlayerInfoMgr.data.GetPassDay())
            return;
        isSignInDue = !IsPlayerFree;
        if (!isSignInDue)
            UIMgr.S.OpenPanel(UIID.SignPanel);
    }

    /// <summary>The window does not open by itself any more today.</summary>
    public void RestOffer() => Preferences.Set(ClosedDay, PlayerInfoMgr.data.GetPassDay());

    void OnDoSign(int key, params object[] args) => Pay(Signs.signIndex - 1, Define.EVENT_SIGNIN);

    void OnDoSignAgain(int key, params object[] args)
    {
        if (args.Length == 0 || args.Int(0) is var day && (day < 0 || day >= Signs.signIndex || Signs.lstSignAgainIds.Contains(day)))
            return;
        Signs.RecordSignAgain(args.Int(0));
        Pay(args.Int(0), Define.EVENT_SIGNIN_AGAIN);
    }

    void Pay(int day, string report)
    {
        if (day < 0 || day >= signItemConf?.rewardConf.Count || signItemConf?.rewardConf[day] is not { } reward)
            return;
        Gifts.Give(reward.rewardType, reward.icon, Helper.String2Int64(reward.rewardInfo), reward.rewardInfo, "sign");
        GameReports.Send(report, "sign reward evt error: ", ("p_day", day));
    }
}
