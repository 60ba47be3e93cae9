/*
 * Paints goods for sale as small pictures: two bags, an opened present and a heap around a chest.
 * The public methods give Scene a name and an action that fills a ModelBuilder; Scene runs that
 * action when the picture is painted. The builder is the shared state: a place set by In and a
 * colour set by Paint hold until the next In or Paint, so the order of statements matters. Board
 * puts its top at height 0, where gems and tickets are set down.
 */
using System;
using System.Linq;
using static Quillmar.Content.ModelBuilder;

namespace Quillmar.Content;

static partial class Dioramas
{
    public static Box SmallBag(float size) => Scene(nameof(SmallBag), size, model =>
    {
        Board(model, 1.15f);
        Sack(model, Palette.Blue, 0, -0.1f, 1.15f);
        Gems(model, (0.75f, 0.35f, 1.3f), (0.35f, 0.75f, 1.1f));
        Tickets(model, (-0.6f, 0.55f, 20));
    });

    public static Box BigBag(float size) => Scene(nameof(BigBag), size, model =>
    {
        Board(model, 1.5f);
        Sack(model, Palette.Red, 0, -0.25f, 1.6f);
        Gems(model, (1.1f, 0.15f, 1.5f), (0.75f, 0.65f, 1.3f), (0.2f, 0.95f, 1.2f), (1.1f, 0.62f, 0.9f));
        Tickets(model, (-0.95f, 0.45f, 30), (-0.5f, 0.85f, 5));
    });

    /// <summary>A present that has just been opened.</summary>
    public static Box Gift(float size) => Scene(nameof(Gift), size, model =>
    {
        model.In(Turn(20)).Paint(0xC33A2C, Palette.Red).Box(new(0, 0.5f, 0), new(1.5f, 1, 1.2f), 0.05f, 0.94f);
        model.Paint(0xE08A14, 0xFFD75A, 0.4f).Box(new(0, 0.5f, 0), new(0.3f, 1.02f, 1.24f), 0.03f, 0.94f)
            .Box(new(0, 0.5f, 0), new(1.54f, 1.02f, 0.28f), 0.03f, 0.94f);
        // Dark top that makes the box look open. It reaches 0.98 + 0.04 = 1.02, just over the
        // ribbon's 0.5 + 0.51 = 1.01; a lower one would let the gold strips run across the
        // opening.
        model.Paint(0x7E1F1A).Box(new(0, 0.98f, 0), new(1.3f, 0.08f, 1.0f), 0);
        // The lid leans behind it.
        model.In(Matrix4x4.CreateRotationX(-1.0f) * Matrix4x4.CreateRotationZ(0.25f)
            * Matrix4x4.CreateTranslation(-0.1f, 1.45f, -0.75f) * Turn(20))
            .Paint(0xD8452F, 0xF8705A).Box(Vector3.Zero, new(1.66f, 0.26f, 1.36f), 0.05f);
        model.Paint(0xE08A14, 0xFFD75A, 0.4f).Box(Vector3.Zero, new(0.3f, 0.28f, 1.4f), 0.03f)
            .Box(Vector3.Zero, new(1.7f, 0.28f, 0.28f), 0.03f);
        model.Both(half => half.Blob(new(0.26f, 0.26f, 0), new Vector3(0.27f, 0.15f, 0.13f), detail: 2, softness: 1))
            .Blob(new(0, 0.22f, 0), new Vector3(0.12f, 0.12f, 0.12f), detail: 2, softness: 1);
        model.Paint(0xF5A31A, 0xFFE27A, 0.4f);
        // These are not turned by 20 like the box, so they face the front. The lowest tips of the
        // outer two come down to about 0.95 and 0.91, under the dark top at 1.02, and so seem to
        // rise out of the box.
        foreach (var (x, y, turn, star) in new[] { (-0.42f, 1.3f, 0.4f, 0.36f), (0.36f, 1.22f, -0.35f, 0.32f), (0, 1.55f, 0.05f, 0.42f) })
            model.In(Matrix4x4.CreateRotationZ(turn) * Matrix4x4.CreateTranslation(x, y, 0.05f))
                .Plate(Star(star, star * 0.52f), 0.16f, 0.05f);
    });

    /// <summary>The sale in one heap. Who has the scooter sees a bag in its place.</summary>
    public static Box Sale(float size, bool scooter = true) => Scene($"{nameof(Sale)} {scooter}", size, model =>
    {
        Board(model, 1.75f);
        model.In(0, 0, -0.2f).Paint(0x6436B0, 0x9A62E0).Box(new(0, 0.25f, 0), new(2.1f, 0.5f, 1.3f), 0.06f).Paint(0xE08A14, 0xFFD75A, 0.4f);
        model.Both(half => half.Box(new(0.95f, 0.25f, 0.58f), new(0.26f, 0.54f, 0.2f), 0.03f))
            .Box(new(0, 0.5f, 0), new(2.16f, 0.08f, 1.36f), 0.03f);
        // The band around the chest's upper edge is centred at 0.5 and 0.08 thick, so it ends at
        // 0.54: what stands on the chest starts there.
        if (scooter)
            model.In(0, 0.54f, -0.15f, 68, 1.25f).Add(Scooter.Body()).Add(Scooter.Steering());
        else
            Sack(model, Palette.Red, 0, -0.2f, 1.15f, 0.54f);
        Gems(model, (1.25f, 0.75f, 1.5f), (0.75f, 1.05f, 1.3f), (0.25f, 1.2f, 1.1f), (1.5f, 0.3f, 1));
        Tickets(model, (-0.7f, 1.05f, 12), (-1.2f, 0.7f, 35));
    });

