/*
 * Builds the hometown as one scene, with its layout given as right and away in the picture, which
 * GameView.On turns into places on the ground. Make draws the ground map first, then fills a stage
 * with cottages, scenery, sheep, woods and meadow; the plants are held to their areas by that map
 * and by IsWood. Once the stage is finished the ground is laid into the town, and people and
 * buildings are hung below it as objects of their own. Places and cottages each serve twice, for
 * the models and for the yards or shade on the ground.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// The little town that the hometown's panel shows: the eight buildings around a green, with lanes, cottages, a pond and fields.
/// </summary>
public static class HometownLand
{
    /// <summary>Home lies in the light of the late afternoon, among cherry trees.</summary>
    public static readonly Land Land = Land.GreenValley with
    {
        Leaves = new Dictionary<TreeKind, (uint, uint)> { [TreeKind.Pine] = (0x16785F, 0x56C486),
            [TreeKind.Birch] = (0xE0508F, 0xFFB7D2), [TreeKind.Oak] = (0x2E9E4F, 0x8FDC55) },
        Litter = [0xFFB7D2, 0xFF8FBA],
        Daylight = new() { SunColor = new(1.20f, 0.88f, 0.52f), SkyColor = new(0.48f, 0.54f, 0.70f), HazeColor = new(1.0f, 0.90f, 0.74f) },
    };

    /// <summary>Where the buildings stand, by id.</summary>
    public static readonly Vector3[] Places =
    [
        default, GameView.On(0, -0.6f), GameView.On(-6.6f, 2.6f), GameView.On(-8.6f, -4.2f), GameView.On(6.8f, 2.2f),
        GameView.On(11.9f, 4.8f), GameView.On(-2.6f, -7.4f), GameView.On(6.4f, -5.4f), GameView.On(1.5f, 7.0f),
    ];

    /// <summary>
    /// Make puts a cottage at each entry and Ground paints a shade under it, so a change here moves
    /// both. Right and Away are view coordinates, not world x and z.
    /// </summary>
    static readonly (float Right, float Away, uint Roof)[] cottages =
        [(-12.4f, 4.8f, 0xC9705A), (-15.8f, 2.0f, 0x7F9A5E), (-4.8f, 9.8f, 0x7F9A5E), (5.0f, 9.8f, 0xC9705A),
            (9.6f, 10.6f, 0x6F8FB0), (-10, 9.4f, 0x6F8FB0), (14.2f, -3.4f, 0xC9705A), (17.2f, -0.8f, 0x7F9A5E)];

    /// <summary>Names of the scenery, and where it stands in the view.</summary>
    static readonly (string Name, float Right, float Away, float Yaw)[] furniture =
    [
        ("StreetLamp", -2.9f, -3.5f, 0), ("StreetLamp", 3.3f, 1.0f, 0),
        ("StreetLamp", -11.4f, -3.0f, 0), ("StreetLamp", 10.6f, -1.9f, 0), ("StreetLamp", 3.4f, -9.6f, 0),
        ("Bench", -2.7f, 1.3f, 0), ("Bench", 2.4f, 2.9f, 0), ("PinkBed", 9.6f, 1.0f, 0), ("PinkBed", -4.6f, 5.4f, 0),
        ("Jetty", -10.4f, -8.0f, 120), ("RowingBoat", -12.6f, -9.9f, 80),
        ("Ducks", -15.0f, -6.9f, 0), ("Reeds", -12.9f, -5.3f, 0), ("Lilies", -16.0f, -9.4f, 0),
        ("Picnic", -7.2f, -10.6f, 20), ("Scarecrow", 9.7f, -8.0f, 0), ("Beehives", 17.4f, -5.8f, 0),
        ("Wheelbarrow", 9.0f, -10.4f, 60), ("AppleTree", 16.0f, -8.4f, 0), ("AppleTree", 18.2f, -10.2f, 90),
        ("Birch", -3.4f, 3.0f, 30), ("Birch", 3.8f, 4.6f, 80), ("Oak", 3.7f, -3.7f, 0),
        ("Birch", -4.6f, -3.9f, 50), ("Oak", -11.0f, 1.3f, 0), ("Pine", 15.6f, 4.0f, 0), ("Bush", 0.4f, -11.4f, 0),
        ("Hens", 5.2f, -10.6f, 0), ("WashingLine", -14.2f, 8.2f, 30), ("Butterflies", 9.6f, 1, 0),
        ("Butterflies", -6, -12, 0), ("Signpost", 3.9f, -13.4f, 0), ("Kennel", 12.2f, -3.6f, 0),
        ("AppleTree", -4.4f, -15.4f, 0), ("Birch", 7.4f, -16.6f, 40), ("HayBale", 5, -14.6f, 20),
    ];

    /// <summary>The whole town. Each of the eight buildings is there twice, as a building site and as it will be.</summary>
    [Asset("Hometown")]
    static SceneObject Make()
    {
        var (ground, stage) = (Ground(), new Stage("Hometown"));
        foreach (var (right, away, roof) in cottages)
            stage.Add(Hometown.Cottage(roof), Matrix4x4.CreateTranslation(GameView.On(right, away)));
        Growth.Furnish(stage, Land, furniture);
        // The same spot at which Ground lays the field's yard, so the two pairs of numbers have to
        // change together.
        Growth.Field(stage, 13.4f, -9.6f);
        // Each sheep is turned about its own origin and only then moved; the other order would
        // swing it around the origin of the town.
        foreach (var (right, away, yaw) in new[] { (16.4f, 5.6f, 20f), (17.8f, 7.0f, 250), (18.4f, 4.8f, 130) })
            stage.Add(Sheep.Make(yaw), ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(GameView.On(right, away)));
        Growth.Wood(stage, ground, 56, place => IsWood(place) ? 0 : null);
        Grow(new(Land, stage), ground);
        var town = stage.Finish();
        ground.Lay(town);
        // Wood, Grow and Lay all work with the map, so it can be let go only after them.
        ground.Dispose();
        PutPeople(town);
        PutBuildings(town);
        town.Add<LocalLight>().Light = Land.Daylight;
        return town;
    }

    /// <summary>Bushes keep to the front, which only tall windows show.</summary>
    static void Grow(Meadow meadow, GroundMap ground)
    {
        float[] around = [-30, 30, -30, 30];
        meadow.Cover(around, IsLawn);
        meadow.Verges(around, place => ground.IsVerge(place.X, place.Z));
        // Seen turns the place back into view coordinates. From -2 to 6 on the right no bushes
        // grow in front, because the lane passes there on its way from (2, -16) to (4, -40).
        meadow.Thickets(around, 3.6f, place => IsLawn(place) && GameView.Seen(place) is ( < -2 or > 6, < -13));

        // Takes out the woods too, so that lawn plants do not grow where IsWood puts the trees.
        bool IsLawn(Vector3 place) => ground.IsGrass(place.X, place.Z) && !IsWood(place);
    }

    /// <summary>
    /// Gives every building both its states, the open one switched off at first, and a controller
    /// that knows its id.
    /// </summary>
    static void PutBuildings(SceneObject town)
    {
        // Ids start at 1, so entry 0 of Places is only a filler, and Places needs an entry for
        // each id up to Hometown.Count. Building 1, at On(0, -0.6), comes to stand at x 0.516 and
        // z -0.306.
        for (var id = 1; id <= Hometown.Count; id++)
        {
            var building = new SceneObject($"Building {id}", null, town);
            building.Transform.LocalPosition = Places[id];
            Hometown.Locked(id).ToObject("m_ObjLock").Transform.SetParent(building.Transform, keepPlace: false);
            var open = Hometown.Open(id).ToObject("m_ObjUnlock");
            open.Transform.SetParent(building.Transform, keepPlace: false);
            open.SetActive(false);
            // AddBound matches authored fields with parts of the same name below the building, so
            // both children must already hang there under their names.
            building.AddBound(new HometownBuildingCtrller { m_Index = id });
        }
    }

    /// <summary>
    /// The caller owns the map and has to dispose of it.
    /// </summary>
    static GroundMap Ground()
    {
        var ground = new GroundMap(Land, -78, -68, 136);
        // A round place at the well, and lanes from there to every door
        ground.Path(6.2f, At(-0.6f, -1.2f), At(0.6f, -1.2f))
            .Path(2.2f, At(-40, -1.2f), At(-12, -1.4f), At(-5, -0.8f), At(0, -1.2f), At(6, -1.6f), At(12, 0.4f), At(40, 2.6f));
        ground.Path(1.8f, At(0, -1), At(-0.2f, -5), At(1.8f, -9), At(2, -16), At(4, -40))
            .Path(1.8f, At(0.6f, -1), At(1.4f, 4.6f)).Path(1.6f, At(-7.4f, -1), At(-6, 0.6f))
            .Path(1.6f, At(-8.5f, -1.2f), At(-8.2f, -6.4f))
            .Path(1.6f, At(7, -1.4f), At(6.8f, -7.2f)).Path(1.6f, At(11.4f, 0.2f), At(11.8f, 3.4f));
        // Entry 0 is skipped, as it would leave a yard at the origin where no building stands. The
        // yard's middle lies 0.3 further towards +x than the building, while the shade lies right
        // under it.
        foreach (var place in Places.Skip(1))
            ground.Yard(place.X + 0.3f, place.Z, 4.4f, 4.2f).Shade(place.X, place.Z, 3.6f, 3.6f);
        foreach (var (right, away, _) in cottages)
            ground.Shade(GameView.On(right, away).X, GameView.On(right, away).Z, 2.6f, 2.6f);
        var field = GameView.On(13.4f, -9.6f);
        ground.Yard(field.X, field.Z, 6.4f, 7.6f);
        // The pond's outline, in view coordinates. The boat, ducks and lilies in the furniture
        // table lie inside it and the jetty and reeds at its bank, so they have to move along with
        // it.
        return ground.Water(At(-15.5f, -4.7f), At(-12.4f, -5.6f), At(-10.9f, -8.6f), At(-12.6f, -12), At(-18.5f, -12.5f), At(-20.5f, -7));

        // The Y of the result holds the world's z.
        static Vector2 At(float right, float away) => new(GameView.On(right, away).X, GameView.On(right, away).Z);
    }

    /// <summary>The woods frame the picture. Those in front show only in tall windows.</summary>
    static bool IsWood(Vector3 place)
    {
        var (right, away) = GameView.Seen(place);
        var side = System.MathF.Abs(right);
        // Woods stand behind the town, in the front corners and at the sides. In front, 5 to
        // either side of the middle stays open for the lane. At the sides the limit falls with the
        // distance: at 20 to the right it is 8 - 4 = 4, so away 5 is wood and away 3 is not.
        return away < 46 && side < 34
            && (away > 13 || away < -20 && side > 5 || side > 17.5f && away > 8 - side * 0.2f || side > 21 && System.MathF.Abs(away) > 3);
    }

    static void PutPeople(SceneObject town)
    {
        // Who in the table below is an index into these, so several people share a dress and
        // differ in clip, place and size.
        Dress[] dresses = [People.Customers[0], People.Customers[3], People.Customers[2],
            new(Hat.Cap, 0x9AA86B, 0xFFF3DC, 0x7B5238) { Beard = true, Hair = 0x8A8078 }];
        (int Who, Clip Clip, float Right, float Away, float Yaw, float Size)[] people =
        [
            (0, Clips.Walk, -4.6f, -0.9f, 62, 1), (1, Clips.Idle, 2.1f, -2.2f, -70, 1),
            (2, Clips.Walk, 8.4f, -0.9f, 240, 1), (3, Clips.Walk, 14.6f, 0.9f, 60, 1),
            (2, Clips.Cheer, -1.9f, -2.6f, 40, 0.72f), (0, Clips.Run, 1.4f, -4.2f, 100, 0.72f),
            (1, Clips.Run, 2.7f, -5.2f, 100, 0.72f), (3, Clips.Walk, -13.6f, -1.5f, 60, 1),
            (1, Clips.Walk, 0.6f, 3.0f, 150, 1), (0, Clips.Idle, -6.2f, 0.2f, -40, 1), (2, Clips.Idle, -11.4f, -7.9f, 210, 1),
        ];
        foreach (var (who, clip, right, away, yaw, size) in people)
        {
            var person = People.Passer("Townsman", dresses[who], clip);
            person.Transform.SetParent(town.Transform, keepPlace: false);
            // Scaled and turned about the feet's origin first, then moved. The yaw also sets the
            // lane of those who stroll, since Stroll goes along the direction the person faces at
            // the start.
            person.Transform.Place(Matrix4x4.CreateScale(size) * ModelBuilder.Turn(yaw)
                * Matrix4x4.CreateTranslation(GameView.On(right, away)));
            // Added after placing, because Stroll takes the middle of its lane from the transform
            // when it starts. Those who idle or cheer get none and stay where they are.
            if (clip == Clips.Walk || clip == Clips.Run)
                person.Add(new Stroll { Reach = 1.2f, Speed = clip == Clips.Run ? 2.4f : 1.2f });
        }
    }
}
