/*
 * Turns the item table into meshes and scene templates. Of builds the mesh for a pair of type and
 * wood on first demand and hands out the same one from then on, so equal pieces share it. All
 * pairs template names with factories that lead through Piece to Of, so listing them builds no
 * mesh.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>The pieces that are carried and piled, as the item table names them.</summary>
static class Goods
{
    static readonly ConcurrentDictionary<(ItemTypeEnum Type, int Wood), Mesh> made = [];

    /// <summary>A piece made of this kind of wood; 0 is for no particular one.</summary>
    public static Mesh Of(ItemTypeEnum type, int wood = 0) => made.GetOrAdd((type, wood), static key =>
    {
        var kind = ItemKind.Of(key.Type);
        // Model wins, whatever the wood. A number that no tree bears falls back to plain wood.
        return kind.Model?.Invoke() ?? kind.ModelOfWood!(TreeKind.All.FirstOrDefault(tree => tree.Index == key.Wood)?.Wood ?? Wood.Plain);
    });

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All()
    {
        // Wooden goods are listed first with 0, then once per tree: Pre_Wood0, then Pre_Wood with
        // each tree's number. Kinds without any model, such as Exp, are passed over.
        foreach (var kind in ItemKind.All)
            if (kind.Model != null)
                yield return new(kind.Template, () => Piece(kind.Template, kind.Type));
            else if (kind.ModelOfWood != null)
                foreach (var wood in TreeKind.All.Select(tree => tree.Index).Prepend(0))
                    yield return new($"{kind.Template}{wood}", () => Wooden($"{kind.Template}{wood}", kind.Type, wood));
    }

    /// <summary>Goes through machines.</summary>
    static SceneObject Wooden(string name, ItemTypeEnum type, int wood)
    {
        var thing = Piece(name, type, wood);
        thing.Add(new ItemMaterialCtller { mat4ClipIn = new("Cut"), mat4ClipOut = new("Cut") });
        return thing;
    }

    static SceneObject Piece(string name, ItemTypeEnum type, int wood = 0)
    {
        var thing = new SceneObject(name);
        thing.Add<MeshRenderer>().Mesh = Of(type, wood);
        return thing;
    }
}