    /// <summary>For wares instead of people.</summary>
    static void Board(ModelBuilder model, float radius) => model.In(Matrix4x4.Identity).Paint(Palette.PlankDark, Palette.Plank)
        .Lathe([new(0, -0.22f), new(radius * 0.96f, -0.2f), new(radius, -0.14f), new(radius, -0.05f), new(radius * 0.96f, 0)], 24)
        .Paint(Palette.PlankLight).Lathe([new(radius * 0.96f, 0), new(0, 0)], 24);

    static void Sack(ModelBuilder model, uint color, float x, float z, float scale, float y = 0)
    {
        model.In(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(x, y, z))
            .Paint(Tint.Darker(color, 0.12f), Tint.Lighter(color, 0.12f));
        model.Lathe([new(0, 0), new(0.46f, 0.02f), new(0.6f, 0.2f), new(0.6f, 0.42f),
            new(0.46f, 0.72f), new(0.2f, 0.92f), new(0.16f, 0.98f)], 14, 80)
            .Lathe([new(0.16f, 0.98f), new(0.34f, 1.2f), new(0.3f, 1.24f), new(0.1f, 1.08f), new(0, 1.08f)], 9, 30);
        model.Paint(0xE08A14, 0xFFD75A, 0.4f).Lathe([new(0.15f, 0.9f), new(0.25f, 0.94f), new(0.25f, 1.0f), new(0.15f, 1.04f)], 12, 80);
        model.Both(half => half.Blob(new(0.17f, 0.97f, 0.24f), new Vector3(0.17f, 0.11f, 0.08f), detail: 2, softness: 1))
            .Blob(new(0, 0.97f, 0.28f), new Vector3(0.08f, 0.08f, 0.06f), detail: 2, softness: 1);
        // In replaces the sack's place and does not add to it, so the same scale and shift are
        // repeated after the star's own tilt and offset. In BigBag the star comes to z 0.56 * 1.6
        // - 0.25 = 0.646.
        model.Paint(0xFFE9A8)
            .In(Matrix4x4.CreateRotationX(-0.08f) * Matrix4x4.CreateTranslation(0, 0.38f, 0.56f)
                * Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(x, y, z))
            .Plate(Star(0.24f, 0.12f), 0.12f, 0.03f);
    }

    /// <summary>
    /// Ten corners, 36 degrees apart from the top on, in turn at radius and at waist. Star(0.24f,
    /// 0.12f) begins with (0, 0.24) and goes on to about (-0.07, 0.10), the same way round as the
    /// ticket's outline.
    /// </summary>
    static Vector2[] Star(float radius, float waist) =>
        [.. Enumerable.Range(0, 10)
            .Select(i => (i % 2 == 0 ? radius : waist) * new Vector2(-MathF.Sin(i * MathF.PI / 5), MathF.Cos(i * MathF.PI / 5)))];

    /// <summary>
    /// The turn is taken from x, so gems at different x face differently; the two at 1.1 in BigBag
    /// are both turned by 55.
    /// </summary>
    static void Gems(ModelBuilder model, params ReadOnlySpan<(float X, float Z, float Scale)> gems)
    {
        foreach (var (x, z, scale) in gems)
            model.In(x, 0, z, x * 50, scale).Add(Items.Gem());
    }

    static void Tickets(ModelBuilder model, params ReadOnlySpan<(float X, float Z, float Yaw)> tickets)
    {
        foreach (var (x, z, yaw) in tickets)
        {
            // Rolled and leant back about its own middle before it is turned and moved. At height
            // 0.24 its lowest corner ends about 0.02 under the board's top, so the ticket does not
            // seem to float.
            model.In(Matrix4x4.CreateRotationZ(0.2f) * Matrix4x4.CreateRotationX(-0.35f)
                * Turn(yaw) * Matrix4x4.CreateTranslation(x, 0.24f, z)).Paint(0xE2561F, 0xFF8A2B)
                .Plate([new(-0.4f, -0.2f), new(0.4f, -0.2f), new(0.4f, -0.07f), new(0.34f, 0), new(0.4f, 0.07f), new(0.4f, 0.2f),
                    new(-0.4f, 0.2f), new(-0.4f, 0.07f), new(-0.34f, 0), new(-0.4f, -0.07f)], 0.05f, 0.01f);
            model.Paint(0xFFDB70).Plate(Star(0.15f, 0.075f), 0.09f, 0.01f);
        }
    }
}
