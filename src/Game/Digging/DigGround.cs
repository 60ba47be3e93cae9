using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// The picture of a floor's earth. Where it lies is the place of its object; all places that it is told are those of the world.
/// </summary>
public abstract class DigGround : SceneComponent
{
    /// <summary>Hollows that were always there: middle within the floor, half of the width and height.</summary>
    public abstract IReadOnlyList<(float X, float Y, float Width, float Height)> Caves { get; }

    /// <summary>What flies out of this earth has its colour.</summary>
    public abstract Vector4 CrumbColor { get; }

    /// <summary>Paints the next floor of this kind without anybody waiting for it. Asked of the template.</summary>
    public abstract void Prepare();

    /// <summary>Takes a disc away.</summary>
    public abstract void Cut(Vector2 place, float radius);

    /// <summary>The light of the digger.</summary>
    /// <param name="darkness">How dark it is away from it, from 0 to 1.</param>
    public abstract void Light(Vector2 place, float darkness);
}
