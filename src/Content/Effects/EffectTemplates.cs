/*
 * Builds the scene objects for short effects and for the marks that lead the player, each under
 * the name in its Asset attribute. The bursts hang particle systems from Effects.Add below a fresh
 * root, while their flights, and the puff and spark meshes, are shared static values. Add lets a
 * system start by itself when its flight repeats, so the single bursts set PlaysWhenEnabled
 * themselves and play as soon as the object is enabled. The two arrows share one builder and
 * differ in type, place and hop, and the guide line draws one painted chevron again and again.
 */
using System;
using Quillmar.Game;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>The effects that the rules play by name, wherever something happens.</summary>
static class EffectTemplates
{
    /// <summary>A line of machines became better.</summary>
    [Asset("Pre_EffUpgrade")]
    static SceneObject Upgrade() => Burst("Pre_EffUpgrade", 2.2f);

    /// <summary>A store or a counter did.</summary>
    [Asset("Pre_EffUpgrade1")]
    static SceneObject SmallUpgrade() => Burst("Pre_EffUpgrade1", 1.6f);

    /// <summary>
    /// The radius becomes the local scale of both systems, so it widens the rings and also enlarges
    /// the particles and the height of the sparks. With 2.2 the sparks circle 2.2 from the middle,
    /// and the dust, which covers 1 - e^-3 or 0.95 of its way in its half second, ends near 2.1.
    /// </summary>
    static SceneObject Burst(string name, float radius)
    {
        var effect = new SceneObject(name);
        Effects.Add("Sparks", Effects.Spark, Effects.Glow, effect, default, radius).PlaysWhenEnabled = true;
        Effects.Add("Dust", Effects.Puff, Effects.Dust, effect, default, radius).PlaysWhenEnabled = true;
        return effect;
    }

    [Asset("Pre_Poof")]
    static SceneObject Poof()
    {
        var effect = new SceneObject("Pre_Poof");
        Effects.Add("Dust", Effects.Puff, Effects.Dust, effect).PlaysWhenEnabled = true;
        return effect;
    }

    /// <summary>A pile of money is collected.</summary>
    [Asset("Pre_EffCoins")]
    static SceneObject Coins()
    {
        var effect = new SceneObject("Pre_EffCoins");
        // Coins cast shadows, since Add turns these off just for the puff and spark meshes.
        Effects.Add("Coins", Items.Coin(), Effects.Coins, effect).PlaysWhenEnabled = true;
        return effect;
    }

    /// <summary>A foot comes down hard.</summary>
    [Asset("Pre_EffStep")]
    static SceneObject Step()
    {
        var effect = new SceneObject("Pre_EffStep");
        // At scale 0.3 the ring of dust ends about 0.29 from the foot, and its puffs shrink with
        // it.
        Effects.Add("Dust", Effects.Puff, Effects.Dust, effect, default, 0.3f).PlaysWhenEnabled = true;
        return effect;
    }

    /// <summary>Yellow double arrows that rise beside a machine as long as it is boosted.</summary>
    [Asset("Pre_EffBoost")]
    static SceneObject Boost()
    {
        var effect = new SceneObject("Pre_EffBoost");
        var model = new ModelBuilder();
        // Each arrow is 0.18 thick at its middle, from 0.12 to 0.3, so the shift of 0.28 leaves a
        // gap of 0.1 between the two.
        foreach (var y in (ReadOnlySpan<float>)[0, 0.28f])
            model.In(ModelBuilder.Turn(59) * Matrix4x4.CreateTranslation(0, y, 0)).Paint(Palette.Orange, Palette.Yellow)
                .Plate([new(-0.3f, -0.12f), new(0, 0.12f), new(0.3f, -0.12f), new(0.3f, 0.06f), new(0, 0.3f), new(-0.3f, 0.06f)],
                    0.12f, 0.03f);
        // The size grows from 0 to 1 in the first quarter of a second and falls back to 0 in the
        // last, so that nothing pops in or out. Scaling comes before moving, or the path would
        // shrink too. Meanwhile the height goes from 0.4 to 3.1, and i % 3 - 1 spreads the three
        // along a diagonal: -1, 0 and 1 times (0.45, 0.75).
        var rise = new Flight(3, 1.8f, (i, t) => Matrix4x4.CreateScale(MathF.Min(1, 4 * MathF.Min(t, 1.8f - t)))
            * Matrix4x4.CreateTranslation(0.45f * (i % 3 - 1), 0.4f + 1.5f * t, 0.75f * (i % 3 - 1))) { Every = 0.6f };
        // Every is above 0 here, so Add already makes it start when enabled.
        Effects.Add("Arrows", model.Build(0), rise, effect);
        return effect;
    }

