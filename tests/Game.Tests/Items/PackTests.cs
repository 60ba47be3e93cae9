/*
 * Checks the rules of packs, both on PackItemData itself and through PackMgr, which finds a pack
 * by its id. Stackable goods are kept as counts and single items as a list, and the two follow
 * different rules for room. Heard returns the events since it was last called, so tests call it
 * once to drop those of the preparation. The player's goods are in the pack with id 1, which a
 * test has to add before it gives the player anything that should stay.
 */
using Tolvane;

namespace Quillmar.Game.Tests;

public class PackTests : RecordsTest
{
    /// <summary>
    /// Fills the pack while it has no limit (-1) and sets the room last. Otherwise a start such as
    /// 15 pieces in a room of 10 would be cut off while filling.
    /// </summary>
    static PackItemData NewPack(long room, int items, long wood, long coins = 0)
    {
        var pack = World.packData.AddPackItemData(-5, 9, -1);
        for (var i = 0; i < items; i++)
            pack.AddUnstackItem(ItemTypeEnum.Wood, 0);
        pack.UpdateStackableItemNum(wood, ItemTypeEnum.PeeledWood);
        pack.UpdateStackableItemNum(coins, ItemTypeEnum.Coin);
        pack.maxNum = room;
        return pack;
    }

    /// <summary>
    /// The result is the change that really took place. With 8 in a room of 10, adding 5 gives 2,
    /// even for a different kind, since stacks share the room; coins need none. Taking 30 from 20
    /// gives -20, as a stack stops at zero. Taking 1 from 15 in a room of 10 gives -5, because the
    /// stack is cut down to the room as well.
    /// </summary>
    [Theory]
    // Single items take no room from stacks.
    [InlineData(10, 4, 3, 0, ItemTypeEnum.PeeledWood, 5, 5)]
    [InlineData(10, 0, 8, 0, ItemTypeEnum.PeeledWood, 5, 2)]
    [InlineData(10, 0, 8, 0, ItemTypeEnum.FineWood, 5, 2)]
    [InlineData(10, 0, 8, 0, ItemTypeEnum.Coin, 5, 5)]
    [InlineData(-1, 0, 8, 0, ItemTypeEnum.PeeledWood, 500, 500)]
    [InlineData(10, 0, 0, 20, ItemTypeEnum.Coin, -30, -20)]
    [InlineData(10, 0, 15, 0, ItemTypeEnum.PeeledWood, -1, -5)]
    public void Stacks_change_by_what_there_is_and_what_there_is_room_for(int room,
        int items, int wood, int coins, ItemTypeEnum type, int change, int applied)
    {
        var pack = NewPack(room, items, wood, coins);
        // A kind that was never added, such as FineWood here, has no stack yet and counts as zero.
        var before = pack.GetStackItemByType(type)?.stackCount ?? 0;
        Heard();
        Assert.Equal(applied, pack.UpdateStackableItemNum(change, type));
        Assert.Equal(before + applied, pack.GetStackItemByType(type)!.stackCount);
        // The event carries the change that was asked for, not the applied one: 5 is told even
        // when only 2 fit.
        Assert.Equal([$"OnPackItemStack(-5,{type},{change})"], Heard());
    }

