using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>
/// All that sets a kind of tree apart: its wood, its leaves and its outline. Forests in config/worlds name it, the tables
/// know it by its index: models in ItemConf, prices in ItemPriceUpgradeConf.
/// </summary>
public sealed class TreeKind
{
    static readonly List<TreeKind> all = [];

    public static readonly TreeKind
        Pine = new(1, nameof(Pine))
        {
            Wood = new(0x7B4630, 0xFFDC9C, 0xE5A65C, 0xF0BA70),
            Leaves = (0x16785F, 0x56C486),
            Trunk = (0.9f, 0.24f),
            Crown = static (model, low, high) => model.Skirts(low, high, 3, 0.62f, 0.8f, 1.2f),
        },
        Birch = new(2, nameof(Birch))
        {
            Wood = new(0xF3EBDD, 0xFFF0D0, 0xE3C08A, 0xF6DCAE),
            Leaves = (0xEE8A2C, 0xFFD24F),
            Trunk = (2, 0.2f),
            Crown = Trees.MarksAndEgg,
            FarCrown = static (model, low, high) => model.Paint(low, high, speckle: 0.08f)
                .Blobs(0.06f, 0.45f, 0, (new(0, 2.35f, 0), 0.86f, 2), (new(0.25f, 1.85f, -0.25f), 0.66f, 1)),
        },
        Oak = new(3, nameof(Oak))
        {
            Wood = new(0x93603C, 0xF7CE8E, 0xD99A52, 0xDD9A54),
            Leaves = (0x2E9E4F, 0x8FDC55),
            Trunk = (1.5f, 0.29f),
            Crown = Trees.Clouds,
            FarCrown = static (model, low, high) => model.Paint(low, high, speckle: 0.08f)
                .Blobs(0.07f, 0.45f, 0, (new(0, 2.4f, 0), 1.02f, 2),
                    (new(0.6f, 1.8f, -0.4f), 0.72f, 1), (new(-0.5f, 1.8f, -0.3f), 0.76f, 1)),
        },
        Maple = new(4, nameof(Maple))
        {
            Wood = new(0x6F5348, 0xF2B48A, 0xC77F57, 0xD68358),
            Leaves = (0x9C2F3C, 0xE0614A),
            Trunk = (1.5f, 0.27f),
            Crown = Trees.Cushions,
            FarCrown = static (model, low, high) => model.Paint(low, high, speckle: 0.08f)
                .Blob(new(0, 1.55f, 0), new Vector3(1.2f, 0.6f, 1.2f), 0.1f, 1, 0, 0.3f)
                .Blob(new(0.1f, 2.2f, 0.1f), new Vector3(0.95f, 0.55f, 0.95f), 0.1f, 1, 1, 0.3f)
                .Blob(new(0, 2.85f, 0), new Vector3(0.66f, 0.5f, 0.66f), 0.1f, 1, 2, 0.3f),
        },
        Redwood = new(5, nameof(Redwood))
        {
            Wood = new(0xA34A2E, 0xE58F66, 0xB9583A, 0xB95C40),
            Leaves = (0x145F5A, 0x4FB58C),
            Trunk = (2.6f, 0.42f),
            Crown = static (model, low, high) => model.Skirts(low, high, 4, 1.55f, 0.72f, 1.12f),
        };

    TreeKind(int index, string name)
    {
        Index = index;
        Name = name;
        all.Add(this);
    }

    public static IReadOnlyList<TreeKind> All => all;

    /// <summary>The kind of wood of its logs and of all that is made from them, as tables and saves know it.</summary>
    public int Index { get; }
    public string Name { get; }
    public required Wood Wood { get; init; }

    /// <summary>From the dark foot to the light crown, where a land has no colours of its own for it.</summary>
    public required (uint Low, uint High) Leaves { get; init; }
    public required (float Height, float Radius) Trunk { get; init; }

    /// <summary>Puts the leaves, dark and light, on the trunk.</summary>
    public required Func<ModelBuilder, uint, uint, ModelBuilder> Crown { get; init; }

    /// <summary>The same outline with fewer triangles, for trees that nobody reaches; none where the crown is simple.</summary>
    public Func<ModelBuilder, uint, uint, ModelBuilder>? FarCrown { get; init; }

    public static TreeKind? Find(string name) => all.FirstOrDefault(kind => kind.Name == name);
}
