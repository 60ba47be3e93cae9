namespace Quillmar.Game;

/// <summary>What a product grants.</summary>
public enum IapItemTypeEnum { RemoveAd, AdTicket, BuyCoin, BuyGem, ExchangeCoin, MgrLottery, GiftBag, Motobike, Passport }

/// <summary>A product.</summary>
public sealed class IapItemConf
{
    public string productId = "";
    /// <summary>The first is the product's own; a gift bag has one for each amount in it.</summary>
    public string[] icon = [];
    public IapItemTypeEnum type;
    /// <summary>The key of a translated text.</summary>
    public string desc = "";
    public string hint = "";
    /// <summary>An amount; groups of managers and coins for a manager chest; "BuyGem,300;RemoveAd" for a gift bag.</summary>
    public string rewardAmount = "";
    public ItemTypeEnum costType;
    public float costAmount;
}
