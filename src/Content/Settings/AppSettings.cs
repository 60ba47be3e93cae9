/*
 * Builds both configs in code, under the asset names in their attributes, so no file is read here.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

static class AppSettings
{
    [Asset("Config/AppConfig")]
    static AppConfig AppConfig() => new()
    {
        m_AppMode = APP_MODE.ReleaseMode,
        m_LogLevel = LogLevel.Normal,
        m_IsGuideActive = true,
    };

    [Asset("Config/ProjectConfig")]
    static ProjectPathConfig Paths() => new();
}
