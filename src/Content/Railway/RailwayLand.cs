using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>
/// The railway's land: a valley under warm cliffs with four mines, a station and a lake. The middle, as far as the
/// widest stage reaches, stays free, and nothing tall stands between it and the camera.
/// </summary>
public static class RailwayLand
{
    /// <summary>Half the width of what a stage may fill.</summary>
    const float Free = 10.2f;

    public static readonly Land Land = Land.GreenValley with
    {
        Bank = 0xC0824E, Leaves = new Dictionary<TreeKind, (uint, uint)> { [TreeKind.Pine] = (0x16785F, 0x56C486),
            [TreeKind.Redwood] = (0x1C7A55, 0x6CCB78), [TreeKind.Oak] = (0x2E9E4F, 0x8FDC55) },
    };

    /// <summary>The gates of the mines, in the order of their numbers.</summary>
    public static readonly Vector3[] Mines = [new(-12.6f, 0, -8.6f), new(-12.9f, 0, -3.0f), new(-12.6f, 0, 2.8f), new(-12.9f, 0, 8.6f)];

    static readonly Vector3 station = new(0.6f, 0, 14.4f);

    static readonly (float X, float Z, float Width, float Depth, float Height)[] hills =
    [
        (-15.6f, -9, 5.2f, 6.2f, 3.2f), (-16, -3.1f, 5.4f, 6.0f, 3.8f), (-15.6f, 2.9f, 5.2f, 6.0f, 3.3f), (-16, 8.8f, 5.4f, 6.2f, 4.0f),
        (-20.5f, -6, 6, 9, 5.6f), (-21, 3, 6, 10, 6.4f), (-20, 13, 7, 8, 5.6f),
        (-14.5f, 16, 7, 6, 3.4f), (-16, -15.4f, 6, 6, 2.4f), (-7, 18.4f, 7, 6, 4.2f), (9, 20, 8, 6, 3.4f),
    ];

    static readonly (string Name, float Right, float Away, float Yaw)[] furniture =
    [
        ("Campfire", 5.0f, 17.4f, 0), ("Tent", 7.1f, 16.3f, 60), ("Rocks", -17.4f, 3.5f, 0),
        ("Bench", 15.4f, 5.8f, 0), ("StreetLamp", 12.2f, 3.3f, 0),
        ("Ducks", -14.6f, -5.9f, 0), ("Reeds", -13.5f, -3.8f, 0), ("Reeds", -7.4f, -14.6f, 0),
        ("Lilies", -10.5f, -10.2f, 0), ("Jetty", -6.8f, -17.4f, 120), ("RowingBoat", -10.2f, -18.4f, 70),
        ("Bush", 1.8f, -14.8f, 0), ("Bush", 11.3f, -10.5f, 90), ("Bush", -16.6f, 0.9f, 40),
        ("Scarecrow", 8.6f, -17.2f, 0), ("Wheelbarrow", 1.2f, -18.4f, 60),
        ("Picnic", -2.6f, -18.2f, 20), ("HayBale", 9.8f, -18.6f, 30), ("HayBale", 10.6f, -17.2f, 80),
        ("Beehives", 13.4f, -16.6f, 0), ("AppleTree", 15.6f, -14.2f, 0),
        ("AppleTree", 17.0f, -18.4f, 90), ("AppleTree", 14.0f, -20.0f, 200),
        ("Windmill", 24.0f, -8.0f, 0), ("House1", 26.5f, -14.5f, 0), ("House3", 28.5f, -18.0f, 0),
    ];

