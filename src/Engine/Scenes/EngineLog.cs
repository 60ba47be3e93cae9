using System;

namespace Quillmar.Engine;

public enum LogKind { Information, Warning, Error, Exception }

/// <summary>Where every log line passes, from any thread. The framework's log writes here, too.</summary>
public static class EngineLog
{
    /// <summary>Text, call stack (for exceptions) and kind. Called on the thread that wrote the line.</summary>
    public static event Action<string, string, LogKind>? Written;

    public static void Information(string text) => Write(text, "", LogKind.Information);
    public static void Warning(string text) => Write(text, "", LogKind.Warning);
    public static void Error(string text) => Write(text, "", LogKind.Error);

    public static void Exception(Exception exception, string? where = null) =>
        Write($"{exception.GetType().Name}: {exception.Message}{(where == null ? "" : $" ({where})")}",
            exception.StackTrace ?? "", LogKind.Exception);

    public static void Write(string text, string stack, LogKind kind) => Written?.Invoke(text, stack, kind);
}
