/*
 * Bursts a stone into its child pieces, shrinks them away, and later grows them back. PlayAction
 * frees the pieces and pushes them. Completed has to come after it, since it sets the flag on
 * which PlayAction returns early. Completed and Recover both go through PutTogether, which takes
 * the pieces out of physics and returns them to their places.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A stone of a cluster. Its first five children are the pieces into which it bursts.</summary>
public sealed class InteractionItem_Stone(SceneObject thing, float power, float radius) : InteractionItem_Base(thing, null)
{
    const int Pieces = 5;

    /// <summary>
    /// With three children there are three pieces; with none the list is empty and the loops below
    /// do nothing.
    /// </summary>
    readonly List<InteractionItem_StonePiece> m_StonePieceList =
        [.. Enumerable.Range(0, Math.Min(Pieces, thing.Transform.ChildCount))
            .Select(i => new InteractionItem_StonePiece(thing.Transform.GetChild(i).Object))];

    public float m_Radius { get; } = radius;

    public override void PlayAction()
    {
        if (p_IsCompleted)
            return;
        p_GameObject.SetActive(true);
        // From just below its middle, so that the pieces also fly upwards.
        var blast = p_GameObject.Transform.Position - Vector3.UnitY * 0.1f;
        foreach (var piece in m_StonePieceList)
        {
            // This comes before the push, which does nothing to a piece without a body. A piece
            // level with the middle and 0.3 beside it is pushed along (0.3, 0.1, 0).
            piece.SetRigCol(true);
            piece.AddForceAtPosition(Ways.Unit(piece.GameObject.Transform.Position - blast) * power, blast);
        }
    }

    public override void Completed()
    {
        p_IsCompleted = true;
        // The delay leaves the pieces time to fly. They are put back only once they have shrunk to
        // 0.01, just before the stone is hidden.
        Resize(1, 0.01f, 0.4f, SetSize).Delayed(1).OnComplete(() =>
        {
            PutTogether();
            p_GameObject.SetActive(false);
        });
    }

    public override void Recover()
    {
        p_IsCompleted = false;
        // Its pieces may still be flying.
        PutTogether();
        p_GameObject.SetActive(true);
        Resize(0.01f, 1, 0.5f, SetSize).OnComplete(PlayInit);
    }

    void SetSize(float size)
    {
        foreach (var piece in m_StonePieceList)
            piece.GameObject.Transform.LocalScale = new(size);
    }

    void PutTogether()
    {
        foreach (var piece in m_StonePieceList)
        {
            piece.SetRigCol(false);
            piece.InitPosRot();
        }
    }
}
