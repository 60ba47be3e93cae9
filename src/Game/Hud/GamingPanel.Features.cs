/*
 * Decides which buttons of the display are there and what a click on them does. InitButtons builds
 * one table, ways, that joins a button to its condition and its action; ShowFeatures goes through
 * the conditions, and clicks run the actions by way of Go. News of levels, upgrades, purchases and
 * the guide lead to ShowFeatures, and so does ShowMode, which has to set m_GameMode first because
 * many conditions read it. Apart from that, the rest of the display can be asked where buttons lie
 * on the screen, and OnFrame shows the time left of a boost.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// Which ways are open, and where they lead.
public partial class GamingPanel
{
    [Authored] public GamingZoomingItem m_ZoomItem = null!;
    [Authored] public Button m_BtnSetting = null!;

    // What waits every day
    [Authored] public Button m_BtnSign = null!, m_BtnTask = null!, m_BtnPass = null!, m_BtnStats = null!;

    // Offers, and what makes everything faster
    [Authored] public Button m_BtnBonus = null!, m_BtnQuick = null!, m_BtnPromoSpd = null!, m_BtnMoto = null!, m_BtnNoAds = null!;
    /// <summary>The name of <see cref="m_BtnQuick"/> or, while a boost runs, how long it lasts.</summary>
    [Authored] public Label m_TxtQuick = null!;
    /// <summary>No season has an offer now.</summary>
    [Authored] public Button m_BtnBF = null!;

    // Journeys
    [Authored] public Button m_BtnHometown = null!, m_BtnBusiness = null!, m_BtnRailway = null!, m_BtnDig = null!;
    /// <summary>
    /// May be left unset; InitButtons and Show both pass over a null button.
    /// </summary>
    [Authored] public Button? m_BtnBattle;

    // In the furniture town
    [Authored] public Button m_BtnFurnitureTown = null!, m_BtnAgreement = null!, m_BtnBackNormal = null!;

    /// <summary>
    /// Collected once, with those that are hidden at that time, so searches have to ask for
    /// themselves which are active.
    /// </summary>
    List<Button> buttons = [];
    (Button? Button, Func<bool> IsShown, Action Go)[] ways = [];

    /// <summary>
    /// The time last written on the button, so that OnFrame makes a new text only when it differs.
    /// Setting it to -1 forces a new text in the next frame.
    /// </summary>
    int shownBoost;

    static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    /// <summary>Each button, when it is there and what it does.</summary>
    (Button? Button, Func<bool> IsShown, Action Go)[] Ways() =>
    [
        (m_BtnSetting, static () => true, static () => UIMgr.S.OpenPanel(UIID.SettingPanel)),
        (m_BtnSign, () => IsOpen(FunctionType.Sign), static () => UIMgr.S.OpenPanel(UIID.SignPanel)),
        (m_BtnTask, () => IsOpen(FunctionType.Task), static () => OpenAtRest(UIID.SignPanel, 0)),
        (m_BtnStats, () => IsOpen(FunctionType.Task), static () => OpenAtRest(UIID.StatsPanel)),
        (m_BtnPass, () => IsNormal, static () => UIMgr.S.OpenPanel(UIID.PassportPanel)),
        // Comes and goes with its time.
        (m_BtnBonus, () => m_BtnBonus.Object.IsSelfActive, static () =>
            UIMgr.S.OpenPanel(WorldInfoMgr.data.mapData.curMapIndex == MapData.FurnitureWorld ? UIID.BonusCrystalPanel : UIID.BonusPanel)),
        (m_BtnQuick, () => m_GameMode != RavazeRoveZide.LittleGame, static () => UIMgr.S.OpenPanel(UIID.QuickenPanel)),
        (m_BtnPromoSpd, () => m_BtnPromoSpd.Object.IsSelfActive && m_GameMode != RavazeRoveZide.LittleGame && PromotionMgr.S.canBeFaster,
            OnClickPromoSpd),
        (m_BtnMoto, () => IsNormal && Bonus.hasBoughtBike > 0, OnClickMoto),
        (m_BtnNoAds, () => IsOpen(FunctionType.Shop) && !AdsPlayMgr.S.isNoAdsInterMode, static () => UIMgr.S.OpenPanel(UIID.NoAdsPanel)),
        (m_BtnBF, static () => false, static () => UIMgr.S.OpenPanel(UIID.BlackFridayPanel)),
        (m_BtnHometown, () => IsOpen(FunctionType.Town), OnClickHometown),
        (m_BtnBusiness, () => IsOpen(FunctionType.Business), OnClickBusiness),
        (m_BtnRailway, () => IsOpen(FunctionType.Railway), GoToRailway),
        (m_BtnBattle, () => IsNormal && (LumberBattleMgr.S.IsEntranceUnlock() || Preferences.Has(Define.KEY_SHOW_BATTLE_ENTRANCE)),
            static () => LumberBattleMgr.S.EnterBattle()),
        (m_BtnDig, () => IsNormal && WorldInfoMgr.data.mapData.GetMapStarLevel(0) >= DigDefine.STAR_LEVEL, OnClickDig),
        (m_BtnFurnitureTown, () => IsTown, static () => UIMgr.S.OpenPanel(UIID.TownPanel)),
        (m_BtnAgreement, () => IsTown, static () => UIMgr.S.OpenPanel(UIID.AgreementPanel)),
        (m_BtnBackNormal, () => IsTown, OnClickBack),
    ];

    void InitButtons()
    {
        buttons = Object.GetAllBelow<Button>(includeInactive: true);
        m_ZoomItem.DoInit();
        // The table takes over the button references as they are now, so the authored fields must
        // be set before this.
        ways = Ways();
        foreach (var (button, _, go) in ways)
            button?.Clicked.Add(() => Go(go));
        // This button's condition includes its own active state, so ShowFeatures can hide it but
        // not bring it back. It stays hidden until OnPromoAdSpd shows it.
        m_BtnPromoSpd.Object.SetActive(false);
    }

    /// <summary>Not while the home of the battles comes: he would end up in two places.</summary>
    static void Go(Action way)
    {
        if (!UIMgr.S.IsPanelWanted(UIID.BattleInventoryPanel))
            way();
    }

    protected override void OnFrame()
    {
        var left = WorldInfoMgr.data.boostData.boostLeftTime;
        if (left == shownBoost)
            return;
        shownBoost = left;
        m_TxtQuick.Text = left > 0 ? DateFormatHelper.FormatTime(left, false) : TDLanguageTable.Get("Button_HudQuick");
    }

    /// <summary>A button reaches between these corners, in pixels.</summary>
    public bool HasButtonIn(Vector2 low, Vector2 high)
    {
        // Two rectangles overlap if they do so both across and upwards. Touching edges do not
        // count: a button from 100 to 200 does not reach into an area that begins at 200.
        foreach (var button in buttons)
            if (button.Object.IsActive && PlaceOf(button) is var place
                && place.Low.X < high.X && place.High.X > low.X && place.Low.Y < high.Y && place.High.Y > low.Y)
                return true;
        return false;
    }

    /// <summary>
    /// How far a strip between two heights is free of buttons, from left to right, in pixels. The sign with the goal goes by itself.
    /// </summary>
    public (float Left, float Right) FindMiddle(float low, float high)
    {
        // Begins with the full width and lets the buttons narrow it. At a width of 1000, buttons
        // at 0 to 150 and 820 to 980 give (150, 820); with no button in the strip the result is
        // (0, 1000).
        var (width, left, right) = (Interface.Pixels.X, 0f, Interface.Pixels.X);
        foreach (var button in buttons)
        {
            if (button == m_GoalSign.m_Board || !button.Object.IsActive
                || PlaceOf(button) is var place && (place.Low.Y >= high || place.High.Y <= low))
                continue;
            // Comparing the sum of both edges with the width tells on which side of the middle the
            // button's centre lies; one exactly in the middle counts as right. Wide buttons near
            // the middle can make left greater than right, so a caller must not count on a gap.
            if (place.Low.X + place.High.X < width)
                left = MathF.Max(left, place.High.X);
            else
                right = MathF.Min(right, place.Low.X);
        }
        return (left, right);
    }

    /// <summary>
    /// Both corners are turned from the button's own area into screen pixels, the unit in which the
    /// two searches compare.
    /// </summary>
    static (Vector2 Low, Vector2 High) PlaceOf(Button button)
    {
        var area = button.RectTransform;
        return (area.ToScreen(area.Rect.Low), area.ToScreen(area.Rect.High));
    }

    /// <summary>
    /// OnOpen calls this before ShowMode, which then brings the buttons up to date with what
    /// changed while the display was closed.
    /// </summary>
    void RegisterFeatureEvents()
    {
        foreach (var news in (EventID[])[EventID.OnMapStarLevelUp, EventID.OnUpgradeInfo, EventID.OnUpdateSubscribe,
            EventID.OnPlayerBoughtBike, EventID.OnHometownCanShow, EventID.OnBattleEntranceCanShow])
            RegisterEvent(news, OnFeaturesChanged);
        RegisterEvent(EngineEventID.OnGuideFinish, OnFeaturesChanged);
        RegisterEvent(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageTableSwitchFinish);
        RegisterEvent(EventID.OnDailyBonusUpdate, OnDailyBonusUpdate);
        RegisterEvent(EventID.OnPromoAdSpd, OnPromoAdSpd);
    }

    void OnFeaturesChanged(int key, params object[] args) => ShowFeatures();

    /// <summary>The button for a rush is named anew.</summary>
    void OnLanguageTableSwitchFinish(int key, params object[] args) => shownBoost = -1;

    /// <summary>
    /// Conditions are asked anew on each call, so it may run as often as one likes; what is already
    /// right stays untouched.
    /// </summary>
    void ShowFeatures()
    {
        var hasShop = IsOpen(FunctionType.Shop);
        // IsOpen also asks for the mode, so outside the forest worlds the counters offer no adding
        // either.
        foreach (var counter in (GamingPropertyItem[])[m_ItemCoins, m_ItemCrystal, m_ItemGems, m_ItemTickets])
            counter.SetCanAdd(hasShop);

        Show(m_ZoomItem, IsNormal);
        foreach (var (button, isShown, _) in ways)
            Show(button, isShown());
    }

    /// <summary>Features belong to the forest worlds.</summary>
    bool IsOpen(FunctionType feature) => IsNormal && BotToggleHelper.GetFunctionUnlock(feature);

    /// <summary>What appears springs up.</summary>
    static void Show(SceneComponent? control, bool isShown)
    {
        // Without this test, buttons already on the screen would spring up again at each
        // ShowFeatures.
        if (control == null || control.Object.IsSelfActive == isShown)
            return;
        control.Object.SetActive(isShown);
        if (isShown)
            control.Transform.SpringUp(0.25f);
    }

    void OnDailyBonusUpdate(int key, params object[] args)
    {
        // In the table this button's condition is only its own active state, so its time has to be
        // checked here; OnOpen does the same for the time spent closed.
        Show(m_BtnBonus, Bonus.CheckBonusTime());
        ShowFeatures();
    }

    /// <summary>
    /// In another mode the news hides the button. Later, ShowFeatures takes it away when
    /// PromotionMgr can offer no more speed or the little game begins.
    /// </summary>
    void OnPromoAdSpd(int key, params object[] args) => Show(m_BtnPromoSpd, IsNormal);

    /// <summary>Not while the camera shows something.</summary>
    static void OpenAtRest(UIID panel, params object[] args)
    {
        if (!GameCamMgr.S.m_IsCamMove)
            UIMgr.S.OpenPanel(panel, args);
    }

    void OnClickPromoSpd()
    {
        UIMgr.S.OpenPanel(UIID.PromotionAdSpdPanel);
        // One offer opens the panel once; the next OnPromoAdSpd brings the button back.
        Show(m_BtnPromoSpd, false);
    }

    static void OnClickMoto()
    {
        if (Bonus.hasBoughtBike > 0)
            EventSystem.S.Send(EventID.OnPlayerToggleBike);
    }

    static void OnClickHometown()
    {
        if (!GameCamMgr.S.m_IsCamMove)
            HometownMgr.S.MoveToHometown();
    }

    static void OnClickDig()
    {
        if (!GameCamMgr.S.m_IsCamMove)
            FarmMgr.S.LoadLittleGame();
    }

    /// <summary>By the button, or from the station.</summary>
    public static void GoToRailway()
    {
        // The station does not pass through the button's condition, so the unlocking is checked
        // here as well.
        if (RailwayInfoMgr.data.unlocked && !GameCamMgr.S.m_IsCamMove)
            RailwayMgr.S.Move2Railway();
    }

    static void OnClickBusiness()
    {
        if (!BotToggleHelper.GetFunctionUnlock(FunctionType.Business))
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.GetFormat("Unlock_tip2", BotToggleHelper.GetFunctionUnlockLevel(FunctionType.Business)));
            return;
        }
        // Asks the tab bar to return to the world, so that an open page closes, before the other
        // map is loaded. If the world is already chosen, the bar changes nothing.
        EventSystem.S.Send(EventID.OnClickMenu, BottomMenuType.Stage);
        FarmMgr.S.LoadMap(MapData.FurnitureWorld);
    }

    /// <summary>
    /// The way out depends on the mode last shown: the dig game is quit, the furniture town gives
    /// way to the last normal map, and any other mode ignores the call.
    /// </summary>
    void OnClickBack()
    {
        if (m_GameMode == RavazeRoveZide.LittleGame)
            FarmMgr.S.QuitDigGame(null);
        else if (m_GameMode == RavazeRoveZide.Furniture)
            FarmMgr.S.LoadMap(WorldInfoMgr.data.mapData.GetLastNormalMapIndex());
    }
}
