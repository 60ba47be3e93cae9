using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Where the framework finds what belongs to the project.</summary>
public sealed class ProjectPathConfig
{
    public const string DEFAULT_TABLE_EXPORT_PATH = "StreamingAssets/config";
    public const string DEFAULT_APP_CONFIG_PATH = "Resources/Config/DefaultAppConfig";
    public const string PROJECT_CONFIG_PATH = "Resources/Config/ProjectConfig";
    public const string DEFAULT_PROJECT_CONFIG_PATH = "Resources/Config/DefaultProjectConfig";

    static ProjectPathConfig? s_Instance;

    public string m_AppConfigPath = "Resources/Config/AppConfig";
    public string m_UIRootPath = "Resources/UI/UIRoot";
    /// <summary>Where bundles lie, below the shipped files or the downloaded ones.</summary>
    public string m_ABRelativePath = "Assets/";
    public string m_ExportABConfigFile = "asset_bindle_config.bin";
    public string m_TableFolder = "config/";

    static ProjectPathConfig() => Statics.OnReset(Reset);

    public static ProjectPathConfig S => s_Instance ??= LoadInstance();

    public static string appConfigPath => S.m_AppConfigPath;
    public static string uiRootPath => S.m_UIRootPath;
    public static string abRelativePath => S.m_ABRelativePath;
    public static string abConfigfileName => S.m_ExportABConfigFile;
    public static string tableFolder => S.m_TableFolder;
    public static string exportRootFolder => "StreamingAssets/" + abRelativePath;
    public static string absExportRootFolder => FilePath.streamingAssetsPath + abRelativePath;

    /// <summary>Always answers one: if the game ships without, it runs on the values above.</summary>
    public static ProjectPathConfig LoadInstance()
    {
        if (Assets.Get<ProjectPathConfig>(ResourcesPath2Path(PROJECT_CONFIG_PATH)) is { } config)
            return config;
        Log.w("Not Find Project Config File, Try Load Default Config.");
        if (Assets.Get<ProjectPathConfig>(ResourcesPath2Path(DEFAULT_PROJECT_CONFIG_PATH)) is { } standard)
            return standard;
        Log.e("Not Find Default Project Config File!");
        return new();
    }

    public static void Reset() => s_Instance = null;

    /// <summary>Without the "Resources/" at its beginning.</summary>
    public static string ResourcesPath2Path(string path) => path["Resources/".Length..];

    /// <summary>The file of a bundle: the downloaded one if there is one, else the shipped one.</summary>
    public static string AssetBundleName2Url(string name) => FilePath.GetResPathInPersistentOrStream(abRelativePath + name);

    /// <summary>Where a downloaded bundle belongs, whether it is there or not.</summary>
    public static string AssetBundleName2ExterUrl(string name) => FilePath.persistentDataPath4Res + abRelativePath + name;

    public static string AssetBundleUrl2Name(string url) => url.Replace(absExportRootFolder, "", StringComparison.Ordinal);
}