    public static SceneObject Make()
    {
        var (ground, stage) = (Ground(), new Stage("Pre_RailwayRoot"));
        for (var i = 0; i < hills.Length; i++)
            stage.Add(Cliffs.Make(hills[i].Width, hills[i].Depth, hills[i].Height, i * 7, Land),
                Matrix4x4.CreateTranslation(hills[i].X, 0, hills[i].Z));
        stage.Add(RailwayStation.Make(), Matrix4x4.CreateTranslation(station));
        Growth.Furnish(stage, Land, furniture);
        Growth.Field(stage, 5, -20.5f);

        foreach (var (x, z, yaw) in new[] { (14.6f, -1.4f, 200f), (13.6f, 3.4f, 80), (15.8f, 1.8f, 20), (17.6f, -3.6f, 300) })
            stage.Add(Sheep.Make(yaw), ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(x, 0, z));

        // Inside the first ring. The tank stands on the near side, where it hides no track.
        stage.Add(Lineside.Halt(), Matrix4x4.CreateTranslation(-0.3f, 0, 0.2f));
        stage.Add(Lineside.WaterTower(),
            Matrix4x4.CreateScale(0.85f) * ModelBuilder.Turn(150) * Matrix4x4.CreateTranslation(1.3f, 0, -1.5f));
        stage.Add(Lineside.Signal(), Matrix4x4.CreateTranslation(1.7f, 0, 1.6f));
        stage.Add(Lineside.Dog(), ModelBuilder.Turn(60) * Matrix4x4.CreateTranslation(1.3f, 0, 0.4f));

        Growth.Wood(stage, ground, 46, Height);
        new Meadow(Land, stage).Cover([-24, 24, -24, 24], place => ground.IsGrass(place.X, place.Z) && Ring(place) > Free);
        var land = stage.Finish();
        ground.Lay(land);
        ground.Dispose();
        PutMines(land);
        // It shines only while the player is here: the land stands there all the time.
        var light = land.Add<LocalLight>();
        (light.Light, light.IsEnabled) = (Land.Daylight, false);
        return land;
    }

    /// <summary>Each mine has a look for every stage of its timber, named after the first level that shows it.</summary>
    static void PutMines(SceneObject land)
    {
        for (var i = 0; i < Mines.Length; i++)
        {
            var mine = new SceneObject($"Mine {i + 1}", null, land);
            mine.Transform.LocalPosition = Mines[i];
            mine.Add<Game.RailwayMineLook>().m_Id = i + 1;
            foreach (var level in Game.RailwayMineLook.FromLevels)
            {
                var look = Mine.Make(Mine.Colors[i], level).ToObject($"Level {level}");
                look.SetActive(level == 0);
                look.Transform.SetParent(mine.Transform, keepPlace: false);
            }
        }
    }

    static GroundMap Ground()
    {
        var ground = new GroundMap(Land, -50, -50, 100);
        ground.Path(2.4f, new(-11.4f, -16), new(-11.3f, -6), new(-11.4f, 4), new(-11.2f, 11.4f),
            new(-4, 11.9f), new(3, 11.8f), new(11.6f, 11.6f), new(18, 9), new(30, 8));
        ground.Yard(station.X + 0.6f, station.Z, 4.8f, 6).Shade(station.X - 0.4f, station.Z, 3.4f, 5);
        foreach (var hill in hills)
            ground.Shade(hill.X, hill.Z, hill.Width, hill.Depth);
        var field = GameView.On(5, -20.5f);
        ground.Yard(field.X, field.Z, 6.4f, 7.6f);
        return ground.Water(new(-4, -13.2f), new(3, -12.6f), new(9, -13.4f), new(13, -16), new(10, -22), new(0, -24), new(-8, -20));
    }

    static float Ring(Vector3 place) => MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Z));

    /// <summary>Trees grow on the hills and, on the far side, around the valley.</summary>
    static float? Height(Vector3 place)
    {
        var hill = Array.FindLastIndex(hills, hill => Covers(hill, 0.36f));
        if (hill >= 0)
            return hills[hill].Height + 0.15f;
        var (right, away) = GameView.Seen(place);
        return away is > 4 and < 32 && MathF.Abs(right) < 42 && Ring(place) > Free + 3.4f
            && Vector3.Distance(place, station) > 5.2f && !hills.Any(hill => Covers(hill, 0.62f)) ? 0 : null;

        bool Covers((float X, float Z, float Width, float Depth, float Height) hill, float share) =>
            MathF.Abs(place.X - hill.X) < hill.Width * share && MathF.Abs(place.Z - hill.Z) < hill.Depth * share;
    }
}
