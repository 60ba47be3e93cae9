/*
 * Supplies the two settings objects under their asset names; the module initializer registers the
 * assembly before any other code of it runs, so a test can rely on them from its start.
 */
using System.Runtime.CompilerServices;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

/// <summary>What the framework expects the game to ship with.</summary>
static class TestAssets
{
    [ModuleInitializer]
    internal static void Register() => Assets.Register(typeof(TestAssets).Assembly);

    [Asset("Config/AppConfig")]
    static AppConfig AppConfig() => new() { m_IsGuideActive = true, m_AppMode = APP_MODE.ReleaseMode, m_LogLevel = LogLevel.Normal };

    [Asset("Config/ProjectConfig")]
    static ProjectPathConfig Paths() => new();
}
