/*
 * Checks the pile of earnings at a building: how it is laid out, that it survives a restart, that
 * it is paid out once, and when taking it offers an ad. Put hangs a money component of its own on
 * a building of the world and loads it.
 */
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
        // 60 times ten billion and the 7 from before make 600,000,000,007. The pile stops at 144
        // pieces, but the whole sum must still be paid out.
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
        // The pile is empty now, so taking it again must add nothing.
        pile.GetMoney();
        Assert.Equal(5 + 600_000_000_007, Coins);
    }

    /// <summary>Before, the game is too young for ads.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Once_beams_are_sawn_a_taken_pile_offers_an_ad(bool areBeamsSawn)
    {
        if (areBeamsSawn)
            RestartWith(101, NamedBuildings.FirstDebarker, NamedBuildings.FirstBeamSaw);
        foreach (var guide in (int[])[Define.KEY_FINISH_GUIDE_INDEX, 21])
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide), true);
        // None comes in the first five minutes.
        Frames(3100, 0.1);
        var (pile, _) = Put();
        // Taking an empty pile offers no ad, even when the other conditions are met. Only the pile
        // of 7 below can bring one.
        pile.GetMoney();
        Assert.False(UIMgr.S.IsPanelWanted(UIID.InterAdPanel));
        pile.AddMoneyIncom(7);
        pile.GetMoney();
        Assert.Equal(areBeamsSawn, UIMgr.S.IsPanelWanted(UIID.InterAdPanel));
    }
}
