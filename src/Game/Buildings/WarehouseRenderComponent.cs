/*
 * Turns store events into changes of an ItemPile, which gets its positions from PlaceOf, so a
 * subclass can shape the pile by overriding that alone. InitComponent makes the pile and must come
 * before loading or clearing.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows what lies in a store, piled up on the building's own place.</summary>
/// <param name="upgradeIds">They make the building jump for joy.</param>
public class WarehouseRenderComponent(int buildingId, WarehouseItemData? data, params int[] upgradeIds) : BuildingComponent(buildingId)
{
    /// <summary>
    /// A layer holds 14 pieces: index 15 lies in layer 1, column 0, row 1, so 3 spacings left of
    /// the middle.
    /// </summary>
    const int Columns = 7, Rows = 2;

    ItemPile m_LstObjs = null!;
    Transform? m_TrsShow;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        // Made before listening starts, so that a handler finds a pile.
        m_LstObjs = new(owner.Transform, PlaceOf);
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        m_TrsShow = UtilTools.FindDeepChild(owner.Transform, "FBX_Warehouse");
    }

    /// <summary>In layers of two rows along x.</summary>
    protected virtual Vector3 PlaceOf(int index, TDItemConf item) =>
        new(item.offsetPos.X * (index / Rows % Columns - Columns / 2),
            item.offsetPos.Y * (index / (Columns * Rows)), 2 * item.offsetPos.Z * (index % Rows));

    public void LoadModel() => LoadWarehouseItem();

    /// <summary>Piles up all that is in store.</summary>
    public void LoadWarehouseItem() => m_LstObjs.Load(data);

    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        // A change of capacity sends only the building's id and so does not match the pattern.
        if (!IsMine(args, 3) || args is not [_, UnstackableItemData item, bool isAdded, ..])
            return;
        if (isAdded)
            m_LstObjs.Drop(item, Giver);
        else
            m_LstObjs.Hand(args.Length > 3 ? args.Int(3) : -1, item);
    }

    void OnUpgradeInfo(int key, params object[] args)
    {
        if (m_TrsShow == null || args.Length == 0 || !upgradeIds.Contains(args.Int(0)))
            return;
        EffectControl.S.PlayPosEffect("Pre_EffUpgrade1", m_TrsShow.Position);
        // Completing the last jump first lets the new one start from the scale at rest, so quick
        // upgrades do not add up.
        Tweens.Kill(m_TrsShow, complete: true);
        m_TrsShow.PunchScale(Vector3.UnitY, 0.2f);
    }

    public override void Leave()
    {
        base.Leave();
        m_LstObjs.Clear();
    }
}
