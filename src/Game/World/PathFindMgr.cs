using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Looks where one can walk, each time a world was loaded.</summary>
public sealed class PathFindMgr : TMonoSingleton<PathFindMgr>
{
    /// <summary>So much of a scan is done in one frame.</summary>
    const float FirstBit = 0.45f;

    public PathGrid pathFinder { get; private set; } = null!;

    public override void OnSingletonInit() => pathFinder = new SceneObject("Ways", null, Object).Add<PathGrid>();

    public void Init() { }

    public void SyncScanWorld() => pathFinder.Scan();

    /// <summary>Spread over frames; start it as a routine.</summary>
    /// <param name="progress">From 0 to 1.</param>
    public IEnumerator AsyncScanWorld(Action<float>? progress, float delay)
    {
        yield return Wait.Seconds(delay);
        foreach (var done in pathFinder.ScanSteps())
        {
            progress?.Invoke(done);
            if (done > FirstBit)
                yield return null;
        }
    }
}
