using System;

namespace Tolvane;

/// <summary>
/// An object of the system that the services were written for, reached by the name of its class. On a computer it only writes
/// down what it is asked.
/// </summary>
public sealed class AndroidObject
{
    readonly string name;

    AndroidObject(string name) => this.name = name;

    /// <summary>None if the system lacks it.</summary>
    public static AndroidObject? Class(string name) => LocalService.Android.Outcome == Outcome.Success ? new(name) : null;

    public AndroidObject Call(string method, params ReadOnlySpan<object?> arguments)
    {
        LocalService.Android.Call($"{name}.{method}", arguments);
        return this;
    }

    public override string ToString() => name;
}
