using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Where one digs: the land above, the floors and their gates. The first floor lies at the origin, each next one 20 lower.</summary>
static class DigPlaces
{
    /// <summary>On both sides of a floor.</summary>
    public const float Wall = 9.4f;

    /// <summary>Crystals lie at the first five, golden veins 4 above the others.</summary>
    static readonly Vector2[] mines = [new(-7, -8), new(-3.5f, -8.5f), new(0, -8), new(3.5f, -8.5f), new(7, -8), new(-5, -3), new(5, -3), new(0, 2)];

    [Asset("DigScene")]
    static SceneObject Surface()
    {
        var scene = new SceneObject("DigScene");
        Show("Dig_Sky", new(0, 17), scene, -3);
        foreach (var (x, size) in new[] { (-13.4f, 4.4f), (-11, 3.4f), (10.4f, 3), (12.4f, 4.2f), (14.6f, 3.2f) })
            Show("Dig_Tree", new(x, 9.95f + size / 2), scene, -2).Size = new(size);
        foreach (var (name, x, y) in new[] { ("Crane", 0, 13.75f), ("Hut", -6.2f, 12.45f), ("AppleTree", 6.4f, 11.95f), ("Sign", 3.4f, 11.1f) })
            Show($"Dig_{name}", new(x, y), scene, -1);
        return scene;
    }

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> Floors() => Enumerable.Range(1, DigEarth.Soils.Length).Select(kind => new KeyValuePair<string, Func<SceneObject>>($"Pre_Floor_{kind}", () =>
    {
        var floor = new SceneObject($"Pre_Floor_{kind}");
        floor.Add<DigFloor>().Kind = kind;
        for (var i = 0; i < 4; i++)
            foreach (var side in new[] { -Wall, Wall })
                Show("Dig_Post", new(side, 7.1f - 5 * i), floor, 1);
        return floor;
    }));

    /// <summary>The halves of the gate slide apart, the lock between them shrinks away.</summary>
    [Asset("Pre_DigLevel")]
    static SceneObject Level() => Rules.Template("Pre_DigLevel", "DigLevel", [], (level, _) =>
    {
        foreach (var place in mines)
            new SceneObject("lstMinePos", null, level).Transform.LocalPosition = new(place, 0);
        Show("Dig_Gate", new(-4.7f, 9), level, 2).Object.Name = "Left gate";
        var right = Show("Dig_Gate", new(4.7f, 9), level, 2);
        (right.Object.Name, right.Transform.LocalScale) = ("Right gate", new(-1, 1, 1));
        Show("Dig_GateLock", new(0, 9), level, 3).Object.Name = "Lock";
    });

    /// <summary>Things of lower order than 0 stand behind the earth.</summary>
    static PictureRenderer Show(string name, Vector2 place, SceneObject parent, int order)
    {
        var picture = new SceneObject(name, null, parent).Add<PictureRenderer>();
        (picture.Picture, picture.Order, picture.OwnLight) = (Assets.Get<Picture>(name), order, 1);
        picture.Transform.LocalPosition = new(place, order < 0 ? 0.5f : -0.1f);
        return picture;
    }
}
