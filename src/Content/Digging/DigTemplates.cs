using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>What lies in the earth of the digging game, what comes loose, and what flies. Everything is upright and looks to -z.</summary>
static class DigTemplates
{
    static readonly (string Name, float Size)[] things =
        [("MineSmall", 1.76f), ("MineBig", 2.29f), .. Enumerable.Range(1, 5).Select(stone => ($"StonePiece{stone}", 0.53f)), ("StonePiece_Crystal", 0.53f), ("StonePiece_SuperMine", 0.53f)];

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() => things.Select(thing => new KeyValuePair<string, Func<SceneObject>>(thing.Name, () =>
    {
        var root = new SceneObject(thing.Name);
        var picture = root.Add<PictureRenderer>();
        (picture.Picture, picture.Size, picture.OwnLight) = (Assets.Get<Picture>(thing.Name), new(thing.Size), 1);
        return root;
    }));

    /// <summary>Crumbs that burst out of the wall where the saw bites.</summary>
    [Asset("Hit_stone")]
    static SceneObject Hit()
    {
        var crumbs = new Flight(11, 0.45f, (i, t) => Matrix4x4.CreateScale(Chance.Between(0.7f, 1.6f, i, 2) * Math.Clamp(3 - t / 0.15f, 0, 1)) * Matrix4x4.CreateRotationZ(i + t * 10)
            * Matrix4x4.CreateTranslation(Chance.Between(-5, 5, i) * t, Chance.Between(-1, 5, i, 1) * t - 12 * t * t, -0.1f));
        return Effect("Hit_stone", 0xC98345, new(0.2f, 0.17f, 0.1f), crumbs);
    }

    /// <summary>Air that runs into the mouth of the nozzle, which lies at the origin and looks to +x.</summary>
    [Asset("Dig_Draught")]
    static SceneObject Draught()
    {
        var air = new Flight(1, 0.62f, (i, t) =>
        {
            var share = t / 0.62f;
            return Matrix4x4.CreateScale(MathF.Sin(share * MathF.PI)) * Matrix4x4.CreateTranslation(1.5f + 2.2f * (1 - share), (i % 3 - 1) * (0.25f + 0.75f * (1 - share)), -0.1f);
        }) { Every = 0.09f };
        return Effect("Dig_Draught", Palette.White, new(0.9f, 0.05f, 0.02f), air);
    }

    static SceneObject Effect(string name, uint color, Vector3 size, Flight flight)
    {
        var effect = new SceneObject(name);
        Effects.Add("Particles", new ModelBuilder().Paint(Tint.Darker(color, 0.1f), color).Box(Vector3.Zero, size, 0.02f).Build(0), flight, effect).PlaysWhenEnabled = true;
        return effect;
    }
}
