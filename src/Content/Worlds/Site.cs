using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>The land of a building. Until anything of the building is seen, a meadow grows there and no path leads to it.</summary>
sealed class Site : SceneComponent
{
    /// <summary>The building at work, its plot, the board with its star.</summary>
    [Authored] public SceneObject[] Signs = [];
    [Authored] public SceneObject Wild = null!, Ways = null!;

    public static void Put(WorldFile world, WorldFile.Building building, SceneObject root)
    {
        var stage = new Stage("Wild");
        Grow(new(world.Land, stage), new(building.At[0], building.At[1]), WorldFile.KindOf(building));
        var site = new Site
        {
            Signs = [.. new[] { Buildings.Working, Buildings.ForSale, Buildings.TooEarly }.Select(name => root.Transform.Find(name)?.Object)
                .OfType<SceneObject>()],
            Wild = stage.Finish(),
            Ways = new("Ways", null, root),
        };
        site.Wild.Transform.SetParent(root.Transform, keepPlace: false);
        site.Wild.Transform.LocalPosition = -root.Transform.LocalPosition;
        site.Wild.SetActive(false);
        site.Ways.Add<Foundation>().Shapes = new(world.Paths.Where(path => path.Building == building.Id).Select(GroundShape.Of));
        root.Add(site);
    }

    /// <summary>Where walls and mats will be, but not on their rims, which may reach onto a road.</summary>
    static void Grow(Meadow meadow, Vector2 at, BuildingKind kind)
    {
        foreach (var box in kind.Solid)
        {
            meadow.Cover(Area(box.Middle, box.Size), _ => true);
            meadow.Thickets(Area(box.Middle + new Vector2(0.3f), box.Size), 2.8f, _ => true);
        }
        foreach (var mat in kind.Areas.Where(area => area.Size.X is > 1 and < 5))
            meadow.Cover(Area(mat.Middle, mat.Size - new Vector2(0.2f)), _ => true);

        float[] Area(Vector2 middle, Vector2 size) =>
            [at.X + middle.X - size.X / 2, at.X + middle.X + size.X / 2, at.Y + middle.Y - size.Y / 2, at.Y + middle.Y + size.Y / 2];
    }

    protected override void OnLateFrame()
    {
        var isTaken = Array.Exists(Signs, static sign => sign.IsSelfActive);
        if (isTaken == Ways.IsSelfActive)
            return;
        Ways.SetActive(isTaken);
        Wild.SetActive(!isTaken);
    }
}
