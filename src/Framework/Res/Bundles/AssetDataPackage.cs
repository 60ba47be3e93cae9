/*
 * Keeps an ordered list of bundles and a map from lower-case names to entries, each holding the
 * index of its bundle in that list. Bundles added by name get an entry of their own, so assets and
 * bundles are looked up the same way. A package is either filled through the Add methods and
 * written by Save, or read by ReadFile and taken over by SetSerizlizeData. Since indexes are
 * positions, the list may only grow at its end or be cleared together with the map.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;

namespace Tolvane;

/// <summary>Bundles that are delivered together, and what is in them. Names of entries count without regard to case.</summary>
public sealed class AssetDataPackage
{
    /// <summary>What stands in a catalogue file, which names this class and its fields.</summary>
    public sealed class SerializeData
    {
        string m_Key = "";
        ABUnit[] m_ABUnitArray = [];
        /// <summary>
        /// May be null in a file, which is read as no entries.
        /// </summary>
        AssetData[]? m_AssetDataArray;
        long m_BuildTime;

        public string key { get => m_Key; set => m_Key = value; }
        public ABUnit[] abUnitArray { get => m_ABUnitArray; set => m_ABUnitArray = value; }
        public AssetData[]? assetDataArray { get => m_AssetDataArray; set => m_AssetDataArray = value; }
        public long buildTime { get => m_BuildTime; set => m_BuildTime = value; }
    }

    readonly string m_FolderPath = "";
    readonly List<ABUnit> m_ABUnitArray = [];
    readonly Dictionary<string, AssetData> m_AssetDataMap = [];

    public AssetDataPackage(string key, string exportPath, long buildTime) =>
        (this.key, this.exportPath, this.buildTime) = (key, exportPath, buildTime);

    public AssetDataPackage(SerializeData data, string path)
    {
        // Bundles are looked for beside the catalogue: one read from "ab/config" puts bundle "ui"
        // at "ab/ui".
        m_FolderPath = Path.GetDirectoryName(path) + "/";
        SetSerizlizeData(data);
    }

    public string key { get; private set; } = "";
    public long buildTime { get; private set; }
    public string exportPath { get; } = "";

    /// <summary>
    /// Invariant casing gives the same key under every culture.
    /// </summary>
    static string KeyOf(string name) => name.ToLowerInvariant();

    public void SetSerizlizeData(SerializeData? data)
    {
        // Null leaves the present contents alone, so a failed LoadFromFile keeps the old
        // catalogue.
        if (data == null)
            return;
        Reset();
        (key, buildTime) = (data.key, data.buildTime);
        // The bundles go in first because AddAssetData looks up their names when it reports a
        // duplicate.
        m_ABUnitArray.AddRange(data.abUnitArray);
        foreach (var entry in data.assetDataArray ?? [])
            AddAssetData(entry);
    }

    public SerializeData GetSerializeData() =>
        new() { key = key, buildTime = buildTime, abUnitArray = [.. m_ABUnitArray], assetDataArray = [.. m_AssetDataMap.Values] };

    /// <summary>
    /// Clears both stores together, since entries without their bundles would point at wrong
    /// places; key and build time stay.
    /// </summary>
    public void Reset()
    {
        m_ABUnitArray.Clear();
        m_AssetDataMap.Clear();
    }

    /// <summary>The place of the bundle, which is added if it is new; -1 without a name.</summary>
    public int AddAssetBundleName(string name, string[]? depends, string md5, int fileSize, long buildTime)
    {
        if (string.IsNullOrEmpty(name))
            return -1;
        // For a known name the index already stored is returned, and the other arguments are
        // ignored.
        if (GetAssetData(name) is { } known)
            return known.assetBundleIndex;
        m_ABUnitArray.Add(new(name, depends, md5, fileSize, buildTime));
        AddAssetData(new(name, m_ABUnitArray.Count - 1, (short)eResType.kAssetBundle));
        return m_ABUnitArray.Count - 1;
    }

    /// <summary>
    /// Compares names exactly, with regard to case, unlike the lookups that go through the map;
    /// gives -1 if none matches.
    /// </summary>
    public int GetAssetBundleIndex(string name)
    {
        var index = m_ABUnitArray.FindIndex(unit => unit.abName == name);
        if (index < 0)
            Log.w("Failed Find AssetBundleIndex By Name:" + name);
        return index;
    }

    public AssetData? GetAssetData(string name) => m_AssetDataMap.GetValueOrDefault(KeyOf(name));

    /// <summary>False if there is an entry of that name; it stays.</summary>
    public bool AddAssetData(AssetData data)
    {
        var key = KeyOf(data.assetName);
        // Only reported; the entry is still added.
        if (key.EndsWith(' '))
            Log.e("Asset Name Is InValid:" + key);
        if (m_AssetDataMap.TryAdd(key, data))
            return true;
        // The first entry has won by now, and the rest only picks how loudly to report it. The key
        // is in lower case, so "HeroSpritesData" gets a warning, as does any duplicate whose older
        // bundle has "anim" in its name.
        var oldBundle = BundleAt(m_AssetDataMap[key].assetBundleIndex)?.abName;
        var newBundle = BundleAt(data.assetBundleIndex)?.abName;
        var problem = $"Already Add AssetData :{data.assetName} \n OldAB:{oldBundle}      NewAB:{newBundle}";
        if (key.EndsWith("spritesdata", StringComparison.Ordinal) || oldBundle?.Contains("anim") == true)
            Log.w(problem);
        else
            Log.e(problem);
        return false;
    }

    /// <summary>
    /// Turns an index outside the list, such as -1, into null, which callers treat as no bundle.
    /// </summary>
    ABUnit? BundleAt(int index) => index >= 0 && index < m_ABUnitArray.Count ? m_ABUnitArray[index] : null;

    /// <summary>
    /// The asset only has to exist; the bundle is picked by the given index, not by the one in the
    /// entry.
    /// </summary>
    public bool GetAssetBundleName(string assetName, int index, out string? name)
    {
        name = GetAssetData(assetName) == null ? null : BundleAt(index)?.abName;
        return name != null;
    }

    /// <summary>The bundle that holds the entry of that name.</summary>
    public ABUnit? GetABUnit(string name) => GetAssetData(name) is { } data ? BundleAt(data.assetBundleIndex) : null;

    public IReadOnlyList<ABUnit> GetAllABUnit() => m_ABUnitArray;

    public bool GetAssetBundlePath(string assetName, out string? path)
    {
        path = GetABUnit(assetName) is { } unit ? m_FolderPath + unit.abName : null;
        return path != null;
    }

    /// <summary>
    /// True with null dependencies means that the bundle is known and needs no others; false means
    /// that none was found.
    /// </summary>
    public bool GetAssetBundleDepends(string name, out string[]? depends)
    {
        var unit = GetABUnit(name);
        depends = unit?.abDepends;
        return unit != null;
    }

    public void LoadFromFile(string path) => SetSerizlizeData(ReadFile(path));

    /// <summary>None, and an error, if it is damaged or nothing of the kind.</summary>
    internal static SerializeData? ReadFile(string path)
    {
        var data = SerializeHelper.DeserializeBinary<SerializeData>(FileMgr.S.OpenReadStream(path));
        if (data != null && IsSound(data))
            return data;
        Log.e("Failed Deserialize AssetDataTable:" + path);
        return null;
    }

    /// <summary>It may have been downloaded: nothing must be missing, and no bundle may lie outside the folder of bundles.</summary>
    static bool IsSound(SerializeData data) =>
        data is { key: not null, abUnitArray: not null }
        && Array.TrueForAll(data.abUnitArray, unit =>
            unit is { abName: { } name, md5: not null } && !Path.IsPathRooted(name) && !name.Split('/', '\\').Contains(".."))
        && Array.TrueForAll(data.assetDataArray ?? [], entry => entry is { assetName: not null });

    public void Save(string outFolder)
    {
        // No separator is put after outFolder, so it must bring its own: "out/" and "ui" lead to
        // the folder "out/ui".
        var path = $"{outFolder}{exportPath}/{ProjectPathConfig.abConfigfileName}";
        if (SerializeHelper.SerializeBinary(path, GetSerializeData()))
            Log.i("Success Save AssetDataTable:" + path);
        else
            Log.e("Failed Save AssetDataTable:" + path);
    }

    public void Dump()
    {
        // Gathers everything into one log message: first the bundles in index order, then the
        // lower-case keys of the entries.
        var text = new StringBuilder($"#DUMP AssetDataGroup :{key}\n #DUMP AssetBundleNameArray BEGIN\n");
        foreach (var line in m_ABUnitArray.Select(unit => unit.ToString())
            .Append(" #DUMP AssetBundleNameArray END").Concat(m_AssetDataMap.Keys))
            text.Append(line).Append('\n');
        Log.i(text.Append("#DUMP AssetDataGroup END").ToString());
    }
}
