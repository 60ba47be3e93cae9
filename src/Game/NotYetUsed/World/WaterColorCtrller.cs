using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed class WaterColorParam
{
    public Vector4 colorBase, colorWave;
}

/// <summary>For water that outlasts the maps: it takes on the colours of the one that is loaded.</summary>
public sealed class WaterColorCtrller : SceneComponent
{
    /// <summary>By map; the first also serves the maps that have none.</summary>
    [Authored] public List<WaterColorParam> m_LstColorParams = [];
    [Authored] public MeshRenderer m_WaterMesh = null!;

    protected override void OnEnabled() => EventSystem.S.Register(EventID.OnWorldLoaded, OnWorldLoaded);
    protected override void OnDisabled() => EventSystem.S.UnRegister(EventID.OnWorldLoaded, OnWorldLoaded);

    void OnWorldLoaded(int key, params object[] args)
    {
        if (m_LstColorParams.Count == 0)
            return;
        var map = WorldInfoMgr.data.mapData.GetLastNormalMapIndex();
        var colors = m_LstColorParams[map < m_LstColorParams.Count ? map : 0];
        m_WaterMesh.Material.Set("_WaterColor", colors.colorBase).Set("_WaveColor", colors.colorWave);
    }
}
