namespace Quillmar.Game;

/// <summary>Who speaks. Nobody, in the case of a plain tip.</summary>
public enum GuideTalkType { Normal, Merchant, Village, Farmer, Barn, Village2 }

/// <summary>What a tip is about: its title is the text "NewGuide_1_Title" and so on.</summary>
public enum GuideTipType { Movement = 1, Seed = 4, Water, Harvest, Sell,
    Unlock, Tree, Order = 13, Farmer, Barn, Ship = 17, Map, Decor = 20 }
