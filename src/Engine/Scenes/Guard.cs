using System;

namespace Quillmar.Engine;

/// <summary>Calls code that must not be able to stop the frame.</summary>
public static class Guard
{
    public static void Run<T>(T subject, Action<T> call)
    {
        try
        {
            call(subject);
        }
        catch (Exception exception)
        {
            EngineLog.Exception(exception, subject?.ToString());
        }
    }

    public static void Run(Action call) => Run(call, static call => call());
}
