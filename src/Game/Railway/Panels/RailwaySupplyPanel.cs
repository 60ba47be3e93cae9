/*
 * Sells a fixed amount of coal for gems or an ad. Both ways end in Supply, which adds the fuel,
 * refreshes the buttons and closes the panel; only the way with gems takes a payment and sends a
 * report.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The fire is out: gems or an ad fill the tender.</summary>
public class RailwaySupplyPanel : AdOfferPanel
{
    const int Price = Define.RAILWAY_FUEL_SUPPLY_COST;

    [Authored] public Button m_BtnBuy = null!, m_BtnAd = null!;
    [Authored] public Label m_TxtCost = null!, m_TxtFreeAd = null!;

    /// <summary>Not shown: an ad always brings coal.</summary>
    [Authored] public Label m_TxtLeftCount = null!;
    [Authored] public SceneObject m_ObjCoal = null!;

    /// <summary>
    /// Asked anew each time, so it follows the purse.
    /// </summary>
    static bool CanPay => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem) >= Price;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBuy.Clicked.Add(OnClickBuy);
        m_BtnAd.Clicked.Add(OnClickAd);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_TxtFreeAd.Text = $"(ad) {TDLanguageTable.Get("Upgrade_free")}";
        UpdateBtnState();
    }

    void UpdateBtnState()
    {
        m_BtnAd.IsInteractable = RailwayInfoMgr.data.dailyFuelSupplyLeft > 0;
        m_BtnBuy.IsInteractable = CanPay;
        // The price turns red when the gems do not reach it.
        m_TxtCost.Text = CanPay ? $"(2) {Price}" : $"(2) <color=#FF1111>{Price}</color>";
    }

    void OnClickBuy()
    {
        // Once the panel is leaving, another tap costs nothing.
        if (!CanPay || isLeaving)
            return;
        // A negative amount takes the gems away.
        PackMgr.S.AddPlayerItem(-Price, ItemTypeEnum.Gem, "SupplyFuel");
        // Comes before the report, so p_value tells the fuel with the new coal in it.
        Supply();
        var railway = RailwayInfoMgr.data;
        GameReports.Send(Define.EVENT_RAILWAY_SUPPLY,
            ("p_value", railway.fuelNum), ("p_stage", railway.railwayMapIndex), ("p_stage_round", railway.railwayMapRound));
    }

    /// <summary>
    /// Handed over as the callback; the tap itself brings no coal.
    /// </summary>
    void OnClickAd() => PlayAd("SupplyRailwayFuel", Supply);

    void Supply()
    {
        RailwayInfoMgr.data.AddFuelNum(Define.RAILWAY_FUEL_SUPPLY_VALUE);
        Rewards.Keep();
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
        UpdateBtnState();
        m_ObjCoal.Transform.Pulse();
        HideSelfWithAnim();
    }
}
