/*
 * Checks carriers, managers and the researcher one at a time, without real buildings. PutCarrier
 * sets the pack size and gives the carrier its id and workplace. The tests then send the events a
 * building or the pack would send, and read what the carrier announces through Heard. Heard also
 * empties its list, so a call without a use of the result marks a new start.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>The test plays the buildings: it answers the workers' events.</summary>
public class StaffTests : RolesTest
{
    /// <summary>
    /// The first worker id of the workplace, -100100.
    /// </summary>
    const int Workplace = 1001, Id = -100 * Workplace;

    static EmpCarrierCtrller PutCarrier(long capacity = 2)
    {
        // The capacity is set before the carrier exists, and id and workplace are given while it
        // is prepared.
        SetUpgrades((TDFactoryConfTable.GetData(Workplace)!.workerPackUpId, capacity));
        return Put<EmpCarrierCtrller>("Pre_Emp_Carrier1", prepare: carrier =>
        {
            carrier.AllocateWorkerId(Id);
            carrier.SetWorkplaceInfo(Workplace, ItemTypeEnum.Wood, new(2, 0, 0));
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void Who_gets_no_answer_asks_again_every_two_seconds_of_the_game(float pace)
    {
        Clock.Scale = pace;
        PutCarrier();
        Heard(EventID.OnEmpRequestToWork);
        // At pace 1.5 about 13.3 seconds are played, which are 20 in the game, so 10 requests are
        // due at either pace.
        Play(20 / pace);
        Assert.Equal(10, Heard(EventID.OnEmpRequestToWork).Length, 1f);
    }

    [Fact]
    public void A_carrier_fills_the_pack_announces_the_load_and_asks_for_more_when_it_is_empty()
    {
        var carrier = PutCarrier();
        // Plays the building: each request is answered at once by sending the asking worker to 101
        // for goods.
        EventSystem.S.Register(EventID.OnEmpRequestToWork, (_, args) => EventSystem.S.Send(EventID.OnEmpCarryOut, args[1], 101));
        Assert.True(PlayUntil(() => carrier.empState == EmpPorterCtrller.StateEnum.Working, 3));
        // Not now.
        EventSystem.S.Send(EventID.OnRolePackEmpty, Id);
        // An empty pack means nothing to a carrier that is still loading, so the state must not
        // change.
        Play(3);
        Assert.Equal(EmpPorterCtrller.StateEnum.Working, carrier.empState);

        PackMgr.S.AddRolePackItem(Id, ItemTypeEnum.Wood, 0);
        PackMgr.S.AddRolePackItem(Id, ItemTypeEnum.Wood, 0);
        EventSystem.S.Send(EventID.OnRolePackFull, Id);
        // The load is announced with a delay, somewhere between 0.7 and 0.9 seconds after the pack
        // is full.
        Play(0.7);
        Assert.Empty(Heard(EventID.OnEmpCarryIn));
        Play(0.2);
        Assert.Equal([carrier, Workplace], Heard(EventID.OnEmpCarryIn).Single());
        Assert.Equal(EmpPorterCtrller.StateEnum.Submiting, carrier.empState);

        PackMgr.S.PopPackItem(Id);
        PackMgr.S.PopPackItem(Id);
        Heard(EventID.OnEmpRequestToWork);
        EventSystem.S.Send(EventID.OnRolePackEmpty, Id);
        // The next request comes within a frame instead of after the usual two seconds.
        Frames(1);
        Assert.Single(Heard(EventID.OnEmpRequestToWork));
    }

    [Fact]
    public void Who_left_with_the_world_announces_nothing_any_more()
    {
        var carrier = PutCarrier(capacity: 1);
        PackMgr.S.AddRolePackItem(Id, ItemTypeEnum.Wood, 0);
        Play(2.2);
        Heard(EventID.OnEmpCarryIn);
        PackMgr.S.PopPackItem(Id);
        EventSystem.S.Send(EventID.OnRolePackEmpty, Id);
        PackMgr.S.AddRolePackItem(Id, ItemTypeEnum.Wood, 0);
        // Three frames are far less than the delay of the announcement, so the carrier is
        // destroyed before it could speak.
        Frames(3);
        EntityMonoBase.DestorySelf(carrier);
        // Destroying the same carrier twice has to be harmless.
        EntityMonoBase.DestorySelf(carrier);
        Play(2);
        Assert.Empty(Heard(EventID.OnEmpCarryIn));
        Assert.False(carrier.Exists());
    }

    [Fact]
    public void A_manager_strolls_beside_the_building_and_looks_around_for_hours()
    {
        var manager = Put<EmpManagerCtrller>("Pre_Manager1",
            prepare: manager => manager.SetWorkplaceInfo(Workplace, ItemTypeEnum.None, new(5, 0, 4)));
        var (least, most) = (5f, 5f);
        // 36000 frames of 0.1 seconds make one hour.
        for (var i = 0; i < 3600 * 10; i++)
        {
            Frames(1, 0.1);
            least = float.Min(least, manager.Transform.Position.X);
            most = float.Max(most, manager.Transform.Position.X);
        }
        // He looks around once every 5 to 12 seconds, 300 to 720 times in the hour.
        Assert.InRange(Heard(EventID.OnRoleCheckOver).Length, 3600 / 12, 3600 / 5);
        // From his place at 5 he gets at least 2 and at most 3.5 to either side.
        Assert.InRange(least, 1.5f, 3);
        Assert.InRange(most, 7, 8.5f);
        Assert.Equal(4, manager.Transform.Position.Z, 0.1f);
    }

    [Fact]
    public void A_manager_on_a_wagon_stays_seated()
    {
        var manager = Put<EmpManagerCtrller>("Pre_Manager1");
        manager.HackPlayAnimation();
        Play(30);
        Assert.Equal((EmpManagerCtrller.StateEnum.Hacked, Vector3.Zero), (manager.empState, manager.Transform.Position));
    }

    [Fact]
    public void The_researcher_comes_out_first_and_goes_back_after_a_rest()
    {
        var researcher =
            Put<EmpResearcherCtrller>("Pre_ResearchMan_Test", prepare: researcher => researcher.SetPos(new(0, 0, 0), new(3, 0, 0)));
        Frames(2);
        Assert.Equal(RoleStateEnum.Walk, researcher.curStateMain);
        Play(2.8);
        Assert.Equal((3, RoleStateEnum.Idle), (researcher.Transform.Position.X, researcher.curStateMain));
        Play(9);
        Assert.Equal(3, researcher.Transform.Position.X);
        // The way back ends at height 0.2, not at the 0 that was given, and the comparison is
        // exact.
        Assert.True(PlayUntil(() => researcher.Transform.Position == new Vector3(0, 0.2f, 0), 300));
    }
}
