/*
 * Keeps two lists of packages: those that are known, and those that count for the current
 * language. LoadPackageFromFile, BuildAssetDataPackage and AddAssetBundleName fill the first;
 * SwitchLanguage rebuilds the second from it, so an added package answers no asset lookup until
 * then. SwitchLanguage copies in reverse and the asset lookups read the copy from its end, so the
 * package added earliest answers first. GetABUnit and GetAllABUnit read the full list from its end
 * instead, in whatever language, so there the package added last comes first.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The catalogue: which bundles there are, what they depend on and what is in them. Bundles below a folder "i18res" belong
/// to a language and count only while it is active.
/// </summary>
public sealed class AssetDataTable : TSingleton<AssetDataTable>
{
    /// <summary>
    /// Both are searched for anywhere in a bundle name; only the first also decides whether a
    /// package counts for a language.
    /// </summary>
    const string LanguageFolder = "i18res", OwnPackageFolder = "subres";

    /// <summary>The one that goes first stands last.</summary>
    readonly List<AssetDataPackage> m_ActiveAssetDataPackages = [];
    readonly List<AssetDataPackage> m_AllAssetDataPackages = [];

    /// <summary>
    /// The list itself, not a copy: a holder sees later additions, and must not add packages while
    /// walking through it.
    /// </summary>
    public IReadOnlyList<AssetDataPackage> allAssetDataPackages => m_AllAssetDataPackages;

    public void Reset()
    {
        m_ActiveAssetDataPackages.Clear();
        m_AllAssetDataPackages.Clear();
    }

    /// <summary>Takes the place of an older package with the same key. Not active before the next <see cref="SwitchLanguage"/>.</summary>
    public void LoadPackageFromFile(string path)
    {
        if (string.IsNullOrEmpty(path) || AssetDataPackage.ReadFile(path) is not { } data)
            return;
        // A known package stays only if it is strictly newer; with equal build times the file just
        // read wins. The replacement goes to the end of the list, so after the next switch it is
        // asked last of the active ones.
        var known = GetAssetDataPackage(data.key);
        if (known?.buildTime > data.buildTime)
            return;
        if (known != null)
            m_AllAssetDataPackages.Remove(known);
        BuildAssetDataPackage(data, path);
    }

    /// <summary>
    /// Does not look for a package with the same key. If there are two, GetAssetDataPackage finds
    /// the later one.
    /// </summary>
    public void BuildAssetDataPackage(AssetDataPackage.SerializeData data, string path) => m_AllAssetDataPackages.Add(new(data, path));

    public void SwitchLanguage(string key)
    {
        m_ActiveAssetDataPackages.Clear();
        // With key "cn", "ui" and "ui/i18res/[cn]" are taken and "ui/i18res/[en]" is left out. The
        // brackets keep a language code from matching ordinary letters in a folder name.
        for (var i = m_AllAssetDataPackages.Count - 1; i >= 0; i--)
            if (!m_AllAssetDataPackages[i].key.Contains(LanguageFolder) || m_AllAssetDataPackages[i].key.Contains($"[{key}]"))
                m_ActiveAssetDataPackages.Add(m_AllAssetDataPackages[i]);
        Log.i("AssetDataTable Switch 2 Language:" + key);
    }

    public AssetDataPackage? GetAssetDataPackage(string key) => m_AllAssetDataPackages.FindLast(package => package.key == key);

    public AssetData? GetAssetData(string assetName)
    {
        for (var i = m_ActiveAssetDataPackages.Count - 1; i >= 0; i--)
            if (m_ActiveAssetDataPackages[i].GetAssetData(assetName) is { } data)
                return data;
        return null;
    }

    /// <summary>
    /// The index is handed to each active package in turn, and the first that knows the pair
    /// decides. A miss is logged and gives null.
    /// </summary>
    public string? GetAssetBundleName(string assetName, int index)
    {
        for (var i = m_ActiveAssetDataPackages.Count - 1; i >= 0; i--)
            if (m_ActiveAssetDataPackages[i].GetAssetBundleName(assetName, index, out var name))
                return name;
        Log.w($"Failed GetAssetBundleName : {assetName} - Index:{index}");
        return null;
    }

    public string? GetAssetBundlePath(string assetName)
    {
        for (var i = m_ActiveAssetDataPackages.Count - 1; i >= 0; i--)
            if (m_ActiveAssetDataPackages[i].GetAssetBundlePath(assetName, out var path))
                return path;
        Log.w($"Failed GetAssetBundlePath : {assetName}");
        return null;
    }

    /// <summary>
    /// The url is turned into a bundle name first, as packages know bundles by name. Null means
    /// that no active package knows the bundle, and nothing is logged.
    /// </summary>
    public string[]? GetAllDependenciesByUrl(string url)
    {
        var name = ProjectPathConfig.AssetBundleUrl2Name(url);
        for (var i = m_ActiveAssetDataPackages.Count - 1; i >= 0; i--)
            if (m_ActiveAssetDataPackages[i].GetAssetBundleDepends(name, out var depends))
                return depends;
        return null;
    }

    public ABUnit? GetABUnit(string name)
    {
        for (var i = m_AllAssetDataPackages.Count - 1; i >= 0; i--)
            if (m_AllAssetDataPackages[i].GetABUnit(name) is { } unit)
                return unit;
        return null;
    }

    /// <summary>Of all packages, those of the last one first.</summary>
    public List<ABUnit> GetAllABUnit()
    {
        var units = new List<ABUnit>();
        for (var i = m_AllAssetDataPackages.Count - 1; i >= 0; i--)
            units.AddRange(m_AllAssetDataPackages[i].GetAllABUnit());
        return units;
    }

    /// <summary>For whoever packs bundles: into the package of its folder, which is made if need be.</summary>
    public int AddAssetBundleName(string name, string[]? depends, string md5, int fileSize, long buildTime, out AssetDataPackage? package)
    {
        package = null;
        // Key and path are set together, so a key that is not empty brings a path along.
        GetPackageKeyFromABName(name, out var key, out var path);
        // The key is empty for an empty name and for one that begins with a slash, such as
        // "/panel". Nothing is added then, and the package stays null.
        if (string.IsNullOrEmpty(key))
            return -1;
        package = GetAssetDataPackage(key);
        if (package == null)
        {
            // The new package gets the present time; the buildTime passed in belongs to the bundle
            // alone.
            m_AllAssetDataPackages.Add(package = new(key, path!, Clock.WallTime.Ticks));
            Log.i("#Create Config Group:" + key);
        }
        return package.AddAssetBundleName(name, depends, md5, fileSize, buildTime);
    }

    /// <summary>
    /// Unlike AddAssetBundleName this makes no package: an unknown key gives false, so the bundle
    /// has to be added first.
    /// </summary>
    public bool AddAssetData(string key, AssetData data) => GetAssetDataPackage(key)?.AddAssetData(data) ?? false;

    /// <summary>The package of a bundle is named after its first folder, or after its language.</summary>
    public void GetPackageKeyFromABName(string name, out string? key, out string? path)
    {
        var slash = name.IndexOf('/');
        // A name that ends at the folder, such as "ui/i18res/", is recognised but yields no key,
        // so it falls through to its first folder, "ui". A name without a slash is its own key.
        if (slash >= 0 && (SpecialFolderProcess(name, LanguageFolder, out key, out path)
            || SpecialFolderProcess(name, OwnPackageFolder, out key, out path)) && key != null)
            return;
        key = path = slash < 0 ? name : name[..slash];
    }

    /// <summary>True if the bundle lies below such a folder; "ui/i18res/cn/panel" belongs to "ui/i18res/[cn]".</summary>
    public bool SpecialFolderProcess(string name, string folder, out string? key, out string? path)
    {
        (key, path) = (null, null);
        var start = name.IndexOf(folder, System.StringComparison.Ordinal);
        if (start < 0)
            return false;
        // For "ui/i18res/cn/panel" start is 3 and split is 3 + 6 + 1 = 10, so head is
        // "ui/i18res/", part is "cn" and the path becomes "ui/i18res/cn". The minimum covers
        // "ui/i18res", which ends before the slash that is counted in.
        var split = System.Math.Min(name.Length, start + folder.Length + 1);
        var (head, rest) = (name[..split], name[split..]);
        var part = rest.IndexOf('/') is >= 0 and var slash ? rest[..slash] : rest;
        if (part != "")
            (key, path) = ($"{head}[{part}]", head + part);
        return true;
    }

    public void Save(string outFolder)
    {
        foreach (var package in m_AllAssetDataPackages)
            package.Save(outFolder);
    }

    public void Dump()
    {
        Log.i("#DUMP AssetDataTable BEGIN");
        foreach (var package in m_AllAssetDataPackages)
            package.Dump();
        Log.i("#DUMP AssetDataTable END");
    }
}
