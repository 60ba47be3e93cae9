/*
 * Paints photographs on white cards from small sets that are built for the purpose. Photo draws
 * the card and lets Pixels.Fill ask Take for a bitmap in the canvas's own resolution; Take picks
 * the set and the camera by name. A set starts as a Lawn, and the With methods add things to that
 * same Structure and return it, so calls can be chained or their result ignored. On turns right
 * and away, as the viewer sees them, into a place on the ground.
 */
using System.Linq;
using SkiaSharp;
using static Quillmar.Content.GameView;

namespace Quillmar.Content;

/// <summary>Photographs from the worlds, pinned into windows: they tell at a glance what these are about.</summary>
static class Photos
{
    /// <summary>The picture with that name on white card, a little askew.</summary>
    public static Box Photo(string name, float width, float height, float turn) => new Box(width, height, new Drawing((canvas, area) =>
    {
        Skin.Shadow(canvas, area, 10, 12, 0.3f);
        using var paint = new SKPaint { IsAntialias = true, Color = Skin.Color(Skin.Ink) };
        // The ink rim is 5 larger on every side, and its corner radius is 14 + 5 = 19, so the line
        // keeps its width around the corners.
        canvas.DrawRoundRect(SKRect.Inflate(area, 5, 5), 19, 19, paint);
        paint.Color = Skin.Color(0xFFFEFA);
        canvas.DrawRoundRect(area, 14, 14, paint);
        var inner = SKRect.Inflate(area, -18, -18);
        // Nothing in this drawing lifts the clip again, so shadow, rim and card have to be drawn
        // before it.
        canvas.ClipRoundRect(new SKRoundRect(inner, 8), antialias: true);
        canvas.Fill(inner, (wide, high) => Take(name, wide, high));
    }, 40), name) { Turn = turn };

    /// <summary>
    /// Pixels.Fill disposes of the bitmap it receives, so a new one must be returned here, not one
    /// that is kept elsewhere. A name that is not listed gives the rush hour instead of an error.
    /// </summary>
    static SKBitmap Take(string name, int width, int height) => name switch
    {
        "Photo_GemWorkshop" => Snapshot.Take(GemHouse(), new(0, 2.15f, 0.2f), 9.9f, width, height),
        "Photo_Scooter" => Snapshot.Take(Ride(), On(0, 0) + new Vector3(0, 1.0f, 0), 5.1f, width, height),
        "Photo_Cabin0" => TakeHome(Land.GreenValley, width, height),
        "Photo_Cabin1" => TakeHome(Land.AmberHills, width, height),
        "Photo_Cabin2" => TakeHome(Land.RedwoodCoast, width, height),
        "Photo_Shop" => Snapshot.Take(Market(), On(0.4f, 0) + new Vector3(0, 1.0f, 0), 8.4f, width, height, Land.FurnitureTown.Daylight),
        _ => Snapshot.Take(RushHour(), On(0, 0) + new Vector3(0, 1.05f, 0), 6.6f, width, height),
    };

    static Structure GemHouse()
    {
        var scene = Lawn(Land.GreenValley, 3.4f).With(GemWorkshop.Make(), -0.8f, 0)
            .With(Statue.Make(Dress.Researcher, Clips.Sit.Sample(0, new())), new Vector3(1.0f, 0.04f, -1.5f), 20);
        // Nine gems fill a square of three by three, and the other four start a second layer 0.34
        // higher. Gem 12 has 12 % 9 / 3 = 1 and 12 % 3 = 0, so it lies at (1.1, 0.38, 0.52).
        for (var i = 0; i < 13; i++)
            scene.With(Items.Gem(), new Vector3(0.7f + i % 9 / 3 * 0.4f, 0.04f + i / 9 * 0.34f, 0.52f + i % 3 * 0.4f), i * 40, 1.15f);
        return scene;
    }

