using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Gives a character a pack, and shows what is in it on the back: as a column, and from ten pieces on as several behind each other.
/// </summary>
/// <param name="upgradeId">Its value is the pack's capacity; it also names the group of packs.</param>
/// <param name="forceClean">What lay in the pack when the game was saved is gone.</param>
public sealed class RoleBackpackComponent(int upgradeId, int packIndex, bool forceClean) : EntityComponent
{
    /// <summary>Seconds from getting a piece until it lies on the back.</summary>
    public const float Flight = 0.5f;
    /// <summary>The last of them, in which it appears there.</summary>
    const float Showing = 0.05f;

    /// <summary>From so many pieces on there are two columns. None is higher than the most layers.</summary>
    const int TwoColumns = 10, MostLayers = 12;
    /// <summary>The share of its way to a new place that a piece goes in a second.</summary>
    const float Haste = 16;

    readonly record struct Piece(SceneObject? Model, Vector3 Size, float Depth);

    /// <summary>Seen from the hips, with which the load goes up and down: 0.5 above the ground, and 1 on the scooter.</summary>
    static readonly Vector3 onFoot = new(0, 0, -0.4f), onScooter = new(0, 0.25f, -0.47f);

    readonly List<Piece> m_LstAllProps = [];
    readonly List<SceneObject> flying = [];
    readonly Sway sway = new();
    SceneObject? m_BackPoint;
    PackItemData? m_PackData;
    Tween? squeeze;

    bool isSettling;

    public bool isEmpty => m_LstAllProps.Count == 0;

    /// <summary>Where the next piece will lie, and the last one that left lay.</summary>
    public (Vector3 Place, Quaternion Rotation)? top =>
        m_BackPoint?.Transform is { } back ? (back.ToWorld(PlaceOf(m_LstAllProps.Count)), back.Rotation) : null;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        var capacity = WorldInfoMgr.data.mapData.GetCurMapUpgradeData().AddUpgradeItem(upgradeId)?.GetCurrentValue() ?? 0;
        m_PackData = WorldInfoMgr.data.packData.AddPackItemData(packIndex, upgradeId, (int)capacity);
        var figure = owner.Object.GetBelow<AnimationMixer>(includeInactive: true)?.Object ?? owner.Object;
        m_BackPoint = new SceneObject("virtualPoint", null, figure.Transform.Find("Hips")?.Object ?? figure);
        var scale = figure.Transform.LocalScale.X;
        m_BackPoint.Transform.LocalScale = new(scale > 0 ? 1 / scale : 1);
        m_BackPoint.Transform.LocalPosition = onFoot;
        m_BackPoint.Transform.LocalAngles = Sway.Rest;

        EventSystem.S.Register(EventID.OnPackItemAdd, OnPackItemAdd);
        EventSystem.S.Register(EventID.OnWarehouseObj2Entity, OnWarehouseObj2Entity);
        EventSystem.S.Register(EventID.OnRoleRide, OnRoleRide);

