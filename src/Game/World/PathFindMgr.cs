using System;
using System.Collections;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Looks where one can walk, each time a world was loaded.</summary>
public sealed class PathFindMgr : TMonoSingleton<PathFindMgr>
{
    public void Init() { }

    public void SyncScanWorld() { }

    /// <summary>Spread over frames; start it as a routine.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public IEnumerator AsyncScanWorld(Action<float>? progress, float delay)
    {
        yield break;
    }
}