    static Structure Ride()
    {
        var scene = Lawn(Land.GreenValley, 1.9f, road: 1.9f);
        foreach (var part in new[] { Scooter.Body(), Scooter.Steering() })
            scene.With(part, On(0.3f, 0), 31);
        var pose = Clips.Sit.Sample(0, new()).Set(Bone.LeftArm, 66, -6)
            .Set(Bone.RightArm, 66, 6).Set(Bone.LeftElbow, 14).Set(Bone.RightElbow, 14)
            .Set(Bone.LeftLeg, 62, -10).Set(Bone.RightLeg, 62, 10).Set(Bone.LeftKnee, -58).Set(Bone.RightKnee, -58);
        // The rider is a statue of his own, so he is raised by 0.34 and set 0.35 behind the
        // scooter's place to sit on it. The turn of 31 is that of the road in Lawn; change them
        // together.
        scene.With(Statue.Make(Dress.Player with { Frame = false }, pose), On(-0.05f, 0) + new Vector3(0, 0.34f, 0), 31);
        foreach (var (right, up, size) in new[] { (-1.05f, 0.2f, 1.0f), (-1.5f, 0.3f, 0.75f), (-1.85f, 0.2f, 0.5f) })
            scene.With(Effects.Puff, On(right, 0) + new Vector3(0, up, 0), 0, size);
        return scene;
    }

    static SKBitmap TakeHome(Land land, int width, int height) =>
        Snapshot.Take(Home(land), On(0.3f, 0) + new Vector3(0, 1.5f, 0), 10.9f, width, height, Daylight.Morning);

    static Structure Home(Land land)
    {
        var scene = Lawn(land, 3.6f).With(Cabin.Make(), -1.1f, 0);
        // Only the shift of the heap's matrices is used, so the logs all lie in the same
        // direction.
        for (var i = 0; i < 15; i++)
            scene.With(Items.Log(TreeKind.Pine.Wood), On(2.9f, -0.9f) + Piles.Heap(i, 5).Translation);
        foreach (var (dress, right, away, time) in new[] { (Dress.Lumberjack, -1.5f, -2.1f, 0f),
            (Dress.Carrier, -0.1f, -2.5f, 0.35f), (Dress.Seller, 1.3f, -2.2f, 0.1f) })
            scene.With(Statue.Make(dress, Clips.Cheer.Sample(time, new())), On(right, away), 110);
        return scene;
    }

    static Structure Market()
    {
        var scene = Lawn(Land.FurnitureTown, 2.8f, road: 5.4f).With(ShopCounter.Make("chair"), -0.4f, 0.1f)
            .With(TownSquare.StreetLamp(), On(-3.2f, 1.2f)).With(TownSquare.FlowerBed(Palette.Red, Palette.Yellow), On(3.4f, 0.9f));
        for (var i = 0; i < 4; i++)
            scene.With(Items.Chair(), new Vector3(-0.6f, 0.26f + i * 0.3f, 1.2f), -90);
        // Four crystals, then three nearer to the viewer, shifted by half a step to show in the
        // gaps. Number 5 stands at right 1.2 + 0.5 + 0.25 = 1.95, away -1.75, with scale 1.5.
        for (var i = 0; i < 7; i++)
            scene.With(Treasures.Crystals(), On(1.2f + i % 4 * 0.5f + i / 4 * 0.25f, i < 4 ? -1.3f : -1.75f), i * 50, 1.2f + i % 3 * 0.15f);
        foreach (var (look, right, away, yaw) in new[] { (Dress.Customer, -0.5f, -1.7f, 150f),
            (Dress.Customer with { HatColor = 0x4A2E22, Shirt = 0xF7B7C8 }, -1.8f, -1.5f, 120f) })
            scene.With(Statue.Make(look, Clips.Cheer.Sample(right < -1 ? 0.3f : 0, new())), On(right, away), yaw);
        return scene.With(Statue.Make(Dress.Shopkeeper, Clips.Idle.Sample(0, new())), new Vector3(-0.3f, 0.1f, -0.7f), 90);
    }

