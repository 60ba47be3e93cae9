using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>The rewards of the daily sign-in, one for each day signed.</summary>
public sealed class SignItemSO
{
    public List<SignItemConf> rewardConf = [];
}

public sealed class SignItemConf
{
    public SignRewardType rewardType;
    public string icon = "";
    /// <summary>Shown as it stands; for coins the key of a translated text.</summary>
    public string rewardDes = "";
    /// <summary>The amount, for coins in the world's most valuable item price; for manager tickets the product.</summary>
    public string rewardInfo = "";
}
