/*
 * Checks the machines that turn wood into products, alone and as a chain with carriers between
 * them. Logs are laid into the saved store of a line, the clock runs, and the tests read the
 * stores, the pieces on show, the events and the state of the machine. RestartWith comes before
 * the rest because it opens the world again with the lines already bought, so stores and buildings
 * have to be looked up after it.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ProductionTests : LineTest
{
    const int Debarker = 1001;
    /// <summary>Of a cycle, before any upgrade. A line takes two pieces in that time.</summary>
    const double Cycle = 5;

    /// <summary>A debarker, a beam saw and a board saw, with a carrier each.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void Carriers_and_machines_turn_logs_into_boards_at_an_even_pace_for_ten_minutes(float speed)
    {
        RestartWith(101, 1001, 2001, 10011, 201, 1101, 2101, 3101);
        // Two pieces in five seconds make 240 in the ten minutes measured, so 320 logs keep the
        // chain from running dry.
        Fill(Store(201, ItemTypeEnum.Wood), 320, kind: 2);
        var boards = Store(3101, ItemTypeEnum.WoodBoard);
        boards.UpdateMaxNum(1000);
        foreach (var line in (int[])[1101, 2101, 3101])
            Hire(line, pack: 8);
        RunAt(speed);

        // Measuring starts with the first board, when the whole chain is under way.
        while (boards.lstUnstackItems.Count == 0)
            Frames(1);
        var start = Clock.Now;
        Play(600 / speed);
        Assert.Equal(600, Clock.Now - start, 1.0);
        // 600 / 5 = 120 cycles of two pieces give 240. The first board was there before the clock
        // started, and one more may just have been finished.
        Assert.InRange(boards.lstUnstackItems.Count, 240, 242);
        // The logs were of kind 2, and the kind must come through all three machines.
        Assert.All(boards.lstUnstackItems, board => Assert.Equal((ItemTypeEnum.WoodBoard, 2), (board.propType, board.extraIndex)));
    }

    [Fact]
    public void A_piece_becomes_a_product_of_its_wood_after_a_cycle_and_a_second()
    {
        RestartWith(101, Debarker);
        var (logs, peeled) = (Store(Debarker, ItemTypeEnum.Wood), Store(Debarker, ItemTypeEnum.PeeledWood));
        var produced = Listen(EventID.OnFactoryProd);
        logs.AddItem(ItemTypeEnum.Wood, 1);
        logs.AddItem(ItemTypeEnum.Wood, 3);
        while (logs.lstUnstackItems.Count == 2)
            Frames(1);
        // The log of kind 3 came last and leaves first, so the store gives out from its end.
        Assert.Equal(1, logs.lstUnstackItems[0].extraIndex);

        var start = Clock.Now;
        while (logs.lstUnstackItems.Count == 1)
            Frames(1);
        // Two pieces share a cycle of five seconds, so the second log follows after 2.5.
        Assert.Equal(Cycle / 2, Clock.Now - start, 0.02);
        while (peeled.lstUnstackItems.Count == 0)
            Frames(1);
        // The first product takes the full cycle and one second more, six seconds in all. The
        // second comes 2.5 seconds later, within the three seconds played below.
        Assert.Equal(Cycle + 1, Clock.Now - start, 0.06);
        Play(3);
        Assert.Equal([3, 1], peeled.lstUnstackItems.Select(item => item.extraIndex));
        Assert.Equal([ItemTypeEnum.PeeledWood, ItemTypeEnum.PeeledWood], produced.Select(args => args.Enum<ItemTypeEnum>(0)));
    }

    [Fact]
    public void A_machine_rests_when_there_is_nothing_to_do_or_no_room_and_goes_on_by_itself()
    {
        RestartWith(101, Debarker);
        var machine = Building<FactoryBuildingCtrller_Debarker>(Debarker).Object.GetBelow<FactoryMachineCtrller>()!;
        var (logs, peeled) = (Store(Debarker, ItemTypeEnum.Wood), Store(Debarker, ItemTypeEnum.PeeledWood));
        Assert.False(machine.isRunning);
        Fill(logs, 10);
        peeled.UpdateMaxNum(2);
        Play(1);
        Assert.True(machine.isRunning);

        // What was under way when the store became full is lost.
        Play(15);
        // Four of the ten logs went in, but only two products found room.
        Assert.Equal((2, 6, false), (peeled.lstUnstackItems.Count, logs.lstUnstackItems.Count, machine.isRunning));
        peeled.UpdateMaxNum(50);
        Play(1);
        Assert.True(machine.isRunning);
        Play(20);
        // The six logs left make six products beside the two already there. The last goes in after
        // about 12.5 seconds and is done six seconds later, within the 21 played.
        Assert.Equal((8, 0, false), (peeled.lstUnstackItems.Count, logs.lstUnstackItems.Count, machine.isRunning));
    }

    [Fact]
    public void Piles_show_what_is_in_store_also_after_a_restart()
    {
        RestartWith(101, Debarker);
        Fill(Store(Debarker, ItemTypeEnum.Wood), 3);
        Fill(Store(Debarker, ItemTypeEnum.PeeledWood), 50);
        Play(0.4);
        var line = Building<FactoryBuildingCtrller_Debarker>(Debarker);
        Assert.Equal((3, 50), (Pieces(line, "Pre_Wood").Length, Pieces(line, "Pre_PeeledWood").Length));

        var places = Places();
        Restart();
        // Places reads this variable, so it must point to the building of the new world before the
        // places are compared.
        line = Building<FactoryBuildingCtrller_Debarker>(Debarker);
        Assert.Equal(places, Places());

        // Rows of three, six of them to a heap.
        var spacing = TDItemConfTable.GetData((int)ItemTypeEnum.PeeledWood)!.offsetPos;
        var foot = line.m_OutTrigger.Transform.LocalPosition + new Vector3(0, 0, spacing.Z);
        // Eighteen pieces make a heap, and the heaps stand at 0, -3 and 3. Place 49 is 2 * 18 +
        // 13, so it lies in the third heap, and 13 = 4 * 3 + 1 puts it in the middle of layer 4,
        // at x = 3.
        foreach (var (place, x, layer) in new[] { (0, -1, 0), (2, 1, 0), (3, -1, 1), (17, 1, 5), (18, -4, 0), (49, 3, 4) })
            Assert.True(Vector3.Distance(foot + spacing * new Vector3(x, layer, 0),
                Pieces(line, "Pre_PeeledWood")[place].LocalPosition) < 0.001f);

        // Rounded to a thousandth so that the places can be compared for equality.
        Vector3[] Places() => [.. Pieces(line, "Pre_PeeledWood").Select(piece => Vector3.Round(piece.LocalPosition * 1000))];
    }

    [Fact]
    public void A_world_that_ends_in_the_middle_of_a_cycle_takes_the_piece_with_it()
    {
        RestartWith(101, Debarker);
        Fill(Store(Debarker, ItemTypeEnum.Wood), 1);
        // After three seconds the log has left the store, but its product is not due before the
        // sixth.
        Play(3);
        Assert.Empty(Store(Debarker, ItemTypeEnum.Wood).lstUnstackItems);
        var line = Building<FactoryBuildingCtrller_Debarker>(Debarker);
        var produced = Listen(EventID.OnFactoryProd);
        line.OnDesotrySelf();
        Assert.Empty(Pieces(line, "Pre_"));
        // Long enough for the product to have come if the cycle had gone on without its building.
        Play(8);
        Assert.Empty(produced);
        Assert.False(line.Exists());
        Restart();
        Play(1);
        Assert.Empty(Store(Debarker, ItemTypeEnum.PeeledWood).lstUnstackItems);
    }

    [Fact]
    public void Research_brings_a_finer_machine_that_works_faster_and_stays()
    {
        RestartWith(101, Debarker);
        var stars = WorldInfoMgr.data.researchData.GetUpInfo(Debarker)!;
        Assert.Equal("Pre_Machine_Debarker1", MachineName());
        stars.AddUpgradeLvl();
        Play(0.2);
        Assert.Equal("Pre_Machine_Debarker2", MachineName());
        Restart();
        Play(0.2);
        Assert.Equal("Pre_Machine_Debarker2", MachineName());

        // Single also makes sure that the old machine is gone when the finer one stands there.
        static string MachineName() =>
            Assert.Single(Building<FactoryBuildingCtrller_Debarker>(Debarker).Object.GetAllBelow<FactoryMachineCtrller>()).Object.Name;
    }

    [Theory]
    [InlineData(0, 9)]
    [InlineData(1, 23.4)]
    public void Machines_are_said_to_earn_what_the_wood_of_their_world_is_worth(int map, double peeled)
    {
        // The journey has to come before RestartWith, which marks the line as bought in the
        // current world only.
        Maps.AddPlayLevel(map);
        if (map > 0)
            Travel(map);
        RestartWith(101, 1001);
        // Two pieces in five seconds
        Assert.Equal(peeled * 2 / 5, FarmMgr.S.GetActiveFactoryIncomeRatio(TDFactoryConfTable.Find(1001)!), 2);
    }
}
