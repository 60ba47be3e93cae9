/*
 * Sells a fixed number of chests, either for gems or for watching an ad. Both buttons go through
 * IsTapAccepted first, then each checks its own price, and both end in Get, which pays out the
 * chests and shows them. The count of ads left lives in the chest data of BattleInfoMgr, so the
 * label has to be written again after each use.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>More chests: for gems, or a few times a day for an ad.</summary>
public class BattleGetChestPanel : AdOfferPanel
{
    /// <summary>Nobody buys twice by a double tap.</summary>
    const float RestSeconds = 0.5f;

    [Authored] public Button m_BtnAdGet = null!, m_BtnGemGet = null!;
    [Authored] public Label m_TxtGemCost = null!, m_TxtAdLeft = null!, m_TxtGemReward = null!, m_TxtAdReward = null!;

    double restUntil;

    static BattleChestData Chests => BattleInfoMgr.data.chestData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnAdGet.Clicked.Add(OnClickAdGet);
        m_BtnGemGet.Clicked.Add(OnClickGemGet);
        m_TxtGemCost.Text = $"x {Define.BATTLE_CHEST_SUPPLY_GEM_COST}";
        m_TxtGemReward.Text = m_TxtAdReward.Text = $"x{Define.BATTLE_CHEST_SUPPLY_COUNT}";
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        ShowLeft();
    }

    void ShowLeft() => m_TxtAdLeft.Text = $"{TDLanguageTable.Get("Match_remain")}: {Chests.chestSupplyLeft}";

    /// <summary>
    /// Has a side effect, so call it once per tap: an accepted tap starts the rest, which both
    /// buttons share. After a tap at 10.0 s, taps on either are ignored until 10.5 s. The rest also
    /// runs when the tap is then turned down for want of gems or ads.
    /// </summary>
    bool IsTapAccepted()
    {
        if (isWatching || isLeaving || !isRested || Clock.RealNow < restUntil)
            return false;
        restUntil = Clock.RealNow + RestSeconds;
        return true;
    }

    /// <summary>One of today's is used up as soon as the ad is asked for.</summary>
    void OnClickAdGet()
    {
        if (!IsTapAccepted())
            return;
        if (!Chests.TakeSupply())
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Match_remain_des"));
            return;
        }
        // Get is handed over as a callback and not called here, so the chests depend on PlayAd,
        // while the count below is refreshed at once.
        PlayAd("AdBuyBattleChest", Get);
        ShowLeft();
    }

    void OnClickGemGet()
    {
        if (!IsTapAccepted())
            return;
        if (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem) <= Define.BATTLE_CHEST_SUPPLY_GEM_COST)
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Match_nodiamond"));
            return;
        }
        PackMgr.S.AddPlayerItem(-Define.BATTLE_CHEST_SUPPLY_GEM_COST, ItemTypeEnum.Gem);
        Get();
    }

    void Get()
    {
        LumberBattleMgr.Pay(0, Define.BATTLE_CHEST_SUPPLY_COUNT);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
        WorldTopUIPanel.S.ShowBattlePrize(m_BtnGemGet, 0, Define.BATTLE_CHEST_SUPPLY_COUNT);
    }
}
