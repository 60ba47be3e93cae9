/*
 * Checks the pass with its three tracks of gifts, free, for an ad, and golden, as the player taps
 * through it. Star experience is added to the current map, and the open panel has to follow. Rows
 * are looked up by their level for each check, and Waiting tells which gifts can be tapped.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class PassportPanelTests : OfferTest
{
    static MapStarItemData Stars => Maps.mapStarData.GetCurMapStarData();

    static PassportPanel_ViewItem Row(PassportPanel panel, int level) =>
        panel.Object.GetAllBelow<PassportPanel_ViewItem>().Single(row => row.m_TxtLv.Text == $"{level}");

    /// <summary>
    /// The order is free, ad, golden, as in all the expected arrays.
    /// </summary>
    static bool[] Waiting(PassportPanel_ViewItem row) =>
        [.. new[] { row.m_ItemFree, row.m_ItemAd, row.m_ItemIap }.Select(gift => gift.m_BtnClick.IsEnabled)];

    [Fact]
    public void Each_star_level_brings_a_gift_on_every_track()
    {
        SellLogs();
        var panel = Open<PassportPanel>(UIID.PassportPanel);
        Assert.Equal(("1", "0/50"), (panel.m_TxtLevel.Text, panel.m_TxtProgress.Text));
        Assert.Equal([false, false, false], Waiting(Row(panel, 2)));
        // 60 pays the 50 for level 2 and leaves 10.
        Stars.AddMapExp(60);
        Play(0.5);
        Assert.Equal(("2", "10/50"), (panel.m_TxtLevel.Text, panel.m_TxtProgress.Text));
        Assert.Equal([true, true, true], Waiting(Row(panel, 2)));
        Assert.Equal([false, false, false], Waiting(Row(panel, 3)));

        var coins = Coins;
        // Three quick taps must bring one gift only, which the sum of coins proves.
        Tap(Row(panel, 2).m_ItemFree.m_BtnClick, times: 3);
        Play(1);
        Assert.Equal(coins + 8 * FarmMgr.S.GetMostValuableItemPrice(), Coins);
        Assert.True(Row(panel, 2).m_ItemFree.m_ImgConfirm.IsActive);
        PressBack();

        Tap(Row(panel, 2).m_ItemAd.m_BtnClick, times: 3);
        // The gift is paid only after the ad, and once in spite of the three taps.
        WatchAd();
        Assert.Equal(17, Gems);
        PressBack();
        Assert.Equal([false, false, true], Waiting(Row(panel, 2)));
    }

    [Fact]
    public void The_golden_track_opens_with_the_pass()
    {
        Stars.AddMapExp(60);
        var panel = Open<PassportPanel>(UIID.PassportPanel);
        var gift = Row(panel, 2).m_ItemIap;
        Assert.True(gift.m_ImgIap!.IsActive);
        // While the golden track is locked, its gift opens the offer instead of being paid out.
        Tap(gift.m_BtnClick);
        Play(1);
        var offer = (BuyPassportPanel)UIMgr.S.FindPanel(UIID.BuyPassportPanel)!;
        Assert.Equal("290", offer.m_TxtGem.Text);
        Tap(offer.m_BtnBuy, times: 3);
        Play(0.5);
        // Gems stand at 0 after the purchase, so the 50 at the end are those of a single gift.
        Assert.Equal((0, false, false), (Gems, IsOpen(UIID.BuyPassportPanel), panel.m_BtnBuy.Object.IsActive));

        gift = Row(panel, 2).m_ItemIap;
        Assert.False(gift.m_ImgIap!.IsActive);
        Tap(gift.m_BtnClick, times: 3);
        Assert.Equal(50, Gems);
    }
}
