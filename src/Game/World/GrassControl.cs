using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A patch of grass. While the player is near, its blades know where he is and make room for him.</summary>
public sealed class GrassControl : SceneComponent
{
    [Authored] public List<Renderer?> m_GrassRendererList = [];
    [Authored] public float m_JudgeDistance = 5;

    bool m_PlayerIsIn;

    protected override void OnFrame()
    {
        if (FarmMgr.S?.TrsPlayer is not { } player)
            return;
        var isNear = Vector3.Distance(player.Position, Transform.Position) <= m_JudgeDistance;
        if (!isNear && !m_PlayerIsIn)
            return;
        m_PlayerIsIn = isNear;
        foreach (var blades in m_GrassRendererList)
            if (isNear)
                blades?.Material.Set("_PlayerPos", new Vector4(player.Drawn.Translation, 0));
            else
                blades?.DropMaterial();
    }
}
