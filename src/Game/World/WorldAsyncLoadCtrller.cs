using System;
using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A piece of a world that is loaded after its land.</summary>
public class WorldPart
{
    /// <summary>Below its parent.</summary>
    public Vector3 pos;
    public AssetReference obj2Load = null!;
}

public sealed class ForestAssetReference : WorldPart;

public sealed class FactoryLineAssetReference : WorldPart;

/// <summary>On the root of a world: brings its forests and buildings one after the other, and then looks where one can walk.</summary>
public sealed class WorldAsyncLoadCtrller : SceneComponent
{
    const float ScanDelay = 1;

    [Authored] public Transform m_TrsContentRoot = null!;
    [Authored] public Transform m_TrsForesetRoot = null!;
    [Authored] public ForestAssetReference[] m_Forests = [];
    [Authored] public WorldPart m_WareHouses = null!;
    [Authored] public FactoryLineAssetReference[] m_Factories = [];
    [Authored] public WorldPart m_VehicleHouses = null!;

    readonly List<SceneObject> m_LoadedObjs = [];
    Action<float>? m_LoadProgressCallback;
    int m_TotalLoadCount, m_LoadCount;

    /// <param name="progress">From 0 to 1.</param>
    public void StartLoad(Action<float>? progress, Action finish)
    {
        m_LoadProgressCallback = progress;
        // The stores, the docks, the ways and the end.
        m_TotalLoadCount = m_Forests.Length + m_Factories.Length + 4;
        EventSystem.S.Send(EventID.OnLoadWorldDetail);
        StartRoutine(DoLoad(finish));
    }

    IEnumerator DoLoad(Action finish)
    {
        foreach (var forest in m_Forests)
            yield return Load(forest, m_TrsForesetRoot);
        yield return Load(m_WareHouses, m_TrsContentRoot);
        foreach (var line in m_Factories)
            yield return Load(line, m_TrsContentRoot);
        yield return Load(m_VehicleHouses, m_TrsContentRoot);
        yield return PathFindMgr.S.AsyncScanWorld(SyncLoadProgress, ScanDelay);
        m_LoadCount++;
        yield return null;
        m_LoadProgressCallback = null;
        finish();
    }

    /// <summary>What cannot be loaded stays away; the player is told, and the world goes on without it.</summary>
    IEnumerator Load(WorldPart part, Transform parent)
    {
        var operation = AddressableResMgr.S.InstantiateAsync(part.obj2Load, (_, _) => { }, parent);
        while (!operation.IsDone)
        {
            SyncLoadProgress(operation.Progress);
            yield return null;
        }
        m_LoadCount++;
        if (operation.Result is not SceneObject loaded)
        {
            FloatMessage.S.ShowMsg(FarmMgr.LoadFailed);
            yield break;
        }
        loaded.Transform.LocalPosition = part.pos;
        m_LoadedObjs.Add(loaded);
    }

    void SyncLoadProgress(float value) => m_LoadProgressCallback?.Invoke((m_LoadCount + value) / m_TotalLoadCount);

    protected override void OnDestroyed()
    {
        foreach (var loaded in m_LoadedObjs)
            if (loaded.Exists())
                AddressableResMgr.S?.ReleaseInstanceByGameObject(loaded);
        m_LoadedObjs.Clear();
    }
}
