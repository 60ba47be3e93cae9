using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>
/// What all factory machines have in common. They run along z: goods come in at -z, vanish at the middle point,
/// and what was made of them appears behind it. A machine's research stage is 1 to 3. Parts move as at a cycle of five seconds.
/// </summary>
static class Workbench
{
    /// <summary>Where goods lie on the belt.</summary>
    public const float Top = 0.86f;

    /// <summary>Distances that let goods and belt travel at one speed: three tenths of a cycle to the middle, seven from there.</summary>
    public const float In = -2.7f, Middle = -1.05f, Out = 0.9f, End = 2.75f;

    /// <summary>Foundation, legs and side rails.</summary>
    public static ModelBuilder Stand(this ModelBuilder model)
    {
        model.Paint(Palette.StoneDark, Palette.Stone).Box(new(0, 0.08f, 0), new(2.3f, 0.16f, 6.4f), 0.06f);
        for (var i = 0; i < 10; i++)
            model.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Black).Box(new(1.15f, 0.09f, -2.88f + i * 0.64f), new(0.1f, 0.17f, 0.64f), 0);
        model.Paint(Palette.SteelDark);
        foreach (var z in (ReadOnlySpan<float>)[-2.75f, -1.6f, 1.6f, 2.75f])
            model.Box(new(0, 0.42f, z), new(1.05f, 0.55f, 0.18f), 0);
        return model.Paint(Tint.Darker(Palette.Yellow, 0.08f), Palette.Yellow)
            .Both(half => half.Box(new(0.6f, 0.78f, 0), new(0.15f, 0.28f, 6.2f), 0.05f));
    }

    /// <summary>An enamelled housing with a tunnel for the goods and a trim that turns to brass.</summary>
    public static ModelBuilder Housing(this ModelBuilder model, uint color,
        int stage, float from, float to, float height, float width = 1.9f)
    {
        var (middle, length) = ((from + to) / 2, to - from);
        model.Paint(Tint.Darker(color, 0.14f), color, 0.2f)
            .Box(new(0, (height + 0.7f) / 2, middle), new(width, height - 0.7f, length), 0.14f);
        model.Paint(Palette.Iron).Box(new(0, 1.16f, middle), new(1.05f, 0.66f, length + 0.06f), 0);
        return model.Trim(stage).Box(new(0, height, middle), new(width + 0.08f, 0.16f, length + 0.08f), 0.05f);
    }

    /// <summary>Plain at first, brass from the second stage on.</summary>
    public static ModelBuilder Trim(this ModelBuilder model, int stage) =>
        stage == 1 ? model.Paint(Palette.White) : model.Paint(Tint.Darker(Palette.Brass, 0.1f), Palette.Brass, 0.7f);

    /// <summary>The top of a housing, golden in the last stage.</summary>
    public static ModelBuilder Lid(this ModelBuilder model, uint color, int stage) =>
        stage < 3 ? model.Paint(color, Tint.Lighter(color, 0.22f), 0.2f)
            : model.Paint(Tint.Darker(Palette.Brass, 0.12f), Tint.Lighter(Palette.Brass, 0.25f), 0.8f);

    /// <summary>Grows with each stage and always ends in red.</summary>
    static ModelBuilder Chimney(this ModelBuilder model, float x, float y, float z, int stage)
    {
        var top = y + 0.75f + 0.2f * stage;
        model.Paint(Palette.SteelDark, Palette.Steel).Tube(new(x, y, z), new(x, top, z), 0.2f, 0.18f, 8);
        model.Paint(Palette.Red).Tube(new(x, top - 0.14f, z), new(x, top + 0.12f, z), 0.26f, -1, 8, 0.05f);
        return stage < 3 ? model : model.Trim(stage).Tube(new(x, y + 0.3f, z), new(x, y + 0.45f, z), 0.25f, -1, 8);
    }

    /// <summary>A signal post on the front; the second stage gets one more.</summary>
    public static ModelBuilder Lamps(this ModelBuilder model, float x, float y, float z, int stage)
    {
        for (var i = 0; i < Math.Min(stage, 2); i++)
        {
            model.Paint(Palette.SteelDark, Palette.Steel).Box(new(x, y, z + i * 0.34f), new(0.14f, 0.62f, 0.28f), 0.04f);
            foreach (var (height, lamp) in new[] { (0.18f, Palette.Red), (0, Palette.Yellow), (-0.18f, Palette.Green) })
                model.Paint(lamp, 0.8f).Box(new(x + 0.08f, y + height, z + i * 0.34f), new(0.08f, 0.13f, 0.15f), 0);
        }
        return model;
    }

    /// <summary>
    /// The machine with its points, standing in the middle of its building's footprint. Its chimney grows with the stage.
    /// </summary>
    public static Structure Line(this ModelBuilder model, int stage, float x, float y, float z) =>
        new Structure(model.Chimney(x, y, z, stage).Build()).Mark("Smoke", x, y + 0.9f + 0.2f * stage, z)
        .Mark("m_TrsIn", 0, Top, In).Mark("m_CutInPlane", 0, Top, Middle).Mark("m_TrsOut", 0, Top, Out)
        .Mark("m_CutOutPlane", 0, Top, 0.2f).Mark("m_TrsEnd", 0, Top, End);

    static readonly Mesh[] slats =
        [.. new[] { Palette.Iron, Palette.SteelDark }.Select(color =>
            new ModelBuilder().Paint(color).Box(Vector3.Zero, new(1.05f, 0.1f, 0.4f), 0).Build(0))];
    static readonly Mesh roller = new ModelBuilder().Paint(Palette.SteelDark)
        .Tube(new(-0.55f, 0, 0), new(0.55f, 0, 0), 0.16f, -1, 8, 0).Build(0);

    /// <summary>A belt of slats that run on and turn round under the rollers at its ends.</summary>
    public static Structure Belt(this Structure line)
    {
        const int Count = 14;
        for (var i = 0; i < Count; i++)
            line.Add("m_RenderLine", slats[i % 2], 0, Top - 0.06f, -3.1f, Motion.Run(new(0, 0, 0.44f * Count), 5.65f, i / (float)Count));
        return line.Add("", roller, 0, Top - 0.13f, -3.1f).Add("", roller, 0, Top - 0.13f, 3.1f);
    }

    static readonly Mesh ribbed = new ModelBuilder().Paint(Palette.SteelDark, Palette.Steel)
        .Tube(new(-0.55f, 0, 0), new(0.55f, 0, 0), 0.17f, -1, 8, 0)
        .Paint(Palette.Yellow).Box(new(0, 0.15f, 0), new(1.04f, 0.09f, 0.1f), 0)
        .Box(new(0, -0.15f, 0), new(1.04f, 0.09f, 0.1f), 0).Build(0);

    /// <summary>Driven rolls with ribs, in place of a belt.</summary>
    public static Structure Rolls(this Structure line, params ReadOnlySpan<float> places)
    {
        foreach (var z in places)
            line.Add("m_TrsRolls", ribbed, 0, Top - 0.19f, z, Motion.Spin(Vector3.UnitX, 125));
        return line;
    }

    /// <summary>What flies out of the machine's mouth while something is between its blades: bark, or sawdust.</summary>
    public static void AddDust(SceneObject machine, string kind) =>
        Effects.Add("m_MachineEffs", kind == "Debarker" ? Effects.Bark : Effects.Crumb,
            Effects.Dusting, machine, new(0, Top + 0.25f, Middle - 0.15f));
}
