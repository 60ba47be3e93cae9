using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class LogYardTests : YardTest
{
    [Fact]
    public void A_new_player_buys_the_first_yard_with_the_coins_he_has()
    {
        var yard = Building<RawItemWarehouseCtrller>(101);
        Assert.Equal((BuildingStateEnum.Locked, 5L), (yard.curState, Coins));
        StandAt(PayPlace(yard), 1);
        Assert.Equal((BuildingStateEnum.Activated, 0L), (yard.curState, Coins));
        Assert.True(yard.isUnlock);
    }
}
