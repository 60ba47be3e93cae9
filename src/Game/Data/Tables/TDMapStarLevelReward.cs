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
        var (icons, counts, parameters) = (rewardIcon.Split('|'), Helper.String2ListInt(levelRewards, "|"), Helper.String2ListInt(levelRewardParams, "|"));
        rewardInfos = [.. rewardTypes.Split('|').Select((type, i) =>
            new PassRewardItemConf(CustomExtensions.GetStringEnum<SignRewardType>(type), icons[i], counts[i], parameters.ElementAtOrDefault(i)))];
    }
}

/// <summary>One kind of a reward.</summary>
/// <param name="rewardCount">For coins, times the world's most valuable item price.</param>
/// <param name="rewardParam">For manager tickets, the product that is given.</param>
public sealed record PassRewardItemConf(SignRewardType rewardType, string icon, long rewardCount, int rewardParam);

public class TDMapStarLevelRewardTable : Table<TDMapStarLevelReward>;