    /// <summary>Rides above the player and turns towards the goal.</summary>
    [Asset("GuideArrowPrefab")]
    static SceneObject WayArrow() =>
        Arrow("GuideArrowPrefab", FarmArrowType.ManArrow,
            Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 1.9f, 0.9f), new(0, 0, 0.15f));

    /// <summary>Hops over the goal and points down at it.</summary>
    [Asset("GuideArrowPrefab1")]
    static SceneObject GoalArrow() =>
        Arrow("GuideArrowPrefab1", FarmArrowType.TargetArrow, Matrix4x4.CreateRotationX(MathF.PI)
            * Matrix4x4.CreateRotationY(2.1f) * Matrix4x4.CreateTranslation(0, 0.75f, 0), new(0, 0.15f, 0));

    /// <summary>
    /// The outline is drawn upright with its tip at +y; place then turns it. A quarter turn about x
    /// lays the tip towards +z, a half turn points it down.
    /// </summary>
    static SceneObject Arrow(string name, FarmArrowType type, Matrix4x4 place, Vector3 hop)
    {
        var arrow = new SceneObject(name);
        var part = new SceneObject("m_Tran", null, arrow);
        var shape = new SceneObject("m_Render", null, part).Add<MeshRenderer>();
        Vector2[] outline =
            [new(-0.16f, -0.6f), new(0.16f, -0.6f), new(0.16f, 0), new(0.42f, 0), new(0, 0.55f), new(-0.42f, 0), new(-0.16f, 0)];
        // The ink plate is larger but thinner than the coloured one, so it shows as a dark rim
        // around it. It is scaled from the origin: the tail moves from -0.6 to -0.696, while the
        // shoulders at y 0 keep their height.
        shape.Mesh = new ModelBuilder().Paint(Skin.Ink).Plate(Array.ConvertAll(outline, point => point * 1.16f), 0.16f, 0.03f)
            .Paint(Palette.Orange, Palette.Yellow).Plate(outline, 0.26f, 0.06f).Build(0);
        shape.Motion = Motion.Slide(hop, 0.5f);
        (shape.CastsShadow, shape.Transform.LocalPosition) = (false, default);
        shape.Transform.Place(place);
        arrow.AddBound(new FarmGuideArrow { m_Type = type });
        return arrow;
    }

    static readonly Picture chevron = new("Chevron", 55, 70, (canvas, area) =>
    {
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.Stroke,
            StrokeWidth = area.Width * 0.2f, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round };
        var path = new SKPathBuilder();
        // The margin of 0.16 is half the rim's stroke of 0.32, so its round ends just reach the
        // edge of the picture without being cut. Widen both together. Since y grows downwards
        // here, the chevron points up.
        path.MoveTo(area.Left + area.Width * 0.16f, area.MidY + area.Height * 0.16f);
        path.LineTo(area.MidX, area.MidY - area.Height * 0.16f);
        path.LineTo(area.Right - area.Width * 0.16f, area.MidY + area.Height * 0.16f);
        using var line = path.Detach();
        // A rim, for pale ground.
        using var rim = paint.Clone();
        (rim.Color, rim.StrokeWidth) = (Skin.Color(Skin.Ink, 0.55f), area.Width * 0.32f);
        // The rim goes first, or it would cover the white. At a width of 55 its stroke is 17.6
        // against 11, which leaves 3.3 on each side.
        canvas.DrawPath(line, rim);
        canvas.DrawPath(line, paint);
    });

    /// <summary>White chevrons that run along the way.</summary>
    [Asset("Pre_GuideLine")]
    static SceneObject Way()
    {
        var way = new SceneObject("Pre_GuideLine");
        var line = way.Add<LineRenderer>();
        line.Picture = chevron;
        // Length and width keep the 70 to 55 of the picture, so that the chevrons are not
        // stretched.
        line.PictureLength = 0.7f;
        line.Width = 0.55f;
        line.Speed = 1.5f;
        line.IsFlat = true;
        way.Add<PathRequester>();
        way.Add<FarmGuideLine>();
        return way;
    }
}
