using System;
using Quillmar.Engine;

namespace Game.Core.Rendering;

/// <summary>Looks straight along the world's upright axis at a square around a camera.</summary>
public static class OrthoCameraHelper
{
    static readonly Quaternion viewRotation = Transform.FromAngles(new(90, 0, 0)), inverseRotation = Transform.FromAngles(new(-90, 0, 0));
    static readonly Vector3 viewScale = Vector3.One;

    /// <param name="inverse">It looks up from below, as cameras do that see along their own -z.</param>
    /// <param name="orthoSize">Half the square's width.</param>
    /// <param name="resolution">Texels along its edge.</param>
    /// <param name="rendererCoords">A place of the world lies at ((x + X) / Z, (z + Y) / Z) of the square.</param>
    public static void SetupProjection(Vector3 camera, float orthoSize, int resolution, bool inverse, out Matrix4x4 projection,
        out Matrix4x4 view, out Vector4 rendererCoords)
    {
        var place = StabilizeProjection(camera, orthoSize * 2 / resolution);
        projection = Matrix4x4.CreateOrthographicOffCenter(-orthoSize, orthoSize, -orthoSize, orthoSize, 0.03f, orthoSize * 4);
        var frame = Matrix4x4.CreateScale(viewScale with { Z = inverse ? -viewScale.Z : viewScale.Z })
            * Matrix4x4.CreateFromQuaternion(inverse ? inverseRotation : viewRotation)
            * Matrix4x4.CreateTranslation(place - Vector3.UnitY * orthoSize * 2);
        Matrix4x4.Invert(frame, out view);
        rendererCoords = new(orthoSize - place.X, orthoSize - place.Z, orthoSize * 2, 1);
    }

    /// <summary>The middle of the texel in which it lies: the picture does not shimmer while the camera moves by less.</summary>
    static Vector3 StabilizeProjection(Vector3 place, float texel) =>
        new(Snap(place.X, texel), Snap(place.Y, texel), Snap(place.Z, texel));

    static float Snap(float value, float texel) => texel * MathF.Floor(value / texel) + texel / 2;
}
