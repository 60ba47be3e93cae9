using Quillmar.Engine;

namespace Tolvane;

public enum APP_MODE { DebugMode, TestMode, ReleaseMode }

public enum eServerMode { kLocal, kRemote }

/// <summary>The settings that the game ships with.</summary>
public sealed class AppConfig
{
    static AppConfig? s_Instance;

    public string m_ServerIp = "";
    public uint m_ServerPort;
    public eServerMode m_ServerMode;
    public APP_MODE m_AppMode;
    public DebugSetting m_DebugSetting = new();
    public LogLevel m_LogLevel = LogLevel.Max;
    public bool m_IsGuideActive;
    public bool m_IsResUpdateActive;
    public string m_ResUpdateVersion = "";
    public string m_TarrixAppKey = "";
    public string m_TarrixChannelID = "";
    public string m_VersionDes = "";
    /// <summary>Saves go to the preferences instead of files.</summary>
    public bool usePlayerPrefsSave;
    /// <summary>
    /// Saves are written with these two, 10 bytes or more each, and old ones cannot be read with
    /// others. They keep curious eyes out, no more.
    /// </summary>
    public string saveKeyText = "timberlands", saveIvText = "sunny-woods";
    public string uiVariablesRoot = "Assets/Scripts/Game/UIScripts/UIVariables";

    static AppConfig() => Statics.OnReset(() => s_Instance = null);

    public static AppConfig S => s_Instance ?? LoadInstance();

    public bool isGuideActive => m_IsGuideActive;
    public bool isResUpdateActive => m_IsResUpdateActive;
    public string serverIp => m_ServerIp;
    public uint serverPort => m_ServerPort;
    public eServerMode serverMode => m_ServerMode;
    public string resUpdateVersion => m_ResUpdateVersion;
    public string TarrixAppkey => m_TarrixAppKey;
    public string TarrixChannelID => m_TarrixChannelID;
    public string VersionDes => m_VersionDes;
    public string dumpPath => m_DebugSetting.m_DumpPath;
    public bool dumpToScreen => m_DebugSetting.m_DumpToScreen;
    public bool dumpToFile => m_DebugSetting.m_DumpToFile;
    public APP_MODE appMode { get => m_AppMode; set => m_AppMode = value; }

    /// <summary>Always answers one: if the game ships without, it runs on the values above.</summary>
    public static AppConfig LoadInstance()
    {
        var shipped = Load(ProjectPathConfig.appConfigPath);
        if (shipped == null)
        {
            Log.w("Not Find App Config, Will Use Default App Config.");
            shipped = Load(ProjectPathConfig.DEFAULT_APP_CONFIG_PATH);
        }
        if (shipped == null)
            Log.e("Not Find Default App Config File!");
        return s_Instance = shipped?.Copy() ?? new();
    }

    static AppConfig? Load(string path) => Assets.Get<AppConfig>(ProjectPathConfig.ResourcesPath2Path(path));

    /// <summary>What changes while the game runs must not reach the shared asset.</summary>
    AppConfig Copy()
    {
        var copy = (AppConfig)MemberwiseClone();
        copy.m_DebugSetting = new() { m_DumpPath = dumpPath, m_DumpToScreen = dumpToScreen, m_DumpToFile = dumpToFile };
        return copy;
    }

    public void InitAppConfig()
    {
        Log.i("Init[AppConfig]");
        Log.Level = m_LogLevel;
    }
}