    [Fact]
    public void Items_leave_in_the_opposite_order()
    {
        var pack = World.packData.AddPackItemData(3, 9, 10);
        foreach (var type in (ItemTypeEnum[])[ItemTypeEnum.Wood, ItemTypeEnum.WoodBoard, ItemTypeEnum.Wood])
            PackMgr.S.AddRolePackItem(3, type, 0);
        var last = pack.lstUnstackItems[2];
        Heard();
        // Of the two pieces of wood the one added last leaves first. The event tells of the
        // leaving with -1 as its second argument.
        Assert.Same(last, PackMgr.S.PopPackItem(3, ItemTypeEnum.Wood));
        Assert.Equal(["OnPackItemAdd(3,-1,2)"], Heard());
        Assert.Null(PackMgr.S.PopPackItem(3, ItemTypeEnum.FineWood));

        var found = false;
        // The list still holds 2 items while the listener runs, so the event is sent before the
        // item is removed. Listeners can still find it in the pack.
        EventSystem.S.Register(EventID.OnPackItemAdd, (_, args) => found = args.Length == 3 && pack.lstUnstackItems.Count == 2);
        Assert.Equal(ItemTypeEnum.WoodBoard, PackMgr.S.PopPackItem(3)!.propType);
        Assert.True(found);
        Assert.Equal((1, 0, 1), (PackMgr.S.GetRolePackItemCurrent(3, ItemTypeEnum.Wood),
            PackMgr.S.GetRolePackItemCurrent(3, ItemTypeEnum.WoodBoard), pack.GetCurNum()));

        // From hand to hand it is the same item.
        PackMgr.S.AddPlayerItem(last);
        // The item is offered once before this pack is added and once after. The early call must
        // not throw, and the later one hands over the very same object.
        World.packData.AddPackItemData(1, 1, -1);
        PackMgr.S.AddPlayerItem(last);
        Assert.Same(last, PackMgr.S.PopPlayerItem(ItemTypeEnum.Wood));
        Assert.Equal(1, last.index);
    }

    [Fact]
    public void Only_goods_fill_a_pack()
    {
        var pack = NewPack(room: 7, items: 4, wood: 2, coins: 1000);
        // 4 single items and 2 stacked pieces make 6 and leave 1 of 7; the 1000 coins do not
        // count. Here single items do take room, unlike in the limit for stacks.
        Assert.Equal((6, 1, false), (pack.GetCurNum(), pack.GetLeftSpace(), pack.IsPackFull()));
        pack.AddUnstackItem(ItemTypeEnum.Wood, 0);
        Assert.True(pack.IsPackFull());
        pack.UpdateMaxNum(-1);
        Assert.False(pack.IsPackFull());

        // An id that exists already gives back its pack, and the new group and room are ignored:
        // the pack stays in group 9 and group 44 does not come into being.
        Assert.Same(pack, World.packData.AddPackItemData(-5, 44, 3));
        Assert.Equal([pack], World.packData.GetPackDatasByGroupId(9)!);
        Assert.Null(World.packData.GetPackDatasByGroupId(44));
    }

    [Fact]
    public void Each_map_keeps_its_coins_and_goods_and_all_share_the_gems()
    {
        World.packData.AddPackItemData(1, 1, -1);
        PackMgr.S.AddPlayerItem(30, ItemTypeEnum.Coin);
        PackMgr.S.AddPlayerItem(8, ItemTypeEnum.Gem);
        // Only 30 coins are there, so 30 are taken. The totals below count 30 + 20 = 50 as
        // received and the full 50 that were asked for as spent.
        Assert.Equal(-30, PackMgr.S.AddPlayerItem(-50, ItemTypeEnum.Coin));
        PackMgr.S.AddPlayerItem(20, ItemTypeEnum.Coin);
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 0);
        Assert.Equal((50, 50, 8, 50),
            (World.packData.totalGetCoin, World.packData.totalCostCoin, World.packData.totalGetGem, Player.guideData.accumCoin));

        void Travel(int map)
        {
            // The index has to be read before the map changes, because DealPlayerData is told
            // which map was left.
            var left = World.mapData.curMapIndex;
            World.mapData.SetTargetMapIndex(map);
            World.mapData.SetCurPlayingMap();
            PackMgr.S.DealPlayerData(left);
        }

        Travel(1);
        // The second map starts with 5 coins and no wood, while the 8 gems come along.
        Assert.Equal((5, 8, 0), (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin),
            PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem), PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood)));
        PackMgr.S.AddPlayerItem(100, ItemTypeEnum.Coin);
        Travel(0);
        Assert.Equal((20, 1),
            (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin), PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood)));
        // Both maps have been left once by now, so this also shows that the 100 coins added to the
        // 5 of the second map were kept.
        Travel(1);
        Assert.Equal((105, 0),
            (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin), PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood)));
    }
}
