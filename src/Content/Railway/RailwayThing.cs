using System;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// All that sets a kind of thing beside the track apart. Stages in config/worlds/railway.json place it by its sign and say under the
/// name of its reward what one endures; RailwayLevelConf says what one is worth.
/// </summary>
/// <param name="Treasure">What it pays: it looks out at the top, large enough to be told apart from the railway's height.</param>
/// <param name="Cover">What stands around the treasure at a stage, the first to go first.</param>
public sealed record RailwayThing(char Sign, ItemTypeEnum Reward, Func<Mesh> Treasure, Func<int, (Mesh Mesh, Matrix4x4 Place)[]> Cover)
{
    public static readonly RailwayThing[] All =
    [
        new('c', ItemTypeEnum.Coin, Trackside.Coins, static stage => Trackside.Around(Trackside.Plant(stage))),
        new('g', ItemTypeEnum.Gem, Trackside.Gem, static _ => Trackside.Around(Trackside.Shard())),
        new('t', ItemTypeEnum.AdTicket, Trackside.Tickets, static _ => Trackside.Around(Trackside.Parcel())),
        new('o', ItemTypeEnum.Ore, Trackside.Ore, static stage => Trackside.Around(Trackside.Stone(stage))),
        new('l', ItemTypeEnum.LuckyCoin, Trackside.Pot, static _ => Trackside.Rainbow()),
    ];

    public static RailwayThing? Find(char sign) => Array.Find(All, thing => thing.Sign == sign);
}
