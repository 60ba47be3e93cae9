namespace Tolvane;

/// <summary>An entry of the catalogue: what it is and which bundle holds it. Catalogue files name this class and its fields.</summary>
public sealed class AssetData
{
    string m_AssetName = "";
    int m_AbIndex;
    short m_AssetType;

    AssetData() { }

    public AssetData(string name, int assetBundleIndex, short assetType) =>
        (m_AssetName, m_AbIndex, m_AssetType) = (name, assetBundleIndex, assetType);

    public string assetName => m_AssetName;
    /// <summary>The place of the bundle in its package.</summary>
    public int assetBundleIndex => m_AbIndex;
    /// <summary>One of <see cref="eResType"/>.</summary>
    public short assetType => m_AssetType;
}
