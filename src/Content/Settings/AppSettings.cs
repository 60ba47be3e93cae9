using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

static class AppSettings
{
    [Asset("Config/AppConfig")]
    static AppConfig AppConfig() => new()
    {
#if DEBUG
        m_AppMode = APP_MODE.DebugMode,
#else
        m_AppMode = APP_MODE.ReleaseMode,
#endif
        m_LogLevel = LogLevel.Normal,
        m_IsGuideActive = true,
    };

    [Asset("Config/ProjectConfig")]
    static ProjectPathConfig Paths() => new();
}
