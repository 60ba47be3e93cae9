using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// Where one digs: the land above, the floors and their gates. The first floor lies at the origin, each next one 20 lower.
/// </summary>
static class DigPlaces
{
    /// <summary>On both sides of a floor.</summary>
    public const float Wall = 9.4f;

    /// <summary>Crystals lie at the first five, golden veins 4 above the others.</summary>
    static readonly Vector2[] mines =
        [new(-7, -8), new(-3.5f, -8.5f), new(0, -8), new(3.5f, -8.5f), new(7, -8), new(-5, -3), new(5, -3), new(0, 2)];

    [Asset("DigScene")]
    static SceneObject Surface()
    {
        var scene = new SceneObject("DigScene");
        // In the widest windows it goes on at both sides, mirrored, so that its hills meet.
        foreach (var (x, side) in new[] { (-43.9f, -1), (0, 1), (43.9f, -1) })
            Show("Dig_Sky", new(x, 17), scene, -3).Transform.LocalScale = new(side, 1, 1);
        foreach (var (x, size) in new[] { (-13.4f, 4.4f), (-11, 3.4f), (10.4f, 3), (12.4f, 4.2f), (14.6f, 3.2f) })
            Show("Dig_Tree", new(x, 9.95f + size / 2), scene, -2).Size = new(size);
        foreach (var (name, x, y) in new[] { ("Crane", 0, 13.75f),
            ("Hut", -6.2f, 12.45f), ("AppleTree", 6.4f, 11.95f), ("Sign", 3.4f, 11.1f) })
            Show($"Dig_{name}", new(x, y), scene, -1);
        AddVisit(scene);
        return scene;
    }

    /// <summary>The player's machine, what watches it, and the places for all that comes and goes.</summary>
    static void AddVisit(SceneObject scene)
    {
        var visit = scene.Add<DigGameMgr>();
        var head = DigMachine.Make(scene);
        var view = new SceneObject("Camera", null, scene);
        view.SetActive(false);
        view.Transform.LocalPosition = new(0, 9, -20);
        var (follower, camera) = (view.Add<DigCamera>(), view.Add<Camera>());
        camera.IsOrthographic = true;
        camera.Far = 30;
        camera.Settings = RenderSettings.Plain;
        follower.m_Camera = camera;
        (visit.virtualCamera, visit.diggerHead) = (follower, head);
        visit.floorRoot = Root("Floors");
        visit.levelRoot = Root("Gates and mines");
        visit.effectRoot = Root("Pieces");
        (visit.follow = new SceneObject("Body", null, scene).Add<DigHeadFollow>()).target = head;

        var rope = new SceneObject("Rope", null, scene).Add<DigRope>();
        (rope.startRoot, rope.endRoot) = (new SceneObject("Wheel", null, scene).Transform, head.Transform);
        rope.startRoot.LocalPosition = new(0, 16.5f, 0);
        rope.rope = Show("Dig_Rope", default, scene, 8);

        Transform Root(string name) => new SceneObject(name, null, scene).Transform;
    }

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> Floors() => Enumerable.Range(1, DigEarth.Soils.Length)
        .Select(kind => new KeyValuePair<string, Func<SceneObject>>($"Pre_Floor_{kind}", () =>
    {
        var floor = new SceneObject($"Pre_Floor_{kind}");
        floor.Add<DigFloor>().Kind = kind;
        for (var i = 0; i < 4; i++)
            foreach (var side in new[] { -Wall, Wall })
                Show("Dig_Post", new(side, 7.1f - 5 * i), floor, 6);
        return floor;
    }));

    /// <summary>The halves of the gate slide apart, the lock between them shrinks away.</summary>
    [Asset("Pre_DigLevel")]
    static SceneObject Level()
    {
        var thing = new SceneObject("Pre_DigLevel");
        var level = thing.Add<DigLevel>();
        level.lstMinePos = [.. mines.Select(place =>
        {
            var mark = new SceneObject("Mine", null, thing).Transform;
            mark.LocalPosition = new(place, 0);
            return mark;
        })];
        (level.m_TrsLeft, level.m_TrsRight, level.m_TrsLock) =
            (Show("Dig_Gate", new(-4.7f, 9), thing, 4).Transform,
                Show("Dig_Gate", new(4.7f, 9), thing, 4).Transform, Show("Dig_GateLock", new(0, 9), thing, 5).Transform);
        level.m_TrsRight.LocalScale = new(-1, 1, 1);
        level.m_TxtShare = new SceneObject("Share", null, level.m_TrsLock.Object).Add<TextRenderer>();
        level.m_TxtShare.Size = 0.62f;
        level.m_TxtShare.OwnLight = 1;
        level.m_TxtShare.Order = 6;
        level.m_TxtShare.Transform.LocalPosition = new(0, -1.35f, -0.1f);
        return thing;
    }

    /// <summary>Things of lower order than 0 stand behind the earth.</summary>
    public static PictureRenderer Show(string name, Vector2 place, SceneObject parent, int order)
    {
        var picture = new SceneObject(name, null, parent).Add<PictureRenderer>();
        (picture.Picture, picture.Order, picture.OwnLight) = (Assets.Get<Picture>(name), order, 1);
        picture.Transform.LocalPosition = new(place, order < 0 ? 0.5f : -0.1f);
        return picture;
    }
}
