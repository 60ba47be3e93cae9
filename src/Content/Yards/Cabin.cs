/*
 * Builds the player's house as one mesh, from the stone base up to the chimney, and adds a smoke
 * mark and a home sign. Paint colors the shapes that come after it, so the order of the calls
 * matters. The front looks towards positive x, where door, porch and sign are.
 */
using System;

namespace Quillmar.Content;

/// <summary>The player's home: round logs, an orange roof, a porch and a chimney that smokes.</summary>
static class Cabin
{
    [Asset("PlayerHouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone).Box(new(0, 0.14f, 0), new(3.6f, 0.28f, 3.6f), 0.06f);
        // A plain core behind the logs closes the gaps between them. It starts at 0.2, sunk into
        // the base, whose top is at 0.28.
        model.Paint(Palette.PlankDark).Box(new(-0.3f, 1.25f, 0), new(2.7f, 2.1f, 3.1f), 0);
        for (var i = 0; i < 5; i++)
        {
            // Five layers, 0.41 apart, run from 0.48 to 2.12; the top logs end at 2.32, just under
            // the roof at 2.35.
            var y = 0.48f + i * 0.41f;
            model.Paint(Tint.Darker(i % 2 == 0 ? Palette.Plank : Palette.PlankDark, 0.12f), i % 2 == 0 ? Palette.Plank : Palette.PlankDark);
            model.Box(new(1.08f, y, 0), new(0.34f, 0.4f, 3.5f), 0.12f).Box(new(-0.3f, y + 0.04f, -1.56f), new(3.1f, 0.4f, 0.34f), 0.12f);
            model.Box(new(-0.3f, y, 1.56f), new(3.1f, 0.36f, 0.3f), 0);
        }
        model.Gable(1.1f, 2.45f, 0, 3.3f, 1.35f, Palette.Plank).Roof(new(0.05f, 2.35f, 0), 3.4f, 4.3f, 1.5f, Palette.Orange);

        // Porch
        model.Deck(1.5f, 0.3f, 0, 0.7f, 3.4f, 7).Paint(Palette.Beam);
        foreach (var z in (ReadOnlySpan<float>)[-1.6f, 1.6f])
            model.Beam(new(1.66f, 0.3f, z), new(1.66f, 2.45f, z), 0.16f, 0.16f);
        model.Door(1.24f, 0.34f, 0.55f, 0.95f, Palette.Teal)
            .Window(1.26f, 1.4f, -0.75f, 0.85f, 0.75f, Palette.White).FlowerBox(1.42f, 0.95f, -0.75f, 1.05f);
        model.SideWindow(-0.4f, 1.45f, -1.72f, 0.9f, 0.75f, Palette.White);

        // Stone chimney, and the axe in its block
        model.Paint(Palette.StoneDark, Palette.Stone, speckle: 0.12f).Box(new(-0.9f, 2.95f, -0.85f), new(0.62f, 2.1f, 0.62f), 0.08f, 0.9f)
            .Box(new(-0.9f, 3.98f, -0.85f), new(0.74f, 0.18f, 0.74f), 0.05f);
        // In sets the frame for what is added next, so it is put back to identity at the end. The
        // axe is turned before it is moved, which keeps the turn around its own origin.
        model.In(1.55f, 0.36f, -1.35f).Add(Trees.Stump(TreeKind.Oak))
            .In(Matrix4x4.CreateRotationX(2.5f) * Matrix4x4.CreateTranslation(1.55f, 1.15f, -1.1f)).Add(Tools.Axe()).In(Matrix4x4.Identity);
        // The mark shares x and z with the chimney and lies just above its cap, which ends at
        // 4.07.
        return new Structure(model.Build()).Mark("Smoke", -0.9f, 4.1f, -0.85f).Show("home", Palette.Orange, 1.86f, 3.2f, 0, 0.9f);
    }
}
