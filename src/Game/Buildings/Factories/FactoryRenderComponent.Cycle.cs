using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public partial class FactoryRenderComponent
{
    /// <summary>From a pile onto the belt, and from the belt onto a pile.</summary>
    const float HopSeconds = 0.5f, HopHeight = 1.5f;
    /// <summary>
    /// The shares of a cycle from the beginning of the belt to the middle of the machine, from there to where the piece would come out
    /// again, and from the middle to the end of the belt.
    /// </summary>
    const float WayIn = 0.3f, WayThrough = 0.3f, WayOut = 0.7f;

    readonly List<Transform> m_TmpObjs = [];

    /// <summary>Goods are cut at the mouths of the machine, and lie along the belt when they leave it.</summary>
    protected virtual bool isCut => true;

    /// <summary>Something lies before the machine, in it or behind it.</summary>
    public bool hasGoods => m_TmpObjs.Count > 0 || data.warehouseIn.GetLastItem() != null || data.warehouseOut.GetLastItem() != null;

    /// <summary>A piece leaves the store and its pile for the machine.</summary>
    void CheckMachineLine(UnstackableItemData item)
    {
        if (!m_MachineCtrller.isRunning)
            m_MachineCtrller.SetMachineState(true);
        data.warehouseIn.RemoveItem(item, -1);
        var piece = m_LstInObjs.Pop()!;
        m_TmpObjs.Add(piece);
        piece.TurnLocallyTo(Quaternion.Identity, HopSeconds);
        piece.JumpTo(m_MachineCtrller.inPos, HopHeight, HopSeconds).OnComplete(() =>
        {
            if (isCut)
                m_MachineCtrller.clippingPlaneIn.SetMaterial(piece.Object.Get<ItemMaterialCtller>()?.SwitchMaterialIn(true));
        });
        piece.MoveTo(m_MachineCtrller.middlePos, GetProdDuration() * WayIn).Delayed(HopSeconds).OnComplete(() => Work(item, piece));
    }

    /// <summary>The piece is between the blades. What is made of it sets off.</summary>
    void Work(UnstackableItemData item, Transform piece)
    {
        var duration = GetProdDuration();
        m_MachineCtrller.SetEffectShow(true);
        piece.MoveTo(m_MachineCtrller.outPos, duration * WayThrough).OnComplete(() =>
        {
            PutAway(piece);
            m_MachineCtrller.SetEffectShow(false);
        });
        for (var i = 0; i < conf.prodItemNum; i++)
            Emerge(item, i, duration * WayOut);
        Tweens.Call(duration * WayOut + HopSeconds, () => Store(item.extraIndex)).For(this);
    }

    void Emerge(UnstackableItemData item, int index, float seconds)
    {
        var product = ItemPile.TakeModel(m_Owner!.Transform, productType, item.extraIndex);
        m_TmpObjs.Add(product);
        var up = new Vector3(0, (TDItemConfTable.GetData(conf.prodItemType)?.offsetPos.Y ?? 0) * index, 0);
        (product.Position, product.LocalRotation) = (m_MachineCtrller.middlePos + up, Quaternion.Identity);
        if (isCut)
            m_MachineCtrller.clippingPlaneOut.SetMaterial(product.Object.Get<ItemMaterialCtller>()?.SwitchMaterialOut(true));
        product.Follow([m_MachineCtrller.outPos + up, m_MachineCtrller.endPos + up], seconds,
            isCurved: false, lookAhead: isCut ? 0.01f : 0, forward: Vector3.UnitX).OnComplete(() =>
        {
            product.TurnLocallyTo(new Vector3(0, -90, 0), HopSeconds);
            product.JumpLocallyTo(m_LstOutObjs.GetNextPlace(productType, index), HopHeight, HopSeconds).OnComplete(() => PutAway(product));
        });
    }

    void PutAway(Transform piece)
    {
        m_TmpObjs.Remove(piece);
        Clones.GiveBack(piece.Object);
    }

    /// <summary>What finds no room is lost.</summary>
    void Store(int extraIndex)
    {
        for (var i = 0; i < conf.prodItemNum; i++)
            data.warehouseOut.AddItem(productType, extraIndex);
        EventSystem.S.Send(EventID.OnFactoryProd, productType);
    }

    /// <summary>What is in the machine is lost.</summary>
    public override void Leave()
    {
        base.Leave();
        Tweens.Kill(this);
        foreach (var piece in m_TmpObjs)
            Clones.GiveBack(piece.Object);
        m_TmpObjs.Clear();
        m_LstInObjs.Clear();
        m_LstOutObjs.Clear();
    }
}
