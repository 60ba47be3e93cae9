using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class PileTests : YardTest
{
    static (BuildingPileComponent Pile, Transform Middle) Put()
    {
        var building = Building<RecycleHouseCtrller>(10006);
        var middle = new SceneObject("Pile", null, building.Object).Transform;
        var pile = building.AddComponent(new BuildingMoneyComponent(building.buildingId, middle, building.Transform));
        pile.Load();
        Frames(3);
        return (pile, middle);
    }

    [Fact]
    public void Earnings_pile_up_until_the_player_takes_them_all()
    {
        var (pile, middle) = Put();
        pile.AddMoneyIncom(7);
        Play(1);
        Vector3[] first = [new(-0.4f, 0.2f, -0.75f), new(-0.4f, 0.2f, 0), new(-0.4f, 0.2f, 0.75f)];
        Assert.All(middle.GetChildTrsList().Zip(first),
            pair => Assert.True(Vector3.Distance(pair.First.LocalPosition, pair.Second) < 0.01f));
        for (var i = 0; i < 60; i++)
            pile.AddMoneyIncom(10_000_000_000);
        Play(1);
        Assert.Equal(144, middle.ChildCount);

        Restart();
        (pile, middle) = Put();
        Assert.Equal(144, middle.ChildCount);
        pile.GetMoney();
        Assert.Equal(5 + 600_000_000_007, Coins);
        Play(1);
        Assert.Equal(0, middle.ChildCount);
        pile.GetMoney();
        Assert.Equal(5 + 600_000_000_007, Coins);
    }
}
