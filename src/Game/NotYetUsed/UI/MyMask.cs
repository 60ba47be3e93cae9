using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Also tells the effects below it how far they may be seen.</summary>
public class MyMask : Mask
{
    protected override void OnStarted()
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        this.RectTransform.GetWorldCorners(corners);
        foreach (var effect in Object.GetAllBelow<ParticleSystem>(includeInactive: true))
            effect.Limit(corners[0].X, corners[0].Y, corners[2].X, corners[2].Y);
    }
}
