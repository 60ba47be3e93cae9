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

    /// <summary>None if it fails, which is logged.</summary>
    public static T? Try<T>(Func<T?> make, string what) where T : class
    {
        try
        {
            return make();
        }
        catch (Exception exception)
        {
            EngineLog.Exception(exception, what);
            return null;
        }
    }

    public static void Run(Action call) => Run(call, static call => call());
}
