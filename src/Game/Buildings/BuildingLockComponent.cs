/*
 * Runs the sale of a locked building from the price tags to the unlock event. The constructor
 * reconciles the prices with the saved debts, and InitComponent builds the frame and the tags
 * unless the building is already bought. The frame's trigger then drives the payment: each step
 * goes through CheckStayUnlock, Pay and Settle, which keep the needs, the saved record and the
 * tags in agreement. Once nothing is owed, DoOnUnlock closes the sale and, after a short delay,
 * saves the unlock and tells the building.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Sells a building: as long as the player stands still in front of it, what it costs flows from him to it, the faster the
/// longer he stays. What is still owed is saved with every step.
/// </summary>
public class BuildingLockComponent : BuildingComponent
{
    /// <summary>The share of what is owed, or owned, that is paid in a step.</summary>
    const float FirstShare = 0.01f, ShareGrowth = 0.004f, LargestShare = 0.5f;
    /// <summary>Something flies over with every so many payments.</summary>
    const int PaymentsOfFlight = 5;
    const float Farewell = 0.3f;

    readonly Transform m_TrsLockRoot;
    readonly Vector2 m_LockSize, m_LockOffset;
    /// <summary>
    /// The building's own list, not a copy: its canBeBought sees the debts shrink here.
    /// </summary>
    readonly List<BuildingLockElem> m_UnlockNeeds;
    readonly BuildingLockInfoRecorder m_Data;
    readonly bool m_AddExp;
    SceneObject? m_ObjItemRoot;
    List<BuildingLockItem> m_Items = [];
    BuildingTrigger? m_Trigger;
    /// <summary>Takes the money. The middle of a piece of land can be far away.</summary>
    Transform? m_Sign;
    /// <summary>
    /// Set as soon as all is paid, before the saved state changes, so that the trigger takes
    /// nothing more during the farewell.
    /// </summary>
    bool m_Unlocked;
    float m_Spd = FirstShare;
    int toFlight;
    /// <summary>
    /// Kept so that Leave can kill the unlock while it is still pending.
    /// </summary>
    Tween? farewell;

    /// <param name="needs">From here on they are what is still owed.</param>
    public BuildingLockComponent(int buildingId, Transform lockRoot, Vector2 size,
        Vector2 offset, List<BuildingLockElem> needs, bool addExp) : base(buildingId)
    {
        m_TrsLockRoot = lockRoot;
        m_LockSize = size;
        m_LockOffset = offset;
        m_UnlockNeeds = needs;
        m_AddExp = addExp;
        m_Data = WorldInfoMgr.data.mapData.GetCurMapBuildingData().AddBuildingLockData(buildingId, needs);
        // With no saved debts the length is null, the comparison is false and the loop does not
        // run.
        for (var i = 0; i < m_Data.needLefts?.Length; i++)
            if (i >= needs.Count)
                Log.e("building {0} no longer costs what was paid for it", buildingId);
            else
            {
                // It may have become cheaper since.
                m_Data.needLefts[i] = Math.Min(m_Data.needLefts[i], needs[i].m_Need);
                // A price of 100 with 80 still owed stays at 80; if the price has dropped to 50,
                // 50 is owed. A price that has risen does not raise the debt.
                needs[i].m_Need = m_Data.needLefts[i];
            }
    }

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        if (m_Data.unlocked != 0)
            return;
        m_Sign = UtilTools.FindDeepChild(m_TrsLockRoot, "Board");
        // The prices must be loaded before the experience tag, which is hung below them to shrink
        // and vanish with them.
        LoadLockFrame();
        LoadNeedItems();
        if (m_AddExp)
            LoadExpItem();
        // Paid for, but the game ended before it opened.
        if (m_UnlockNeeds.TrueForAll(need => need.need <= 0))
            DoOnUnlock();
    }

    void LoadLockFrame()
    {
        if (Load("Pre_LockFrame", m_TrsLockRoot, new(m_LockOffset.X, 0.22f, m_LockOffset.Y),
            new(90, 0, 0), new(m_LockSize, 1)) is not { } frame)
            return;
        // The frame is scaled to the lock size, so the area in which the player pays grows with
        // it.
        m_Trigger = frame.Get<BuildingTrigger>()!;
        (m_Trigger.onEnter, m_Trigger.onStay, m_Trigger.onExit) = (EnterTrigger, StayInTrigger, ExitTrigger);
    }

    void LoadNeedItems()
    {
        m_ObjItemRoot = Load("Pre_UnlockNeedItems", m_TrsLockRoot, new(m_LockOffset.X, 0.26f, m_LockOffset.Y), new(90, -90, 0), new(0.8f));
        if (m_ObjItemRoot == null)
            return;
        // The template may hold more tags than there are prices; those left over are hidden.
        // Inactive ones are fetched too, so that they can be switched on.
        m_Items = m_ObjItemRoot.GetAllBelow<BuildingLockItem>(includeInactive: true);
        for (var i = 0; i < m_Items.Count; i++)
        {
            m_Items[i].Object.SetActive(i < m_UnlockNeeds.Count);
            if (i >= m_UnlockNeeds.Count)
                continue;
            if (m_UnlockNeeds[i].type == ItemTypeEnum.Exp)
                m_Items[i].SetExpAdd();
            else
                m_Items[i].SetItem(m_UnlockNeeds[i].need, m_UnlockNeeds[i].type);
            // Centres the row: two prices stand at -0.8 and 0.8, three at -1.6, 0 and 1.6.
            m_Items[i].Transform.LocalPosition =
                m_Items[i].Transform.LocalPosition with { X = 1.6f * i - 0.8f * (m_UnlockNeeds.Count - 1) };
        }
    }

    void LoadExpItem()
    {
        if (Load("Pre_UnlockAddExpItem", m_TrsLockRoot,
            new(m_LockOffset.X + 2, 0.26f, m_LockOffset.Y), new(90, -90, 0), new(0.8f)) is not { } tag)
            return;
        // It goes together with the prices.
        if (m_ObjItemRoot != null)
            tag.Transform.SetParent(m_ObjItemRoot.Transform);
        tag.Get<BuildingExpItem>()?.SetExpAdd();
    }

    /// <summary>
    /// Null if the template is missing. The callers then do without the part; without the frame
    /// there is no trigger to pay at.
    /// </summary>
    static SceneObject? Load(string name, Transform parent, Vector3 place, Vector3 angles, Vector3 size)
    {
        if (FarmMgr.S.GetNameRes(name) is not { } template)
        {
            Log.e("lock frame missing, load failed");
            return null;
        }
        var part = Templates.Instantiate(template, parent);
        part.Transform.LocalPosition = place;
        part.Transform.LocalAngles = angles;
        part.Transform.LocalScale = size;
        return part;
    }

    void EnterTrigger(Collider other)
    {
        // Every visit starts slowly again, and with toFlight at 1 its first payment already sends
        // something flying.
        if (!m_Unlocked && FarmMgr.S.IsTriggerPlayer(other.Object))
            (m_Spd, toFlight) = (FirstShare, 1);
    }

    void StayInTrigger(Collider other)
    {
        if (!m_Unlocked && FarmMgr.S.IsTriggerIdlePlayer(other.Object))
            CheckStayUnlock();
    }

    void ExitTrigger(Collider other)
    {
        if (m_Unlocked || !FarmMgr.S.IsTriggerPlayer(other.Object))
            return;
        m_Spd = FirstShare;
        WorldNormalUIPanel.S.HideNoToolBar();
    }

    void CheckStayUnlock()
    {
        // Each price ends a step as done, as unpaid because the player had nothing for it, or as
        // partly paid, which counts as neither.
        var (done, unpaid) = (0, 0);
        BuildingLockElem? lack = null;
        for (var i = 0; i < m_UnlockNeeds.Count; i++)
        {
            var need = m_UnlockNeeds[i];
            if (need.need > 0)
            {
                var paid = Pay(need);
                if (paid > 0)
                    Settle(i, paid);
                else
                {
                    unpaid++;
                    // Of several things that are missing, the one with the largest debt is named.
                    if (lack == null || need.need > lack.need)
                        lack = need;
                }
            }
            if (need.need <= 0)
                done++;
        }
        // The bubble shows only if no open price could be paid. With one price done and one
        // unpaid, 1 + 1 == 2 and it appears; if the second was partly paid, the sum is 1 and it is
        // hidden.
        if (done == m_UnlockNeeds.Count)
            DoOnUnlock();
        else if (lack != null && done + unpaid == m_UnlockNeeds.Count)
            WorldNormalUIPanel.S.ShowLackItemBubble(FarmMgr.S.TrsPlayer, lack.type);
        else
            WorldNormalUIPanel.S.HideNoToolBar();
    }

    /// <summary>Money in ever larger amounts, goods one by one. Answers how much it was.</summary>
    long Pay(BuildingLockElem need)
    {
        if (need.type is not (ItemTypeEnum.Coin or ItemTypeEnum.Gem or ItemTypeEnum.Crystal))
            return PackMgr.S.PopPlayerItem(need.type) == null ? 0 : 1;
        // Grows with each payment of money, not with each step, so two money prices speed each
        // other up.
        m_Spd += ShareGrowth;
        // The smaller of purse and debt limits the payment. Rounding up lets small debts come to
        // an end: a first payment on 120 is 120 * 0.014 = 1.68, so 2, and a last coin is paid
        // whole. Above 1000 the cast just drops the fraction.
        var amount = (float)Math.Min(PackMgr.S.GetPlayerPackItemCurrent(need.type), need.need) * MathF.Min(m_Spd, LargestShare);
        return -PackMgr.S.AddPlayerItem(-(long)(amount > 1000 ? amount : MathF.Ceiling(amount)), need.type);
    }

    void Settle(int place, long paid)
    {
        var need = m_UnlockNeeds[place];
        // The debt goes into the saved record at once, so an interrupted payment goes on from here
        // after loading.
        need.need -= paid;
        m_Data.UpdateNeed(place, need.need);
        if (place < m_Items.Count)
            m_Items[place].SetItemNum(need.need);
        // Counts payments for all prices together: after a flight four pass quietly and the fifth
        // flies.
        if (--toFlight > 0)
            return;
        toFlight = PaymentsOfFlight;
        if (place < m_Items.Count)
            m_Items[place].Pulse();
        AudioMgr.S.PlaySound(AudioID.AUDIO_COIN);
        FarmMgr.S.FlyObjToPos((m_Sign ?? m_Owner!.Transform).Position, need.type);
    }

    /// <summary>
    /// Reached from the last payment, or from InitComponent when the saved debts are already zero.
    /// </summary>
    void DoOnUnlock()
    {
        m_Unlocked = true;
        WorldNormalUIPanel.S.HideNoToolBar();
        m_ObjItemRoot?.Transform.ScaleTo(0, Farewell).Eased(Ease.InBack);
        farewell = Tweens.Call(Farewell, () =>
        {
            AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UNLOCK);
            // Must come before the event: the building checks its saved lock when it hears it, and
            // would stay locked otherwise.
            m_Data.UpdateLockState(1);
            Rewards.Keep();
            // Carries ownerId, since the building compares the argument with its entityID and not
            // with its building id.
            EventSystem.S.Send(EventID.OnBuildingUnlock, ownerId);
            m_Trigger?.Object.Destroy();
            m_ObjItemRoot?.Destroy();
        });
    }

    public override void Leave()
    {
        base.Leave();
        farewell?.Kill();
        // After the unlock the trigger is already destroyed, hence the check.
        if (m_Trigger.Exists())
            (m_Trigger.onEnter, m_Trigger.onStay, m_Trigger.onExit) = (null, null, null);
    }
}
