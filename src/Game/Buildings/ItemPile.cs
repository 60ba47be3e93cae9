using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Goods that lie at a building: a model for each piece, the last one on top.</summary>
/// <param name="owner">The building.</param>
/// <param name="placeOf">Where a piece lies within the building, by its number in the pile and its kind.</param>
public sealed class ItemPile(Transform owner, Func<int, TDItemConf, Vector3> placeOf)
{
    static readonly TDItemConf unknown = new();

    readonly Stack<SceneObject> m_LstObjs = [];

    public int count => m_LstObjs.Count;

    /// <summary>The model of a piece. Goods without one get an empty thing, so that they keep their place in the pile.</summary>
    public static Transform TakeModel(Transform owner, ItemTypeEnum type, int extraIndex)
    {
        var template = FarmMgr.S.GetItemRes(type, extraIndex);
        var piece = (template != null ? Clones.Take(template, owner) : new SceneObject("Nothing", null, owner.Object)).Transform;
        piece.LocalScale = Vector3.One;
        return piece;
    }

    /// <summary>
    /// How far aside a heap stands, in widths of a heap: the first in the middle, the others behind and before it in turn.
    /// </summary>
    public static int SideOf(int heap) => heap % 2 == 1 ? -(heap + 1) / 2 : heap / 2;

    /// <summary>Where in the building the next piece will lie, or the one that comes after so many others.</summary>
    public Vector3 GetNextPlace(ItemTypeEnum type, int others = 0) =>
        placeOf(m_LstObjs.Count + others, TDItemConfTable.GetData((int)type) ?? unknown);

    Transform Add(UnstackableItemData item)
    {
        var piece = TakeModel(owner, item.propType, item.extraIndex);
        (piece.LocalPosition, piece.LocalAngles) = (GetNextPlace(item.propType), new(0, -90, 0));
        m_LstObjs.Push(piece.Object);
        return piece;
    }

    /// <summary>All that is in a store.</summary>
    public void Load(WarehouseItemData? store)
    {
        foreach (var item in store?.lstUnstackItems ?? [])
            Add(item);
    }

    /// <summary>Adds a piece that is tossed from somebody's back, or else falls onto the pile.</summary>
    public void Drop(UnstackableItemData item, RoleWorkerCtrller? giver)
    {
        const float Toss = 0.3f;
        var piece = Add(item);
        var (place, rotation) = (piece.LocalPosition, piece.LocalRotation);
        if (giver?.backpack?.top is { } top)
        {
            (piece.Position, piece.Rotation) = top;
            piece.TurnLocallyTo(rotation, Toss);
            piece.JumpLocallyTo(place, 1, Toss).OnComplete(() => Settle(piece));
            return;
        }
        piece.LocalPosition = place + new Vector3(0, 0.8f, 0);
        piece.MoveLocallyTo(place, 0.15f).Eased(Ease.InQuad).OnComplete(() => Settle(piece));
    }

    /// <summary>Adds a piece that has just come flying.</summary>
    public void Land(UnstackableItemData item) => Settle(Add(item));

    static void Settle(Transform piece) => piece.PunchScale(new(0.1f, -0.2f, 0.1f), 0.2f);

    /// <summary>The topmost, at rest.</summary>
    public Transform? Pop()
    {
        if (!m_LstObjs.TryPop(out var piece))
            return null;
        Tweens.Kill(piece);
        piece.Transform.LocalScale = Vector3.One;
        return piece.Transform;
    }

    /// <summary>The topmost goes onto the back of whoever asked for it. Below 0 nobody did.</summary>
    public void Hand(int requestId, UnstackableItemData item)
    {
        if (Pop() is not { Object: var piece })
            return;
        if (requestId >= 0)
            EventSystem.S.Send(EventID.OnWarehouseObj2Entity, requestId, piece, item);
        else
            Clones.GiveBack(piece);
    }

    public void Clear()
    {
        while (m_LstObjs.TryPop(out var piece))
            Clones.GiveBack(piece);
    }
}
