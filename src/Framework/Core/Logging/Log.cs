using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A message is written when the level is at least that of its kind.</summary>
public enum LogLevel { None, Exception, Error, Warning, Normal, Max }

/// <summary>The game's log, from any thread. Logging never throws.</summary>
public static class Log
{
    static LogLevel m_LogLevel = LogLevel.Normal;

    static Log() => Statics.OnReset(() => m_LogLevel = LogLevel.Normal);

    public static LogLevel Level { set => m_LogLevel = value; }

    public static void i(object? message)
    {
        if (m_LogLevel >= LogLevel.Normal)
            EngineLog.Information(TextOf(message));
    }

    public static void i(string format, params object?[] args)
    {
        if (m_LogLevel >= LogLevel.Normal)
            EngineLog.Information(Format(format, args));
    }

    public static void w(string format, params object?[] args)
    {
        if (m_LogLevel >= LogLevel.Warning)
            EngineLog.Warning(Format(format, args));
    }

    public static void e(object? message)
    {
        if (m_LogLevel >= LogLevel.Error)
            EngineLog.Error(TextOf(message));
    }

    public static void e(string format, params object?[] args)
    {
        if (m_LogLevel >= LogLevel.Error)
            EngineLog.Error(Format(format, args));
    }

    public static void e(Exception exception)
    {
        if (m_LogLevel >= LogLevel.Exception)
            EngineLog.Exception(exception);
    }

    static string TextOf(object? message) => message?.ToString() ?? "null";

    static string Format(string format, object?[] args)
    {
        // Without arguments it is plain text, which may hold braces.
        if (args is not { Length: > 0 })
            return format;
        try
        {
            return string.Format(format, args);
        }
        catch (FormatException)
        {
            return $"{format} [{string.Join(", ", args)}]";
        }
    }
}
