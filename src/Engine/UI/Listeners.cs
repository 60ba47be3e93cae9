using System;

namespace Quillmar.Engine;

/// <summary>Those who want to know, in the order in which they came. They may come and go while they are being told.</summary>
public sealed class Listeners
{
    Action? calls;

    public bool IsEmpty => calls == null;

    public void Add(Action listener) => calls += listener;
    public void Remove(Action listener) => calls -= listener;
    public void Clear() => calls = null;

    public void Tell()
    {
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            Guard.Run(call);
    }
}

/// <inheritdoc cref="Listeners"/>
public class Listeners<T>
{
    Action<T>? calls;

    public void Add(Action<T> listener) => calls += listener;
    public void Remove(Action<T> listener) => calls -= listener;
    public void Clear() => calls = null;

    public void Tell(T news)
    {
        foreach (var call in Delegate.EnumerateInvocationList(calls))
            Guard.Run((call, news), static tell => tell.call(tell.news));
    }
}
