using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A building of the hometown: what it costs and what it produces.</summary>
public sealed class HometownBuildConf
{
    /// <summary>Keys of translated texts.</summary>
    public string name = "", desc = "";
    public int id;
    public string icon = "";
    public Vector2 offsets;
    /// <summary>The buildings that must be unlocked first, such as "1|2".</summary>
    public string strUnlockPreIds = "";
    public List<BuildingLockElem> unlockNeeds = [];
    public ItemTypeEnum rewardType = ItemTypeEnum.Gem;
    public long rewardAmount;
    /// <summary>In seconds.</summary>
    public int rewardDuration = 3600;
    public long rewardLimit = 100;

    List<int>? m_PreIds;

    /// <summary>What it produces in an hour.</summary>
    public long amountPerHour => rewardDuration > 0 ? rewardAmount * 3600 / rewardDuration : 0;

    public List<int> preIds => m_PreIds ??= string.IsNullOrEmpty(strUnlockPreIds) ? [] : Helper.String2ListInt(strUnlockPreIds, "|");
}
