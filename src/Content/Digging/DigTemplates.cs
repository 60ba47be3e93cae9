using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What lies in the earth of the digging game, and what comes loose.</summary>
static class DigTemplates
{
    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
    [
        Thing<DigMine>("MineSmall", 1.76f, 2, mine => mine.mineType = MineType.Crystal), Thing<DigMine>("MineBig", 2.29f, 2),
        .. Enumerable.Range(1, 5).Select(stone => Thing<DiggerPiece>($"StonePiece{stone}", 0.53f, 1)),
        // They come out smaller than stones, but are worth more.
        Thing<MinePiece_Crystal>("StonePiece_Crystal", 0.95f, 3), Thing<MinePiece_Super>("StonePiece_SuperMine", 0.85f, 3),
    ];

    static KeyValuePair<string, Func<SceneObject>> Thing<T>(string name, float size, int order, Action<T>? set = null)
        where T : SceneComponent, new() => new(name, () =>
    {
        var root = new SceneObject(name);
        var picture = root.Add<PictureRenderer>();
        picture.Picture = Assets.Get<Picture>(name);
        picture.Size = new(size);
        picture.OwnLight = 1;
        picture.Order = order;
        var rule = root.Add<T>();
        set?.Invoke(rule);
        return root;
    });
}
