using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The goods that are seen on a truck, in the order in which they were loaded.</summary>
public sealed class Cargo
{
    readonly List<SceneObject> pieces = [];

    public int Count => pieces.Count;
    public IEnumerable<Transform> Pieces => pieces.ConvertAll(piece => piece.Transform);

    /// <param name="place">On the truck.</param>
    public void Add(SceneObject thing, Transform truck, Vector3 place)
    {
        var piece = thing.Transform;
        Tweens.Kill(piece);
        piece.SetParent(truck, keepPlace: false);
        (piece.LocalPosition, piece.LocalAngles, piece.LocalScale) = (place, new(0, -90, 0), Vector3.One);
        piece.StopGliding();
        pieces.Add(thing);
    }

    /// <summary>What towers up sinks to half its height, to pass below a roof.</summary>
    public void Duck(float floor, float highest, float seconds)
    {
        if (!pieces.Exists(piece => piece.Transform.LocalPosition.Y > highest))
            return;
        foreach (var piece in Pieces)
        {
            piece.MoveLocalYTo((piece.LocalPosition.Y + floor) / 2, seconds);
            piece.ScaleYTo(0.5f, seconds);
        }
    }

    public void Clear()
    {
        foreach (var piece in pieces)
        {
            Clones.GiveBack(piece);
            if (piece.Exists())
                piece.ResetTrs();
        }
        pieces.Clear();
    }
}
