namespace Quillmar.Content;

/// <summary>The earth of a floor and of the walls beside it. The uppermost floor is covered with grass.</summary>
public sealed class DigFloor : SceneComponent
{
    [Authored] public int Kind = 1;

    static int made;

    readonly Material[] surfaces = new Material[3];
    DigEarth wall = null!;

    /// <summary>What can be dug.</summary>
    public DigEarth Earth { get; private set; } = null!;

    /// <summary>Its place in the world, its reach, and how dark it is without it.</summary>
    public Vector4 Lamp { set => Set("lamp", value); }

    protected override void OnCreated()
    {
        (Earth, wall) = (new(Kind, made++), new(Kind, made++, hasCaves: false));
        for (var side = -1; side <= 1; side++)
        {
            var part = new SceneObject("Earth", null, Object);
            part.Transform.LocalPosition = new(side * DigEarth.Width, 0, 0);
            surfaces[side + 1] = (side == 0 ? Earth : wall).Show(part, isWall: side != 0);
        }
    }

    protected override void OnStarted()
    {
        if (Transform.Position.Y > -1)
            Set("grass", new(Tint.ToVector(Land.GreenValley.Grass), 1));
    }

    void Set(string name, Vector4 value)
    {
        foreach (var surface in surfaces)
            surface.Set(name, value);
    }

    protected override void OnDestroyed()
    {
        Earth.Dispose();
        wall.Dispose();
    }
}
