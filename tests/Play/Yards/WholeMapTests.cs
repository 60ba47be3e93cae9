/*
 * Buys the locked plots of a map one after another, then one offer for each building that has any.
 * Coins are handed out once at the start, while other goods are put in the pack before each plot
 * is bought.
 */
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;

namespace Quillmar.Play;

public class WholeMapTests : OwnerGame
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_rich_player_gets_to_every_plot_and_every_offer_on_foot(int map)
    {
        Begin();
        AdsPlayMgr.S.isNoAdsInterMode = true;
        while (Maps.GetMapStarLevel(0) < 6)
            World.AddMapExp(50, 0);
        if (map != 0)
            GoTo(map);
        PackMgr.S.AddPlayerItem(1_000_000_000, ItemTypeEnum.Coin);

        var buildings = Scenes.FindComponents<BuildingCtrller>(includeInactive: true);
        // The list is taken once but curState is read anew on each pass, so every Buy must bring
        // its plot out of Locked or the loop does not end.
        while (buildings.Find(building => building.curState == BuildingStateEnum.Locked) is { } plot)
        {
            PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(100);
            foreach (var goods in plot.m_UnlockNeeds.Where(need => need.type != ItemTypeEnum.Coin))
                for (var i = 0; i < goods.need; i++)
                    PackMgr.S.AddRolePackItem(Define.PLAYER_ROLE_ID, new() { propType = goods.type, extraIndex = 1 });
            Buy(new(plot.buildingId));
        }
        // Leaving Locked is not enough: a building in any other state but Activated is reported by
        // its id.
        Assert.Equal([], buildings.Where(building => building.curState != BuildingStateEnum.Activated)
            .Select(building => building.buildingId));

        var offers = Offers.Where(offer => World.GetBuilding(offer.Building) != null).DistinctBy(offer => offer.Building).ToArray();
        // The cabin, three yards, nine machines and three docks.
        Assert.Equal(16, offers.Length);
        foreach (var offer in offers)
            Buy(offer);
    }
}
