/*
 * Checks that the pile of models on a role's back agrees with what PackMgr says the role carries.
 * Items are added and taken through PackMgr, and the result is read from the children of the
 * "virtualPoint" below the role. Some tests fill the pack after the role is put down, others
 * before, which takes a different way: the pile must then be there as soon as the role is.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class BackpackTests : RolesTest
{
    /// <summary>
    /// Sorted, because the order of the children need not be that of the heights. The number of
    /// heights is also the number of pieces on the back.
    /// </summary>
    static IEnumerable<float> HeightsOn(RoleBaseCtrller role)
    {
        var back = UtilTools.FindDeepChild(role.Transform, "virtualPoint")!;
        return Enumerable.Range(0, back.ChildCount).Select(i => back.GetChild(i).LocalPosition.Y).Order();
    }

    [Fact]
    public void The_column_on_the_back_follows_the_pack()
    {
        var player = Put<PlayerCtrller>("Pre_Role001");
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 0);
        PackMgr.S.AddPlayerItem(ItemTypeEnum.PeeledWood, 0);
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 1);
        // The step depends on the piece below: 0.33 above a log and 0.31 above a peeled one, which
        // makes 0.64 for the third.
        Assert.Equal([0, 0.33f, 0.64f], HeightsOn(player));
        PackMgr.S.PopPlayerItem(ItemTypeEnum.PeeledWood);
        // Gives the upper log time to sink from 0.64 to 0.33, now that it lies directly on the
        // other log.
        Play(0.6);
        Assert.Equal([0, 0.33f], HeightsOn(player).Select(height => float.Round(height, 3)));
        Assert.All(player.Object.GetAllBelow<MeshRenderer>().Where(model => model.Object.Name.StartsWith("Pre_Wood")),
            model => Assert.Equal(1, model.Transform.WorldScale.X, 0.01f));
    }

    [Fact]
    public void What_he_has_brought_along_lies_on_his_back_from_the_first_moment()
    {
        WorldInfoMgr.data.mapData.GetCurMapUpgradeData();
        WorldInfoMgr.data.packData.AddPackItemData(Define.PLAYER_ROLE_ID, 1, 4);
        // The pack is filled before there is a player, so no later addition can build the pile; it
        // has to come from what the pack already holds.
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 0);
        var player = Put<PlayerCtrller>("Pre_Role001");
        var log = UtilTools.FindDeepChild(player.Transform, "virtualPoint")!.GetChild(0);
        Assert.Equal(Vector3.One, log.LocalScale);
        var place = log.LocalPosition;
        Play(1);
        // An unchanged place after a second, with full size at the start, shows that the log does
        // not fly in as a newly gained one might.
        Assert.Equal(place, log.LocalPosition);
    }

    /// <summary>
    /// Logs at the same height in different columns count as one layer. 9 logs still make one
    /// column; 11 make two, of 6 and 5; 30 make three of 10.
    /// </summary>
    [Theory]
    [InlineData(9, 9)]
    [InlineData(11, 6)]
    [InlineData(30, 10)]
    public void A_large_load_lies_in_several_columns_and_never_towers_over_its_bearer(int logs, int layers)
    {
        var player = Put<PlayerCtrller>("Pre_Role001");
        // Upgrade 1 gives the pack room for 6, so without this the larger loads would not fit.
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(logs);
        for (var i = 0; i < logs; i++)
            PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 0);
        Play(1);
        Assert.Equal(layers, HeightsOn(player).Select(height => float.Round(height, 2)).Distinct().Count());
    }

    /// <summary>An item of which there is no model must not shift the others.</summary>
    [Fact]
    public void The_right_piece_leaves_also_if_another_one_cannot_be_seen()
    {
        var player = Put<PlayerCtrller>("Pre_Role001");
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Chair1, 99);
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 0);
        PackMgr.S.AddPlayerItem(ItemTypeEnum.PeeledWood, 0);
        PackMgr.S.PopPlayerItem(ItemTypeEnum.Wood);
        // A model is named after its item and its extra index, here 0. No frame passes after the
        // removal, so the model must be gone at once.
        Assert.Equal(["Pre_PeeledWood0"],
            player.Object.GetAllBelow<MeshRenderer>().Select(model => model.Object.Name).Where(name => name.StartsWith("Pre_")));
    }

    [Fact]
    public void Sellers_keep_their_load_over_a_restart_and_carriers_do_not()
    {
        WorldInfoMgr.data.mapData.GetCurMapUpgradeData();
        foreach (var (template, workplace, left) in new[] { ("Pre_Emp_Carrier1", 1001, 0), ("Pre_Emp_Seller1", 5001, 2) })
        {
            var id = -100 * workplace;
            // A workplace is a factory or a vehicle; the factory table is asked first, and an id
            // found in neither table ends the test with an exception.
            var packUpgrade = TDFactoryConfTable.GetData(workplace)?.workerPackUpId
                ?? TDVehicleConfTable.GetData(workplace)!.workerPackUpId;
            SetUpgrades((packUpgrade, 4));
            WorldInfoMgr.data.packData.AddPackItemData(id, packUpgrade, 4);
            PackMgr.S.AddRolePackItem(id, ItemTypeEnum.Wood, 0);
            PackMgr.S.AddRolePackItem(id, ItemTypeEnum.Wood, 0);
            // The id and the workplace are set before Put registers the role, so that registering
            // already finds the two logs packed under this id and can keep or drop them.
            var worker = Put<RoleWorkerCtrller>(template, prepare: worker =>
            {
                worker.AllocateWorkerId(id);
                worker.SetWorkplaceInfo(workplace, ItemTypeEnum.Wood, default);
            });
            Assert.Equal(left, PackMgr.S.GetRolePackItemCurrent(id, ItemTypeEnum.Wood));
            Assert.Equal(left, HeightsOn(worker).Count());
        }
    }
}
