using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// What the player sees of a kind of goods or money: its icon in panels, on mats and in texts, and the model of a piece.
/// Tables know it by the number of its <see cref="ItemTypeEnum"/>: how it is piled and carried in ItemConf, prices in
/// ItemPriceUpgradeConf.
/// </summary>
public sealed record ItemKind(ItemTypeEnum Type, string Icon)
{
    public static readonly IReadOnlyList<ItemKind> All =
    [
        new(ItemTypeEnum.Coin, "coin") { Template = "Pre_Cash", Model = Items.Cash },
        new(ItemTypeEnum.Gem, "gem") { Model = Items.Gem },
        new(ItemTypeEnum.AdTicket, "ticket"),
        new(ItemTypeEnum.Exp, "exp"),
        new(ItemTypeEnum.Ore, "ore"),
        new(ItemTypeEnum.LuckyCoin, "lucky coin"),
        new(ItemTypeEnum.Crystal, "crystal") { Model = Items.Crystal },

        new(ItemTypeEnum.Wood, "wood") { ModelOfWood = Items.Log },
        new(ItemTypeEnum.PeeledWood, "peeled") { ModelOfWood = Items.PeeledLog },
        new(ItemTypeEnum.WoodSquare, "beam") { ModelOfWood = Items.Beam },
        new(ItemTypeEnum.WoodBoard, "board") { ModelOfWood = Items.Boards, IsParcel = true },
        new(ItemTypeEnum.FineWood, "panel") { ModelOfWood = Items.FineWood, IsParcel = true },

        new(ItemTypeEnum.Chair1, "chair") { Model = Items.Chair },
        new(ItemTypeEnum.Table1, "table") { Model = Items.Table },
        new(ItemTypeEnum.Cabinnet1, "cabinet") { Model = Items.Cabinet },
    ];

    /// <summary>For goods of which each kind of tree gives its own. Their templates end with its number.</summary>
    public Func<Wood, Mesh>? ModelOfWood { get; init; }

    /// <summary>For all that looks the same whatever it is made of.</summary>
    public Func<Mesh>? Model { get; init; }

    public string Template { get; init; } = $"Pre_{Type}";

    /// <summary>Short enough for layers of three by three; ItemConf says so too.</summary>
    public bool IsParcel { get; init; }

    public bool IsFurniture => Model != null && !Type.IsCurrency();

    public static ItemKind Of(ItemTypeEnum type) =>
        All.FirstOrDefault(kind => kind.Type == type) ?? throw new ArgumentException($"{nameof(ItemKind)} has no record of {type}");

    /// <summary>By the name in world files.</summary>
    public static ItemKind Of(string? name) =>
        Enum.TryParse<ItemTypeEnum>(name, out var type) ? Of(type) : throw new ArgumentException($"there are no goods called {name}");
}
