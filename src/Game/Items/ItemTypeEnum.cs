namespace Quillmar.Game;

/// <summary>What a pack, a store, a table row or a reward can hold. The values stand in save files and tables.</summary>
public enum ItemTypeEnum
{
    None = 0,

    // Currencies
    Coin = 1,
    Gem = 2,
    AdTicket = 3,
    Exp = 4,
    Ore = 6,
    LuckyCoin = 7,
    Crystal = 8,

    // Carried goods
    Wood = 10,
    PeeledWood = 101,
    WoodSquare = 102,
    WoodBoard = 103,
    FineWood = 104,
    Chair1 = 1001,
    Table1 = 1002,
    Cabinnet1 = 1003,
}

public static class ItemTypes
{
    /// <summary>Currencies never fill a pack. They have the numbers before all goods.</summary>
    public static bool IsCurrency(this ItemTypeEnum type) => type is > ItemTypeEnum.None and < ItemTypeEnum.Wood;
}
