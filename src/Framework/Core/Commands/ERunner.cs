using System;

namespace Tolvane;

/// <summary>
/// Calls a callback that must not be able to stop its caller. Answers whether it returned normally; what it threw is
/// logged, or handed back by the forms that ask for it.
/// </summary>
public static class ERunner
{
    public static bool Run(Run? run) => Logged(Run(out var error, run), error);
    public static bool Run<T>(Run<T>? run, T p) => Logged(Run(out var error, run, p), error);
    public static bool Run<T1, T2>(Run<T1, T2>? run, T1 p1, T2 p2) => Logged(Run(out var error, run, p1, p2), error);
    public static bool Run<T1, T2, T3>(Run<T1, T2, T3>? run, T1 p1, T2 p2, T3 p3) => Logged(Run(out var error, run, p1, p2, p3), error);

    public static bool Run(out Exception? error, Run? run) => Try(run, static run => run!(), out error);
    public static bool Run<T>(out Exception? error, Run<T>? run, T p) => Try((run, p), static call => call.run!(call.p), out error);
    public static bool Run<T1, T2>(out Exception? error, Run<T1, T2>? run, T1 p1, T2 p2) =>
        Try((run, p1, p2), static call => call.run!(call.p1, call.p2), out error);
    public static bool Run<T1, T2, T3>(out Exception? error, Run<T1, T2, T3>? run, T1 p1, T2 p2, T3 p3) =>
        Try((run, p1, p2, p3), static call => call.run!(call.p1, call.p2, call.p3), out error);

    static bool Try<T>(T subject, Action<T> call, out Exception? error)
    {
        try
        {
            call(subject);
            error = null;
        }
        catch (Exception exception)
        {
            error = exception;
        }
        return error == null;
    }

    static bool Logged(bool isFine, Exception? error)
    {
        if (error != null)
            Log.e(error);
        return isFine;
    }
}
