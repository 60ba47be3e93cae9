/*
 * Keeps a visible heap in step with a building's stored income and pays that income out when the
 * player collects it. Income enters the data item first; its event comes back to
 * OnUpdateBuildingMoney, which adds the pieces still lacking and refreshes the amount. Load takes
 * the bubble and requests the piece model, and no piece is made until that model is there.
 * Collecting hands the pieces to their own animations before the data is emptied. The subclasses
 * choose item, model, bubble and payout.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// What a building has earned. It lies in a heap beside the building, with the amount over it, until the player walks there;
/// then the heap bursts and flies to him.
/// </summary>
/// <param name="transMoney">The middle of the heap.</param>
/// <param name="transMachineOut">Where money comes out.</param>
/// <param name="templateName">Of the model of one piece.</param>
public abstract class BuildingPileComponent(int buildingId, Transform transMoney,
    Transform transMachineOut, ItemTypeEnum type, string templateName) : BuildingComponent(buildingId)
{
    const float Size = 0.8f, Hop = 0.3f, Gap = 0.1f;
    /// <summary>So often whoever stays there gets what has come meanwhile.</summary>
    const double Pause = 1;

    readonly BuildingMoneyItem m_Data = WorldInfoMgr.data.mapData.GetCurMapBuildingData().AddNewMoneyItem(buildingId);
    readonly List<Transform> m_LstTransMoney = [];
    /// <summary>
    /// Null until the model has loaded; income that comes earlier is only counted in m_Data, and
    /// LoadMoneyObjs catches up on its pieces.
    /// </summary>
    SceneObject? m_MoneyTemplate;
    MoneyBubble? m_MoneyBubble;
    Tween? retry, reward;
    /// <summary>
    /// Set by Leave, so that a model arriving afterwards puts no pieces into a heap that was
    /// already cleared.
    /// </summary>
    bool isGone;
    double takenAt;

    protected abstract MoneyBubble TakeBubble();
    protected abstract void GiveBackBubble(MoneyBubble bubble);
    protected abstract long PayOut(BuildingMoneyItem pile);

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        Listen(EventID.OnUpdateBuildingMoney, OnUpdateBuildingMoney);
    }

    /// <summary>The building works: shows the heap as it was left.</summary>
    public void Load()
    {
        m_MoneyBubble = TakeBubble();
        m_MoneyBubble.followPosition = transMoney.Position;
        UpdateTips();
        LoadMoneyObjs(false);
    }

    /// <summary>
    /// Without a model it tries again after a second. The loop compares with the current count, so
    /// it also covers income earned during the wait.
    /// </summary>
    void LoadMoneyObjs(bool again) => AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(templateName, (template, _) =>
    {
        if (isGone)
            return;
        if (template == null)
        {
            retry = Tweens.Call(1, () => LoadMoneyObjs(true));
            return;
        }
        m_MoneyTemplate = template;
        while (m_LstTransMoney.Count < m_Data.num)
            Add(template);
    }, again);

    /// <summary>Layers of three by three.</summary>
    static Vector3 PlaceOf(int index) => new(index % 9 / 3 * 0.4f - 0.4f, index / 9 * 0.2f + 0.2f, index % 3 * 0.75f - 0.75f);

    Transform Add(SceneObject template)
    {
        var piece = Clones.Take(template, transMoney).Transform;
        // The count before adding is the new piece's index, so the place must be set before the
        // list grows. Index 13 gives (0, 0.4, 0), the middle of the second layer.
        piece.LocalPosition = PlaceOf(m_LstTransMoney.Count);
        piece.LocalAngles = new(0, 90, 0);
        piece.LocalScale = new(Size);
        m_LstTransMoney.Add(piece);
        return piece;
    }

    /// <summary>
    /// Draws nothing itself: the data item raises the event that makes the heap grow.
    /// </summary>
    public void AddMoneyIncom(long money) => m_Data.AddMoney(money);

    void OnUpdateBuildingMoney(int key, params object[] args)
    {
        if (!IsMine(args, 1))
            return;
        // One income raises num by 3, so three pieces leave at 0, 0.1 and 0.2 seconds. Once num
        // has reached 144 only the amount changes.
        for (var i = 0; m_MoneyTemplate != null && m_LstTransMoney.Count < m_Data.num; i++)
            TossOut(Add(m_MoneyTemplate), i * Gap);
        UpdateTips();
    }

    void TossOut(Transform piece, float delay)
    {
        // Must be read before the piece is moved to the machine's mouth, as it is where the jump
        // ends.
        var place = piece.LocalPosition;
        piece.Position = transMachineOut.Position;
        piece.LocalScale = default;
        piece.ScaleTo(Size, Hop).Delayed(delay);
        piece.JumpLocallyTo(place, 1, Hop).Delayed(delay);
    }

    void UpdateTips() => m_MoneyBubble?.UpdateInfo(m_Data.money);

    /// <summary>The player stands in the heap.</summary>
    public void GetMore()
    {
        if (m_Data.money > 0 && Clock.Now - takenAt >= Pause)
            GetMoney();
    }

    /// <summary>The player takes it all.</summary>
    public void GetMoney()
    {
        takenAt = Clock.Now;
        // Bursting pieces leave the list at once and from then on give themselves back. With list
        // and num both at zero, the next income starts again at the bottom layer.
        foreach (var piece in m_LstTransMoney)
            Burst(piece);
        m_LstTransMoney.Clear();
        var amount = PayOut(m_Data);
        if (amount <= 0)
            return;
        // Before, the game is too young for ads.
        if (FarmMgr.S.GetAcitveBuilding(NamedBuildings.FirstBeamSaw) != null)
            AdsPlayMgr.S.PlayInterOrAsk("GetBoatMoney", LongToShortHelper.Long2ShortStr(amount));
        Rewards.Keep();
        UpdateTips();
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PRIZE, replace: true);
        // The player is looked up only when this fires, since he may be gone by then; the money is
        // already paid, so only the display is lost.
        reward = Tweens.Call(0.3f, () =>
        {
            if (FarmMgr.S.TrsPlayer is not { } player)
                return;
            WorldNormalUIPanel.S.ShowPropReward(player.Position, type, amount);
            EffectControl.S.PlayPosEffect(type == ItemTypeEnum.Coin ? "Pre_EffCoins" : "Pre_EffUpgrade1", player.Position + Vector3.UnitY);
        }, TweenClock.Real);
    }

    /// <summary>Leaps up and away from the heap, turning over, and then into the player's pocket.</summary>
    void Burst(Transform piece)
    {
        var top = piece.Position + new Vector3(0, 0.5f, 0);
        var way = top - transMoney.Position;
        // Normalizing a zero vector would give NaN positions; a piece this close to the middle
        // just keeps its tiny offset.
        if (way.LengthSquared() > 1e-10f)
            way = Vector3.Normalize(way);
        // A toss still under way would go on pulling the piece towards its place in the heap.
        Tweens.Kill(piece);
        // Each draw limits the next, so the three angles add up to 360 at most and the last range
        // never falls below 10. With x 200 and y 100, the third is at most 60.
        var x = RandomHelper.Range(0, 300);
        var y = RandomHelper.Range(0, 350 - x);
        piece.TurnFullyTo(new(x, y, RandomHelper.Range(0, 360 - x - y)), 0.4f);
        piece.MoveTo(top + way * RandomHelper.Range(0.7f, 1.5f), Hop).Eased(Ease.OutBack).OnComplete(() => FlyToPlayer(piece));
    }

    static void FlyToPlayer(Transform piece)
    {
        // Nobody is left to fly to, and the list no longer holds the piece, so it has to be given
        // back here.
        if (FarmMgr.S.TrsPlayer is not { } player)
        {
            Clones.GiveBack(piece.Object);
            return;
        }
        var seconds = RandomHelper.Range(0.15f, 0.3f);
        piece.ScaleTo(0.2f, seconds).Delayed(seconds - 0.1f);
        // The goal is worked out anew from the player's position at each step, so the piece still
        // reaches him while he walks.
        Tweens.Along(piece, static at => at.Position, static (at, place) => at.Position = place,
            (start, share) => Vector3.Lerp(start, player.Position + Vector3.UnitY, share), seconds)
            .Eased(Ease.InQuad).OnComplete(() => Clones.GiveBack(piece.Object));
    }

    /// <summary>
    /// Ends whatever could still act on the heap: the pending retry, the delayed reward and the
    /// late model. Only pieces still in the list are given back here, since those already bursting
    /// do it themselves.
    /// </summary>
    public override void Leave()
    {
        base.Leave();
        isGone = true;
        retry?.Kill();
        reward?.Kill();
        foreach (var piece in m_LstTransMoney)
            Clones.GiveBack(piece.Object);
        m_LstTransMoney.Clear();
        // Null if Load never ran. Clearing the field afterwards turns UpdateTips into a no-op.
        if (m_MoneyBubble != null)
            GiveBackBubble(m_MoneyBubble);
        m_MoneyBubble = null;
    }
}

/// <summary>Earnings in crystals.</summary>
public class BuildingCrystalComponent(int buildingId, Transform transMoney, Transform transMachineOut)
    : BuildingPileComponent(buildingId, transMoney, transMachineOut, ItemTypeEnum.Crystal, "Pre_Crystal")
{
    protected override MoneyBubble TakeBubble() => WorldNormalUIPanel.S.GetCrystalBubble();
    protected override void GiveBackBubble(MoneyBubble bubble) => WorldNormalUIPanel.S.RecycleCrystalBubble(bubble);
    /// <summary>
    /// The payout must credit the same item type that the constructor passes to the base, because
    /// the reward display uses that one.
    /// </summary>
    protected override long PayOut(BuildingMoneyItem pile) => pile.GetAllCrystal();
}

/// <summary>Earnings in coins.</summary>
public class BuildingMoneyComponent(int buildingId, Transform transMoney, Transform transMachineOut)
    : BuildingPileComponent(buildingId, transMoney, transMachineOut, ItemTypeEnum.Coin, "Pre_Cash")
{
    protected override MoneyBubble TakeBubble() => WorldNormalUIPanel.S.GetMoneyBubble();
    protected override void GiveBackBubble(MoneyBubble bubble) => WorldNormalUIPanel.S.RecycleMoneyBubble(bubble);
    protected override long PayOut(BuildingMoneyItem pile) => pile.GetAllMoney();
}
