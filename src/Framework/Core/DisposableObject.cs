using System;

namespace Tolvane;

/// <summary>Cleans up once, when it is disposed of or, at the latest, when it is collected.</summary>
public abstract class DisposableObject : IDisposable
{
    bool isDisposed;

    ~DisposableObject() => Dispose(isExplicit: false);

    public void Dispose()
    {
        Dispose(isExplicit: true);
        GC.SuppressFinalize(this);
    }

    void Dispose(bool isExplicit)
    {
        if (isDisposed)
            return;
        isDisposed = true;
        if (isExplicit)
            DisposeGC();
        DisposeNGC();
    }

    /// <summary>Only when somebody disposes of it: other objects may be used.</summary>
    protected virtual void DisposeGC() { }

    /// <summary>In any case, perhaps on the collector's thread: touch nothing but what the object itself holds.</summary>
    protected virtual void DisposeNGC() { }
}
