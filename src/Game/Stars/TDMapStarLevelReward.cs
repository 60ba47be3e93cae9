using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A reward, of one kind or several.</summary>
public class TDMapStarLevelReward : TableRow<TDMapStarLevelReward>
{
    public string rewardIcon { get; private set; } = "";
    public string rewardTypes { get; private set; } = "";
    public string levelRewards { get; private set; } = "";
    public string levelRewardParams { get; private set; } = "";

    public List<PassRewardItemConf> rewardInfos { get; private set; } = [];

    public override void Reset()
    {
        var types = Decode(rewardTypes, text =>
            Helper.String2ListString(text, "|").ConvertAll(CustomExtensions.GetStringEnum<SignRewardType>));
        var icons = Decode(rewardIcon, text => text.Split('|')[..types.Count]);
        var counts = Decode(levelRewards, text => Helper.String2ListInt(text, "|")[..types.Count]);
        var parameters = Helper.String2ListInt(levelRewardParams, "|");
        rewardInfos = [.. types.Select((type, i) => new PassRewardItemConf(type, icons[i], counts[i], parameters.ElementAtOrDefault(i)))];
    }
}

/// <summary>One kind of a reward.</summary>
/// <param name="rewardCount">For coins, times the world's most valuable item price.</param>
/// <param name="rewardParam">For manager tickets, the product that is given.</param>
public sealed record PassRewardItemConf(SignRewardType rewardType, string icon, long rewardCount, int rewardParam);

public class TDMapStarLevelRewardTable : Table<TDMapStarLevelReward>;
