/*
 * Checks the page where the town's level is bought with crystals. Tests set crystals or level
 * first, open the page, and compare its texts and button with the stored data. A change of
 * crystals has to reach the button while the page is open.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class TownPanelTests : PageTest
{
    static FurnitureTownData Town => WorldInfoMgr.data.furnitureTownData;
    static long Crystals => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal);

    [Fact]
    public void Levels_are_bought_one_by_one_while_the_crystals_last()
    {
        PackMgr.S.AddPlayerItem(750, ItemTypeEnum.Crystal);
        var panel = Open<TownPanel>(UIID.TownPanel);
        Assert.Equal(("Lv.1", "Lv.2", "200"), (panel.m_TxtPrevLevel.Text, panel.m_TxtNextLevel.Text, panel.m_TxtUpgradeCost.Text));
        Tap(panel.m_BtnUpgrade, 5);
        // Five taps buy two levels, for 200 and 500, and leave 50 of 750. The other taps do
        // nothing, since the next level costs 1200.
        Assert.Equal((3, 50L), (Town.level, Crystals));
        Assert.Equal(("Lv.3", "Customers: 1", "Customers: <color=#2BCA00>2</color>"),
            (panel.m_TxtPrevLevel.Text, panel.m_TxtPrevCustomerCount.Text, panel.m_TxtNextCustomerCount.Text));
        Assert.False(panel.m_BtnUpgrade.CanBeUsed);

        // 50 + 1150 is exactly the 1200 needed: the full price is enough, and nothing is left.
        PackMgr.S.AddPlayerItem(1150, ItemTypeEnum.Crystal);
        Assert.True(panel.m_BtnUpgrade.CanBeUsed);
        Tap(panel.m_BtnUpgrade);
        Assert.Equal((4, 0L), (Town.level, Crystals));
    }

    [Fact]
    public void The_last_level_stands_alone()
    {
        Town.level = 12;
        var panel = Open<TownPanel>(UIID.TownPanel);
        // With nothing to compare it to, the card of the current level moves to the middle.
        Assert.Equal(("Max", 0f), (panel.m_TxtPrevLevel.Text, panel.m_GoPrev.Transform.LocalPosition.X));
        Assert.False(panel.m_GoNext.IsActive || panel.m_GoArrow.IsActive || panel.m_BtnUpgrade.Object.IsActive);
    }
}
