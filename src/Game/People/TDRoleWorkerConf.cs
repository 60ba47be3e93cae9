using Tolvane;

namespace Quillmar.Game;

/// <summary>What the workers of a kind, or the customers, can look like.</summary>
public class TDRoleWorkerConf : TableRow<TDRoleWorkerConf>
{
    public string prefabs { get; private set; } = "";

    string[] m_PrefabArray = [];

    public override void Reset() => m_PrefabArray = prefabs == "" ? [] : prefabs.Split('|');

    public string? GetRandomPrefab() => m_PrefabArray.Length == 0 ? null : m_PrefabArray[RandomHelper.Range(0, m_PrefabArray.Length)];
}

public class TDRoleWorkerConfTable : Table<TDRoleWorkerConf>
{
    /// <summary>For everybody, whatever the player's group.</summary>
    public static TDTableMetaData GetABMetaData() => GetVariant("_Test");
}
