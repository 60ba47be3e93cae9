using System;
using Quillmar.Engine;

namespace Quillmar.Game;

public partial class BuildingCtrller
{
    const float Growth = 0.45f, Shrinking = 0.2f;

    /// <summary>Shows a part that may be hidden still.</summary>
    protected static void Appear(SceneObject part)
    {
        if (part.IsSelfActive)
            return;
        part.SetActive(true);
        Grow(part.Transform);
    }

    /// <summary>
    /// It appears before the player's eyes: the sign goes, dust whirls up, and one part after the other pops out of the ground.
    /// </summary>
    public virtual void DoActiveShow()
    {
        if (m_TrsLockBuild is { Object.IsActive: true } plot)
            plot.ScaleTo(0, Shrinking).Eased(Ease.InBack).OnComplete(() => plot.Object.SetActive(false));
        if (m_TrsActiveBuild.Object.GetBelow<BoxCollider>() is { IsTrigger: false } body)
            EffectControl.S.PlayPosEffect("Pre_EffUpgrade", body.Transform.Position with { Y = 0 });
        foreach (var wall in m_TrsActiveBuild.Object.GetAllBelow<BoxCollider>())
            if (wall.Object.Layer == Layers.Building && !wall.IsTrigger)
                Dust(wall.Transform.Position, MathF.Max(wall.Size.X, wall.Size.Z) / 2);
        for (var i = 0; i < m_TrsActiveBuild.ChildCount; i++)
            // Areas, points and walls must be where they belong at once.
            if (m_TrsActiveBuild.GetChild(i) is { Object: { IsSelfActive: true } part }
                && part.GetBelow<Renderer>() != null && part.GetBelow<Collider>() == null)
                Grow(part.Transform);
    }

    protected static void Dust(Vector3 place, float radius) =>
        EffectControl.S.PlayPosEffect("Pre_Poof", place with { Y = 0 }, effect => effect?.Transform.LocalScale = new(radius));

    /// <summary>Out of nothing, and a little too far.</summary>
    protected static void Grow(Transform part)
    {
        Tweens.Kill(part, complete: true);
        var size = part.LocalScale;
        part.LocalScale = default;
        part.ScaleTo(size, Growth).Eased(Ease.OutBack);
    }
}
