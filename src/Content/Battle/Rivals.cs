/*
 * Makes the meshes of the player's opponents. Make looks up a dress by number and lets Figures
 * build the body; where the entry names Kilt or Stripes, that method models further clothes in a
 * builder of its own, and they are appended to the body. Their radii lie just outside the shapes
 * in Figures, so a change there must be followed here.
 */
using System;

namespace Quillmar.Content;

/// <summary>
/// The lumberjacks who race against the player: in dungarees, kilt, raincoat, waistcoat and striped jersey. All wear
/// the orange helmet of the trade, none the player's red.
/// </summary>
public static class Rivals
{
    static readonly (Dress Dress, Action<ModelBuilder>? Extra)[] all =
    [
        (Dress.Lumberjack with { Shirt = 0xFFF3DC, Trousers = Palette.Blue, Beard = true, Hair = 0x3B2A22 }, null),
        (Dress.Lumberjack with { Braces = false, Shirt = 0xF4EFE2, Trousers = Palette.Skin,
            Skin = Palette.Skin, Hair = 0xE0702E, Beard = true }, Kilt),
        (Dress.Lumberjack with { Braces = false, Coat = Palette.Teal, Shirt = 0xFFF3DC,
            Trousers = 0x4E6A94, Boots = Palette.Yellow, Skin = Palette.SkinBrown, Hair = 0x2E2018 }, null),
        (Dress.Lumberjack with { Braces = false, Vest = Palette.Purple, Shirt = 0xFFFAF0,
            Trousers = 0x5E4A5E, Skin = Palette.Skin, Hair = 0xF1EEE6, Beard = true, Glasses = true }, null),
        (Dress.Lumberjack with { Braces = false, Shirt = 0xFFFAF0, Trousers = 0x3F5A78, Skin = Palette.SkinTan, Hair = 0xE0A84A }, Stripes),
    ];

    /// <summary>
    /// Must match the number of entries in the table above, from which it is not derived.
    /// </summary>
    public const int Count = 5;

    public static Mesh Make(int number)
    {
        // Numbers start at 1: 5 picks the last entry, while 0 or 6 throws.
        var (dress, extra) = all[number - 1];
        var figure = Figures.Make(dress);
        if (extra == null)
            return figure;
        var clothes = new ModelBuilder();
        extra(clothes);
        var more = clothes.Build(0.5f);
        // The clothes count their vertices from 0, so their indices move past the figure's: after
        // 3000 vertices, 0 becomes 3000. Indices have 16 bits, so both meshes together may hold at
        // most 65536 vertices.
        return new([.. figure.Vertices, .. more.Vertices],
            [.. figure.Indices, .. Array.ConvertAll(more.Indices, index => (ushort)(index + figure.Vertices.Length))]);
    }

    static void Kilt(ModelBuilder model)
    {
        model.On(Bone.Hips).Paint(0x2A7A3A, Palette.Green).Lathe([new(0.37f, 0.3f), new(0.375f, 0.32f), new(0.29f, 0.66f)], 12, 30);
        // The bands lie just proud of the cloth: at height 0.42 the kilt's radius is 0.35, the
        // band's 0.355.
        model.Paint(Palette.Yellow).Lathe([new(0.355f, 0.42f), new(0.345f, 0.455f)], 12)
            .Lathe([new(0.325f, 0.54f), new(0.315f, 0.575f)], 12);
        model.Paint(Palette.Beam).Lathe([new(0.295f, 0.63f), new(0.31f, 0.64f), new(0.305f, 0.71f), new(0.28f, 0.72f)], 12)
            .Paint(Palette.White).Box(new(0, 0.5f, 0.34f), new(0.14f, 0.17f, 0.07f));
    }

    static void Stripes(ModelBuilder model)
    {
        // The same flattening as the chest in Figures, set again because this is a new builder. At
        // height 0.78 the shirt has radius 0.295, the stripe 0.3.
        model.On(Bone.Chest).In(Matrix4x4.CreateScale(1, 1, 0.82f)).Paint(0x2B69B0);
        foreach (var (y, radius) in new[] { (0.68f, 0.289f), (0.78f, 0.3f), (0.88f, 0.288f), (0.98f, 0.262f) })
            model.Lathe([new(radius, y - 0.025f), new(radius - 0.004f, y + 0.025f)], 12);
    }
}
