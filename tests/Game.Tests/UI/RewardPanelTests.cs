/*
 * Pays out purchases, chests and gifts and compares what the player then owns with what the reward
 * panels show. Some tests pay through IapRewardMgr, Gifts or the star chest; the manager chest is
 * opened directly with ready arguments, so there the test books the tickets itself. Has reads the
 * amounts and Cards the pictures and counts, so a reward that is paid but not shown, or shown but
 * not paid, fails. Amounts are often read after several taps, because a reward must come once
 * however often the player touches.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class RewardPanelTests : PageTest
{
    const int Yard = 101, SecondYard = 201;

    static long Has(ItemTypeEnum type) => PackMgr.S.GetPlayerPackItemCurrent(type);

    /// <summary>
    /// Pairs the picture's name with the count text in the order of the cards, so a changed order
    /// fails as well. A card without a picture gives null for the name.
    /// </summary>
    static (string?, string)[] Cards<T>(AbstractPanel panel) where T : ShopRewardItem =>
        [.. panel.Object.GetAllBelow<T>().Select(card => (card.m_ImgIcon.Picture?.Name, card.m_TxtCount.Text))];

    [Fact]
    public void What_was_bought_is_shown_card_by_card()
    {
        IapRewardMgr.S.GetReward("1012", free: true);
        Play(1);
        var panel = (ShopRewardPanel)UIMgr.S.FindPanel(UIID.ShopRewardPanel)!;
        Assert.Equal([("Icon_Gem", "+120"), ("Icon_AdTicket", "+5")], Cards<ShopRewardItem>(panel));
        // The next one comes before the player has closed the first one.
        IapRewardMgr.S.GetReward("gems_1", free: true);
        Play(1);
        // The panel variable still holds the panel of the first purchase: the same one now lists
        // the second reward alone.
        Assert.Equal([("Icon_Gem", "+30")], Cards<ShopRewardItem>(panel));
        Tap(panel.m_BtnClose!, times: 3);
        Play(0.5);
        // Both purchases count, 120 + 30 = 150 gems, although the first was not closed by the
        // player.
        Assert.Equal((150, 5, false), (Has(ItemTypeEnum.Gem), Has(ItemTypeEnum.AdTicket), IsOpen(UIID.ShopRewardPanel)));
    }

    [Fact]
    public void A_chest_shows_every_manager_and_the_second_tap_closes_it()
    {
        RestartWith(Yard, SecondYard);
        Maps.commonMgrData.AddMgrTickets(Yard, 2);
        // Listening starts before the panel opens, so over.Count covers its whole life: 0 while
        // the cards are shown and 1 after closing.
        var over = Listen(EventID.OnShopRewardOver);
        Dictionary<int, int> won = new() { [Yard] = 2, [SecondYard] = 9 };
        Maps.commonMgrData.AddMgrTickets(SecondYard, 9);
        // The list names the building whose card gets no tag for new: Yard is in it, SecondYard is
        // not, which gives false and true below.
        var panel = Open<ShopMgrRewardPanel>(UIID.ShopMgrRewardPanel, "12", won, new List<int> { Yard }, 1500L, new[] { "Icon_Chest2" });
        Assert.Equal(("2", false), (panel.m_AnimBox.Skin, panel.m_BtnClose!.IsInteractable));
        // Back does not close the chest while its button is locked. It brings the panel to the
        // point where the button can be touched.
        PressBack();
        Assert.True(panel.m_BtnClose!.IsInteractable);

        Tap(panel.m_BtnClose!);
        var cards = panel.Object.GetAllBelow<ShopMgrRewardItem>();
        // The manager cards are found as ShopRewardItem too, so the coins from 1500L follow them
        // as the third entry.
        Assert.Equal(["+2", "+9", "+1.50K"], panel.Object.GetAllBelow<ShopRewardItem>().Select(card => card.m_TxtCount.Text));
        Assert.Equal([false, true], cards.Select(card => card.m_ObjTagNew.IsActive));
        // He needs two tickets for his next level, and has one; she has eight.
        Assert.Equal([0.5f, 1], cards.Select(card => card.m_ImgFill.FillAmount));
        Assert.Equal([0.8f, 0.8f], cards.Select(card => card.Transform.LocalScale.X));
        Assert.Equal((true, 0), (IsOpen(UIID.ShopMgrRewardPanel), over.Count));
        // Three taps still end in one closing and one OnShopRewardOver.
        Tap(panel.m_BtnClose!, times: 3);
        Play(0.5);
        Assert.Equal((false, 1), (IsOpen(UIID.ShopMgrRewardPanel), over.Count));
    }

    [Fact]
    public void The_star_chest_pays_before_it_opens_and_shows_what_it_paid()
    {
        RestartWith(101, 1001);
        Play(3);
        var coins = Has(ItemTypeEnum.Coin);
        var stars = Maps.mapStarData.GetCurMapStarData();
        // Adds just the experience that is missing for the next star level, which makes the chest
        // ready.
        stars.AddMapExp(stars.GetStarLevelUpNeedExp());
        Play(0.5);
        // Three quick taps must pay once. The amounts are checked before Play(4), so they cannot
        // come from the panel that is seen later.
        Tap(((GamingPanel)UIMgr.S.FindPanel(UIID.GamingPanel)!).m_StarLevelRoot.m_BtnOpenChest, times: 3);
        // Twelve times the price of a peeled log and a half.
        Assert.Equal((20, coins + 156, 1), (Has(ItemTypeEnum.Gem), Has(ItemTypeEnum.Coin), Has(ItemTypeEnum.AdTicket)));
        Play(4);
        var panel = (LevelRewardPanel)UIMgr.S.FindPanel(UIID.LevelRewardPanel)!;
        Assert.Equal([("Icon_Gem", "20"), ("Icon_Coin", "156"), ("Icon_AdTicket", "1")], Cards<ShopRewardItem>(panel));
        PressBack();
        Assert.False(IsOpen(UIID.LevelRewardPanel));
        // With an empty list of rewards there is nothing to show, and the panel must not stay
        // open.
        UIMgr.S.OpenTopPanel(UIID.LevelRewardPanel, null, new List<PassRewardItemConf>());
        Play(0.5);
        Assert.False(IsOpen(UIID.LevelRewardPanel));
    }

    [Fact]
    public void Who_has_no_use_for_managers_gets_gems_for_the_chest()
    {
        // A manager ticket without a building for it pays 80 gems. With Yard owned, the same gift
        // creates manager data instead and the gems stand at 80.
        Assert.Equal(0, Gifts.Pay(SignRewardType.MgrTicket, 1, "12", "sign"));
        Assert.Equal(80, Has(ItemTypeEnum.Gem));
        RestartWith(Yard);
        Gifts.Pay(SignRewardType.MgrTicket, 1, "12", "sign");
        Assert.Equal((80, true), (Has(ItemTypeEnum.Gem), Maps.commonMgrData.GetMgrData(Yard) != null));
    }
}
