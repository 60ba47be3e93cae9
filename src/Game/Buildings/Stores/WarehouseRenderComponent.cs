/*
 * Keeps one model on the building for each item in its store. LoadWarehouseItem builds the pile
 * from the data, and afterwards each event of the store adds or takes one piece. The count of the
 * stack is also the next free slot, so models and items must stay in step. InitComponent has to
 * run before loading because it supplies the owner that carries the pieces, and loading adds to
 * what is there without clearing it.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows what lies in a store: a model for each piece, piled up on the building's own place.</summary>
/// <param name="conf">Its upgrades make the building jump for joy.</param>
public class WarehouseRenderComponent(int buildingId, WarehouseItemData? data, TDSoilConf? conf) : BuildingComponent(buildingId)
{
    const int Columns = 7, Rows = 2;

    readonly Stack<SceneObject> m_LstObjs = [];
    Transform? m_TrsShow;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        m_TrsShow = UtilTools.FindDeepChild(owner.Transform, "FBX_Warehouse");
    }

    public void LoadModel() => LoadWarehouseItem();

    /// <summary>Piles up all that is in store.</summary>
    public void LoadWarehouseItem()
    {
        foreach (var item in data?.lstUnstackItems ?? [])
            Add(item);
    }

    /// <summary>In layers of two rows along x. Goods without a model keep their place in the pile.</summary>
    Transform Add(UnstackableItemData item)
    {
        // The count is read before the push, so it is the slot of the new piece. A kind without a
        // row in the table gets zero spacing.
        var (index, spacing) = (m_LstObjs.Count, TDItemConfTable.GetData((int)item.propType)?.offsetPos ?? default);
        // Slot 17 gives layer 17 / 14 = 1, column 17 / 2 % 7 = 1 and row 1; with 3 taken off to
        // centre the columns, its x is -2 spacings.
        var (layer, column, row) = (index / (Columns * Rows), index / Rows % Columns, index % Rows);
        var piece = (FarmMgr.S.GetItemRes(item.propType, item.extraIndex) is { } template ? Clones.Take(template, m_Owner!.Transform) : new SceneObject("Nothing", null, m_Owner!.Object)).Transform;
        piece.LocalPosition = new(spacing.X * (column - Columns / 2), spacing.Y * layer, 2 * spacing.Z * row);
        (piece.LocalAngles, piece.LocalScale) = (new(0, -90, 0), Vector3.One);
        m_LstObjs.Push(piece.Object);
        return piece;
    }

    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        if (!IsMine(args, 3))
            return;
        // The fourth argument, if there is one, is the request id. A removal takes the top of the
        // stack, whichever item the event names.
        if (args is [_, UnstackableItemData item, true, ..])
            Drop(Add(item));
        else if (m_LstObjs.TryPop(out var piece))
            Hand(piece, args.Length > 3 ? args.Int(3) : -1);
    }

    static void Drop(Transform piece)
    {
        var place = piece.LocalPosition;
        piece.LocalPosition = place + new Vector3(0, 0.8f, 0);
        piece.MoveLocallyTo(place, 0.15f).Eased(Ease.InQuad).OnComplete(() => piece.PunchScale(new(0.1f, -0.2f, 0.1f), 0.2f));
    }

    /// <summary>To whoever asked for it: it goes onto his back.</summary>
    static void Hand(SceneObject piece, int requestId)
    {
        // The piece may still be falling or being squashed. A running tween would go on moving it
        // after it has changed hands, and a squash cut short would leave it misshapen, hence the
        // scale below.
        Tweens.Kill(piece);
        piece.Transform.LocalScale = Vector3.One;
        if (requestId >= 0)
            EventSystem.S.Send(EventID.OnWarehouseObj2Entity, requestId, piece);
        else
            Clones.GiveBack(piece);
    }

    void OnUpgradeInfo(int key, params object[] args)
    {
        // The id is read only once the earlier checks have passed; an upgrade that is none of
        // these three is ignored.
        if (conf == null || m_TrsShow == null || args.Length == 0 || args.Int(0) is var id && id != conf.toolUpId && id != conf.workerCountUpId && id != conf.workerPackUpId)
            return;
        EffectControl.S.PlayPosEffect("Pre_EffUpgrade1", m_TrsShow.Position);
        Tweens.Kill(m_TrsShow, complete: true);
        m_TrsShow.PunchScale(Vector3.UnitY, 0.2f);
    }

    public override void Leave()
    {
        base.Leave();
        while (m_LstObjs.TryPop(out var piece))
            Clones.GiveBack(piece);
    }
}
