/*
 * Checks which messages each log level lets through, that message texts with braces are harmless,
 * and that changes to the configuration in use do not reach what LoadInstance returns.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class LogTests : GameTest
{
    [Theory]
    [InlineData(LogLevel.None, "")]
    [InlineData(LogLevel.Exception, "Exception")]
    [InlineData(LogLevel.Error, "Exception Error")]
    [InlineData(LogLevel.Warning, "Exception Error Warning")]
    [InlineData(LogLevel.Normal, "Exception Error Warning Information")]
    public void A_level_lets_through_what_is_as_grave(LogLevel level, string expected)
    {
        var kinds = new List<LogKind>();
        EngineLog.Written += Hear;
        Log.Level = level;
        // Log.e reports an exception object as its own kind, graver than an error text, so level
        // Exception passes this call and drops the next.
        Log.e(new InvalidOperationException("unit"));
        Log.e("unit");
        Log.w("unit");
        Log.i("unit");
        // Written is static, so a handler left on it would go on hearing later tests.
        EngineLog.Written -= Hear;
        Assert.Equal(expected, string.Join(" ", kinds));
        if (level > LogLevel.None)
            ExpectLog("unit");

        void Hear(string text, string stack, LogKind kind) => kinds.Add(kind);
    }

    [Fact]
    public void Braces_never_throw()
    {
        Log.w("{\"json\": 1}");
        ExpectLog("{\"json\": 1}");
        // Two places but one argument: string.Format alone would throw here, yet the text must
        // still reach the log.
        Log.w("{0} {1}", "lonely");
        ExpectLog("lonely");
        Log.w("{0:D2}", 7);
        ExpectLog("07");
    }

    [Fact]
    public void The_configuration_in_use_is_a_copy()
    {
        AppConfig.S.appMode = APP_MODE.TestMode;
        AppConfig.S.m_DebugSetting.m_DumpPath = "changed";
        Assert.Equal(APP_MODE.TestMode, AppConfig.S.appMode);
        Assert.Equal((APP_MODE.ReleaseMode, ""), (AppConfig.LoadInstance().appMode, AppConfig.S.dumpPath));
    }
}