        InitBackObjects(forceClean);
    }

    /// <summary>What he carried when the game was saved, or when he left this world. It lies on his back already.</summary>
    public void InitBackObjects(bool forceClean)
    {
        if (forceClean)
            m_PackData!.CleanUnstackableData();
        m_PackData!.lstUnstackItems.ForEach(SetObjectToPack);
        foreach (var (model, _, _) in m_LstAllProps)
            Tweens.Kill(model, complete: true);
        Settle(1);
    }

    public override void DoTick(float deltaTime)
    {
        if (m_LstAllProps.Count > 0 && m_Owner is RoleBaseCtrller role && sway.Advance(role.deltaDegree, deltaTime))
            m_BackPoint?.Transform.LocalAngles = sway.Angles;
        if (isSettling)
            Settle(MathF.Min(1, Haste * deltaTime));
    }

    /// <summary>Layer by layer, each from the back outwards.</summary>
    Vector3 PlaceOf(int index)
    {
        var columns = ColumnsFor(Math.Max(index + 1, m_LstAllProps.Count));
        var (height, layer, depth) = (0f, 0f, 0f);
        for (var i = 0; i < index - index % columns; i++)
        {
            layer = MathF.Max(layer, m_LstAllProps[i].Size.Y);
            if (i % columns < columns - 1)
                continue;
            (height, layer) = (height + layer, 0);
        }
        for (var i = index - index % columns; i < index; i++)
            depth += m_LstAllProps[i].Depth;
        return new(0, height, -depth);
    }

    static int ColumnsFor(int count) => count < TwoColumns ? 1 : Math.Max(2, (count + MostLayers - 1) / MostLayers);

    /// <summary>After a change the others move up to their new places.</summary>
    void Settle(float share)
    {
        isSettling = false;
        for (var i = 0; i < m_LstAllProps.Count; i++)
            if (m_LstAllProps[i].Model?.Transform is { } piece)
            {
                var way = PlaceOf(i) with { X = m_LstAllProps[i].Size.Z } - piece.LocalPosition;
                piece.LocalPosition += way * (way.LengthSquared() < 1e-5f ? 1 : share);
                isSettling |= way.LengthSquared() >= 1e-5f;
            }
    }

    /// <summary>Puts the piece on top of the others.</summary>
    public void SetObjectToPack(UnstackableItemData item)
    {
        var (kind, place) = (TDItemConfTable.GetData((int)item.propType), PlaceOf(m_LstAllProps.Count));
        isSettling = true;
        if (m_BackPoint == null || FarmMgr.S.GetItemRes(item.propType, item.extraIndex) is not { } template)
        {
            // It keeps its place in the list, which is that of the pack.
            m_LstAllProps.Add(default);
            return;
        }
        var model = Clones.Take(template, m_BackPoint.Transform);
        (model.Transform.LocalPosition, model.Transform.LocalRotation) = (place, Quaternion.Identity);
        model.Transform.LocalScale = default;
        // It shows when the one that flies here arrives.
        model.Transform.ScaleTo(1, Showing).Delayed(Flight - Showing);
        m_LstAllProps.Add(new(model, kind?.backOffsetPos ?? default, kind?.offsetPos.X ?? 0));
        ShowThrough(model, true);
    }

    /// <summary>The player's load belongs to the shape that is seen of him behind trees and houses.</summary>
    void ShowThrough(SceneObject? model, bool isCarried)
    {
        if (packIndex != Define.PLAYER_ROLE_ID || !model.Exists())
            return;
        foreach (var part in model.GetAllBelow<Renderer>(includeInactive: true))
            part.RenderingLayers = isCarried ? part.RenderingLayers | Renderer.NeverHidden : part.RenderingLayers & ~Renderer.NeverHidden;
    }

    void PutAway(SceneObject? model)
    {
        ShowThrough(model, false);
        Clones.GiveBack(model);
    }

    void Remove(int index)
    {
        PutAway(m_LstAllProps[index].Model);
        m_LstAllProps.RemoveAt(index);
        isSettling = true;
    }

    void OnPackItemAdd(int key, params object[] args)
    {
        if (args.Length < 2 || args.Int(0) != packIndex || m_PackData == null)
            return;
        if (args.Int(1) > 0 && m_PackData.lstUnstackItems is [.., var item])
        {
            SetObjectToPack(item);
            if (packIndex == Define.PLAYER_ROLE_ID && m_PackData.IsPackFull())
                PromotionMgr.S.AddPlayerBagPromoCount();
        }
        else if (args.Int(1) < 0 && args.Length > 2 && (uint)args.Int(2) < m_LstAllProps.Count)
        {
            Remove(args.Int(2));
            Knock();
        }
    }

    /// <summary>A piece comes flying out of a store.</summary>
    void OnWarehouseObj2Entity(int key, params object[] args)
    {
        if (args.Length >= 2 && args.Int(0) == ownerId && args[1] is SceneObject model)
            Catch(model);
    }

    /// <summary>The model of the piece that is about to come into the pack flies onto the column, also if its bearer walks on.</summary>
    /// <param name="delay">So long it lies where it is; it arrives in time all the same.</param>
    public void Catch(SceneObject model, float delay = 0)
    {
        const float Arc = 1.5f;
        if (m_BackPoint?.Transform is not { } back)
            return;
        var place = PlaceOf(m_LstAllProps.Count);
        flying.Add(model);
        Tweens.Along(model.Transform, static piece => (piece.Position, piece.Rotation),
            static (piece, pose) => (piece.Position, piece.Rotation) = pose, (start, share) =>
            (Vector3.Lerp(start.Position, back.ToWorld(place), share) + new Vector3(0, 4 * Arc * share * (1 - share), 0),
                Quaternion.Slerp(start.Rotation, back.Rotation, share)), Flight - delay)
            .Delayed(delay).OnComplete(() =>
            {
                flying.Remove(model);
                Clones.GiveBack(model);
                Knock();
                Squeeze(back);
            });
    }

    /// <summary>Whatever is still in the air does not arrive.</summary>
    public void CleanSequence()
    {
        flying.ForEach(static model => Clones.GiveBack(model));
        flying.Clear();
    }

    /// <summary>The column gives way under what lands on it. In a quick run, one piece after the other finds it still moving.</summary>
    void Squeeze(Transform column)
    {
        if (squeeze is not { IsActive: true })
            squeeze = column.PunchScale(new Vector3(0.06f, -0.12f, 0.06f) * column.LocalScale, 0.2f);
    }

    /// <summary>Only the player's own load is heard, and of a quick run not every piece.</summary>
    void Knock()
    {
        if (packIndex == Define.PLAYER_ROLE_ID)
            AudioMgr.S.PlaySoundWithFrequencyControl(AudioID.AUDIO_STACK, 0.06);
    }

    void OnRoleRide(int key, params object[] args)
    {
        if (args.Length >= 2 && args.Int(0) == ownerId)
            m_BackPoint?.Transform.LocalPosition = args.Get<bool>(1) ? onScooter : onFoot;
    }

    public override void DoClean()
    {
        base.DoClean();
        EventSystem.S.UnRegister(EventID.OnPackItemAdd, OnPackItemAdd);
        EventSystem.S.UnRegister(EventID.OnWarehouseObj2Entity, OnWarehouseObj2Entity);
        EventSystem.S.UnRegister(EventID.OnRoleRide, OnRoleRide);
        CleanSequence();
        foreach (var piece in m_LstAllProps)
            PutAway(piece.Model);
        m_LstAllProps.Clear();
        (m_BackPoint, m_PackData) = (null, null);
    }
}
