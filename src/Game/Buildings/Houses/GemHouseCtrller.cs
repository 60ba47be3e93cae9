/*
 * Keeps a pile of gem models in step with the gem count in the player's bonus data, and runs a
 * progress ring while another gem is being made. ShowFeature reveals the workshop, fills the pile
 * and starts the ring; the start-tick event adds whatever models are missing, and the taken event
 * sends them all off to the player. Each of these ends by restarting the ring from the saved time
 * left. The numbers come from the bonus data, while the list holds only models, so the two must be
 * brought together again after a change.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The gem workshop: shows the gem that is being made and those that wait for the player.</summary>
public class GemHouseCtrller() : FeatureHouseCtrller(FunctionType.DiamondWorkshop)
{
    const float Hop = 0.2f, HopHeight = 1.5f, Spacing = 0.4f, LayerHeight = 0.35f;

    [Authored] public SceneObject m_ObjMan = null!;
    /// <summary>The middle of the pile.</summary>
    [Authored] public Transform m_TrsStorePoint = null!;
    /// <summary>The model of a gem; new ones come from its place.</summary>
    [Authored] public SceneObject m_ObjStore = null!;

    /// <summary>
    /// In the order in which the gems were placed: the count is also the slot number of the next
    /// gem, so removing one from the middle would make later gems overlap.
    /// </summary>
    readonly List<Transform> m_LstObjStores = [];
    ProgressTip? m_ProgressTip;

    protected override string icon => "GamingIcon_GetGem";

    static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_ObjMan.SetActive(false);
        Listen(EventID.OnGemProviderActive, (_, _) => ShowFeature());
        Listen(EventID.OnGemProvideStartTick, OnGemProvideStartTick);
        Listen(EventID.OnGemProvidedTaken, OnGemProvidedTaken);
    }

    protected override bool IsFeatureOpen() => Bonus.hasGemProvider > 0;

    protected override void ShowFeature()
    {
        // A second activation event ends here, so the feature isn't set up twice.
        if (m_ObjMan.IsSelfActive)
            return;
        Bonus.SetGemProviderState();
        Appear(m_ObjMan);
        base.ShowFeature();
        // Gems that were already waiting are put straight into their slots, without a hop.
        while (m_LstObjStores.Count < Bonus.gemProvideCount)
            Add();
        StartRing();
    }

    /// <summary>How far the next gem is. Nothing is shown while none is being made.</summary>
    void StartRing()
    {
        StopRing();
        if (!Bonus.isGemBeingMade)
            return;
        var left = Bonus.gemProvideTimeTick;
        // The share that is done: with a quarter of the duration left it is 0.75. The cast keeps
        // the division from being cut to a whole number. The callback forgets the tip, so that
        // StopRing doesn't later hide one that has already ended.
        m_ProgressTip = WorldNormalUIPanel.S.SetProgressTip(m_ObjMan.Transform, left,
            1 - left / (float)Define.DAILY_GEM_PROVIDE_DURATION, true, () => m_ProgressTip = null);
    }

    void StopRing()
    {
        if (m_ProgressTip != null)
            WorldNormalUIPanel.S.HideProgressTip(m_ProgressTip);
        m_ProgressTip = null;
    }

    /// <summary>A gem is finished.</summary>
    void OnGemProvideStartTick(int key, params object[] args)
    {
        // Gems finished while the workshop is hidden are not lost: ShowFeature fills the pile from
        // the same count.
        if (!m_ObjMan.IsSelfActive)
            return;
        while (m_LstObjStores.Count < Bonus.gemProvideCount)
        {
            // Add has already put the gem in its slot; that place is remembered, then the gem is
            // moved back to the model and hops from there.
            var gem = Add();
            var place = gem.Position;
            gem.Position = m_ObjStore.Transform.Position;
            gem.JumpTo(place, HopHeight, Hop);
        }
        StartRing();
        if (m_IsPlayerIN)
            ShowStock();
    }

    /// <summary>Layers of three by three, from the ground on.</summary>
    Transform Add()
    {
        // With 14 gems lying, the next gets layer 1, column 2 and row 14 % 9 / 3 = 1: one spacing
        // below the middle in X, level with it in Z, at height 0.35.
        var layer = m_LstObjStores.Count / 9;
        var column = m_LstObjStores.Count % 3;
        var row = m_LstObjStores.Count % 9 / 3;
        var gem = Clones.Take(m_ObjStore, m_ObjStore.Transform.Parent).Transform;
        var middle = m_TrsStorePoint.Position;
        gem.Position = new(middle.X - (column - 1) * Spacing, layer * LayerHeight, middle.Z - (row - 1) * Spacing);
        gem.LocalAngles = new(0, RandomHelper.Range(0, 360), 0);
        m_LstObjStores.Add(gem);
        return gem;
    }

    /// <summary>They hop into the player's pocket.</summary>
    void OnGemProvidedTaken(int key, params object[] args)
    {
        // Each callback holds its own gem, so the list can be cleared at once while the hops still
        // run, and new gems start again from slot 0. Without a player they hop close to where they
        // lie.
        foreach (var gem in m_LstObjStores)
            gem.JumpTo((FarmMgr.S.TrsPlayer?.Position ?? gem.Position) + Vector3.One, HopHeight, Hop)
                .Delayed(RandomHelper.Range(0.1f, 0.3f)).OnComplete(() => Clones.GiveBack(gem.Object));
        m_LstObjStores.Clear();
        StartRing();
        if (m_IsPlayerIN)
            ShowStock();
    }

    protected override void ShowEntry()
    {
        base.ShowEntry();
        ShowStock();
    }

    void ShowStock() =>
        WorldNormalUIPanel.S.ShowWarehouseDes(entityID, m_TrsStorePoint.Position,
            ItemTypeEnum.Gem, Bonus.gemProvideCount, Define.DAILY_GEM_PROVIDE_LIMIT);

    protected override void HideEntry()
    {
        base.HideEntry();
        WorldNormalUIPanel.S.HideWarehouseDes(entityID);
    }

    protected override void OnClickEntry() => UIMgr.S.OpenPanel(UIID.GemProvidePanel);

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        StopRing();
        foreach (var gem in m_LstObjStores)
            Clones.GiveBack(gem.Object);
        m_LstObjStores.Clear();
    }
}