    static Structure RushHour()
    {
        var scene = Lawn(Land.GreenValley, 2.1f, road: 2.2f);
        // The different times keep the runners out of step. Their dust lies at smaller values of
        // right, which is behind them.
        foreach (var (dress, right, time) in new[] { (Dress.Lumberjack, 1.9f, 0f),
            (Dress.Carrier, 0.2f, 0.125f), (Dress.Player, -1.5f, 0.25f) })
        {
            scene.With(Statue.Make(dress, Clips.Run.Sample(time, new())), On(right, 0), 31, 1.15f);
            foreach (var (back, size) in new[] { (0.62f, 0.8f), (0.98f, 0.5f) })
                scene.With(Effects.Puff, On(right - back, 0) + new Vector3(0, 0.16f, 0), 0, size);
        }
        return scene;
    }

    /// <summary>A meadow that fills every picture, with a wood so far behind, and if wanted a road from left to right.</summary>
    static Structure Lawn(Land land, float wood, float road = 0)
    {
        var model = new ModelBuilder().Paint(land.Grass).Box(new(0, -0.1f, 0), new(60, 0.2f, 60), 0).Paint(land.Meadow);
        foreach (var (right, away, size) in new[] { (-2f, -1f, 3.4f), (4f, 1.5f, 2.2f), (2.5f, -4f, 1.6f) })
            model.In(Matrix4x4.CreateTranslation(On(right, away))).Lathe([new(size, 0), new(size, 0.004f), new(0, 0.005f)], 32);
        // Flat layers are told apart by height alone: meadow patches end at 0.005, the road's dark
        // edge at 0.01 and its path at 0.015. The edge is 0.16 wider in all, so 0.08 shows on
        // either side.
        if (road > 0)
            model.In(ModelBuilder.Turn(31)).Paint(Tint.Darker(land.Grass, 0.2f))
                .Box(new(0, 0, 0), new(road + 0.16f, 0.02f, 60), 0).Paint(land.Path).Box(new(0, 0, 0), new(road, 0.03f, 60), 0);
        var scene = new Structure(model.Build(0));
        // Chance.At has to stay below 1 here, or the index would run past the last kind.
        var kinds = land.Leaves.Keys.ToArray();
        for (var i = 0; i < 12; i++)
            scene.With(Trees.Standing(kinds[(int)(Chance.At(i, 4) * kinds.Length)], land),
                On((i - 5.5f) * 1.45f + 0.6f * Chance.At(i, 2), wood + 1.2f * Chance.At(i, 3)), i * 50, 0.9f);
        for (var i = 0; i < 60; i++)
        {
            // With a road, three plants of four stand before it and the fourth behind, none on it.
            // For a width of 2.2 that is -1.5 to -3.5 and 1.4 to 2.4; without a road they spread
            // from 3 to -4.
            var away = road > 0 && i % 4 > 0 ? -road / 2 - 0.4f - 2 * Chance.At(i, 7)
                : road > 0 ? road / 2 + 0.3f + Chance.At(i, 7) : 3 - 7 * Chance.At(i, 7);
            scene.With(i % 6 == 0 ? Nature.Flower(i % 12 == 0 ? Palette.Pink : Palette.White) : Nature.Tuft(land),
                On(14 * Chance.At(i, 6) - 7, away), i * 70);
        }
        return scene;
    }

    /// <summary>
    /// Copies the parts as they stand at time 0, so moving ones are frozen. Signs are kept apart
    /// from the parts and need the same shift, or they would stay behind.
    /// </summary>
    static Structure With(this Structure scene, Structure thing, float x, float z)
    {
        foreach (var part in thing.Parts)
            scene.Add(part.Name, part.Mesh, part.At(0) * Matrix4x4.CreateTranslation(x, 0, z));
        foreach (var sign in thing.Signs)
            scene.Show(sign.Icon, sign.Color, sign.Place.X + x, sign.Place.Y, sign.Place.Z + z, sign.Size);
        return scene;
    }

    /// <summary>
    /// Scaled and turned about its own origin before it is moved; in another order the place itself
    /// would be scaled or turned.
    /// </summary>
    static Structure With(this Structure scene, Mesh thing, Vector3 place, float yaw = 0, float scale = 1) =>
        scene.Add("", thing, Matrix4x4.CreateScale(scale) * ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(place));
}
