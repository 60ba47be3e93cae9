using System.Collections.Generic;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>The earth of a floor and of the walls beside it. The uppermost floor is covered with grass.</summary>
public sealed class DigFloor : DigGround
{
    /// <summary>Walls on each side, enough for the widest windows.</summary>
    const int Beside = 2;

    [Authored] public int Kind = 1;

    /// <summary>The walls of all floors of a kind look alike: nobody digs there.</summary>
    static readonly Dictionary<int, DigEarth> walls = [];

    /// <summary>Painted before anybody needs it.</summary>
    static readonly Dictionary<int, DigEarth> spare = [];
    static int made;

    readonly Material[] surfaces = new Material[2 * Beside + 1];
    DigEarth earth = null!;

    public override IReadOnlyList<(float X, float Y, float Width, float Height)> Caves => DigEarth.Caves[Kind - 1];

    public override Vector4 CrumbColor => new(Tint.ToVector(Tint.Lighter(DigEarth.Soils[Kind - 1], 0.2f)), 0.6f);

    protected override void OnCreated()
    {
        if (!spare.Remove(Kind, out earth!))
            earth = new(Kind, made++);
        for (var side = -Beside; side <= Beside; side++)
        {
            var part = new SceneObject("Earth", null, Object);
            part.Transform.LocalPosition = new(side * DigEarth.Width, 0, 0);
            // The outer walls are mirrored, so that the same picture meets itself.
            part.Transform.LocalScale = new(side is < -1 or > 1 ? -1 : 1, 1, 1);
            surfaces[side + Beside] = (side == 0 ? earth : WallOf(Kind)).Show(part, isWall: side != 0);
        }
    }

    static DigEarth WallOf(int kind) => walls.TryGetValue(kind, out var wall) ? wall : walls[kind] = new(kind, kind, hasCaves: false);

    public override void Prepare()
    {
        if (spare.ContainsKey(Kind))
            return;
        var (kind, seed) = (Kind, made++);
        Workers.Run(() => new DigEarth(kind, seed), painted => Keep(spare, kind, painted), "Earth");
        if (!walls.ContainsKey(kind))
            Workers.Run(() => new DigEarth(kind, kind, hasCaves: false), painted => Keep(walls, kind, painted), "Earth");
    }

    static void Keep(Dictionary<int, DigEarth> store, int kind, DigEarth? painted)
    {
        // Somebody may not have waited for it.
        if (painted != null && !store.TryAdd(kind, painted))
            painted.Dispose();
    }

    protected override void OnStarted()
    {
        if (Transform.Position.Y > -1)
            Set("grass", new(Tint.ToVector(Land.GreenValley.Grass), 1));
    }

    public override void Cut(Vector2 place, float radius) =>
        earth.Cut(place.X - Transform.Position.X, place.Y - Transform.Position.Y, radius);

    public override void Light(Vector2 place, float darkness) => Set("lamp", new(place, 8, darkness));

    void Set(string name, Vector4 value)
    {
        foreach (var surface in surfaces)
            surface.Set(name, value);
    }

    protected override void OnDestroyed() => earth.Dispose();
}
