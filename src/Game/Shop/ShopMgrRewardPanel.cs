/*
 * Plays the opening of a chest and sends its reward cards to fixed places on the page. OnUIInit
 * registers the two card templates with the pool and collects the places. Show then runs as a
 * coroutine: the closed chest comes in, titles and places appear, the chest opens and SendCards
 * lets the cards fly. The tickets decide both how many places are visible and how many manager
 * cards are sent, so the two counts match.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A chest with tickets for managers, at times also with coins. Arguments: the product, the tickets of each manager, the
/// managers whom the player had before, the coins and the product's icons.
/// </summary>
public class ShopMgrRewardPanel : ChestRewardPanel
{
    const string Coins = "ShopMgrRewardCoins";
    const float ComeSeconds = 0.3f, OpenSeconds = 0.4f, CardGap = 0.3f, FillSeconds = 0.3f, CardSize = 0.8f;

    /// <summary>The products after this number are chests in the first skin, the second one and so on.</summary>
    const int BeforeChests = 10, Skins = 3;

    [Authored] public ShopMgrRewardItem m_MgrItemBase = null!;

    /// <summary>Each title with the places below it.</summary>
    [Authored] public SceneObject m_GoMgrTitle = null!, m_GoMoneyTitle = null!;
    [Authored] public Transform m_TrsMgrRoot = null!, m_TrsMoneyRoot = null!;

    ShopMgrRewardPos[] m_ItemPosesMgr = [], m_ItemPosesMoney = [];

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_MgrItemBase.Object.SetActive(false);
        // The two pool names registered here have to be the ones that SendCards gives to TakeCard.
        PoolingMgr.S.AddPoolingUI(nameof(ShopMgrRewardItem), m_MgrItemBase.Object);
        PoolingMgr.S.AddPoolingUI(Coins, m_MoneyItemBase.Object);
        m_ItemPosesMgr = PlacesBelow(m_TrsMgrRoot);
        m_ItemPosesMoney = PlacesBelow(m_TrsMoneyRoot);
    }

    protected override IEnumerator Show(object[] args)
    {
        // Each argument may be missing: then the product is 0, no tickets were won, no earlier
        // managers are known and there are no coins.
        var product = args.Length > 0 ? Helper.String2Int(args.Text(0)) : 0;
        var tickets = args.Length > 1 && args[1] is Dictionary<int, int> won ? won : [];
        var held = args.Length > 2 ? args[2] as List<int> : null;
        var coins = args.Length > 3 ? args.Long(3) : 0;
        ShowPlaces(0, false);
        // Product 12 gives 12 - 10 = 2, the second skin. Numbers up to 11 end at skin 1, and those
        // from 13 on at skin 3.
        m_AnimBox.ChangeUISkin($"{Math.Clamp(product - BeforeChests, 1, Skins)}");
        m_AnimBox.PlayUIAnim("1", true);
        yield return Wait.RealSeconds(ComeSeconds);

        ShowPlaces(tickets.Count, coins > 0);
        OpenChest("2", "3");
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
        yield return Wait.Seconds(OpenSeconds);

        SendCards(tickets, held, coins);
        m_BtnClose!.IsInteractable = true;
    }

    void ShowPlaces(int managers, bool hasCoins)
    {
        m_GoMgrTitle.SetActive(managers > 0);
        m_GoMoneyTitle.SetActive(hasCoins);
        for (var i = 0; i < m_ItemPosesMgr.Length; i++)
            m_ItemPosesMgr[i].Object.SetActive(i < managers);
    }

    void SendCards(Dictionary<int, int> tickets, List<int>? held, long coins)
    {
        // Each card starts 0.3 seconds after the one before. Three managers start at 0.3, 0.6 and
        // 0.9, and the coins follow at 1.2.
        var (place, delay) = (0, CardGap);
        foreach (var (manager, count) in tickets)
        {
            var conf = TDManagerConfTable.GetData(manager)!;
            var card = TakeCard(nameof(ShopMgrRewardItem), m_MgrItemBase);
            // Without a list of earlier managers the test yields null, which is not true, so the
            // card is tagged as new.
            card.SetInfo(this, count, TDLanguageTable.Get(conf.name), conf.mgrIcon,
                WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(manager), held?.Contains(manager) != true);
            Fly(card, MiddleOf(m_ItemPosesMgr[place++].RectTransform), CardSize, delay);
            // Needs the SetInfo above, which stores the record and sets bar, tag and name to zero
            // for these tweens to grow.
            card.Show(delay, FillSeconds);
            delay += CardGap;
        }
        if (coins <= 0)
            return;
        var heap = TakeCard(Coins, m_MoneyItemBase);
        heap.SetInfo(this, "", "+" + LongToShortHelper.Long2ShortStr(coins));
        Fly(heap, MiddleOf(m_ItemPosesMoney[0].RectTransform), 1, delay);
    }
}
