using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What is carried and piled, as the item table names it: a model for each kind of wood.</summary>
static class Goods
{
    static readonly Dictionary<string, Func<Wood, Mesh>> wooden = new()
    {
        ["Wood"] = Items.Log, ["PeeledWood"] = Items.PeeledLog, ["WoodSquare"] = Items.Beam,
        ["WoodBoard"] = Items.Boards, ["FineWood"] = Items.FineWood,
    };

    static readonly ConcurrentDictionary<(string Kind, int Wood), Mesh> made = [];

    /// <summary>A kind of goods made of this kind of wood.</summary>
    public static Mesh Of(string kind, int wood = 0) =>
        made.GetOrAdd((kind, wood), static key => wooden.TryGetValue(key.Kind, out var make) ? make(WoodOf(key.Wood)) : key.Kind switch
    {
        "Chair1" => Items.Chair(), "Table1" => Items.Table(), "Cabinet1" =>
            Items.Cabinet(), "Crystal" => Items.Crystal(), "Gem" => Items.Gem(), "Cash" => Items.Cash(),
        _ => throw new ArgumentException(key.Kind),
    });

    /// <summary>0 is for goods of no particular kind.</summary>
    static Wood WoodOf(int index) => TreeKind.All.FirstOrDefault(tree => tree.Index == index)?.Wood ?? Wood.Plain;

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
    [
        .. wooden.Keys.SelectMany(kind => TreeKind.All.Select(tree => tree.Index).Prepend(0)
            .Select(wood => KeyValuePair.Create($"Pre_{kind}{wood}", () => Wooden($"Pre_{kind}{wood}", kind, wood)))),
        .. new[] { "Chair1", "Table1", "Cabinet1", "Crystal", "Gem", "Cash" }
            .Select(kind => KeyValuePair.Create($"Pre_{kind}", () => Plain($"Pre_{kind}", kind))),
    ];

    /// <summary>Goes through machines.</summary>
    static SceneObject Wooden(string name, string kind, int wood)
    {
        var thing = Plain(name, kind, wood);
        thing.Add(new ItemMaterialCtller { mat4ClipIn = new("Cut"), mat4ClipOut = new("Cut") });
        return thing;
    }

    static SceneObject Plain(string name, string kind, int wood = 0)
    {
        var thing = new SceneObject(name);
        thing.Add<MeshRenderer>().Mesh = Of(kind, wood);
        return thing;
    }
}
