using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Over all panels: what the player has won springs out of its place and flies to its counter. Places are those of controls.
/// It is decoration only: whoever lets it fly pays.
/// </summary>
public class WorldTopUIPanel : AbstractPanel
{
    static WorldTopUIPanel? m_Panel;

    [Authored] public Image m_ImgCoin = null!, m_ImgGem = null!, m_ImgTickets = null!, m_ImgStarExp = null!;
    [Authored] public GetChestResTip m_BattleCoinTip = null!, m_BattleExpTip = null!, m_BattleGemTip = null!, m_BattleChestTip = null!;

    [Authored] public StarFeast m_StarFeast = null!;

    GameObjectPoolGroup? m_GroupPool;
    int inTheAir;
    Action? landed;

    static WorldTopUIPanel() => Statics.OnReset(() => m_Panel = null);

    /// <summary>Open as long as the game lasts.</summary>
    public static WorldTopUIPanel S => m_Panel!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_Panel = this;
        m_GroupPool = GameObjectPoolMgr.S.CreatePoolGroup(UIPoolStrategy.S);
        foreach (var (name, template) in ((string, SceneComponent)[])
            [("coinFly", m_ImgCoin), ("gemFly", m_ImgGem), ("adTickets", m_ImgTickets),
                ("starExp", m_ImgStarExp), ("battleCoin", m_BattleCoinTip), ("battleExp", m_BattleExpTip),
                ("battleGem", m_BattleGemTip), ("battleChest", m_BattleChestTip)])
            m_GroupPool.AddPool(name, template.Object, -1, 0);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnMapStarLevelUp, (_, args) => m_StarFeast.Await(args.Int(0)));
    }

    public bool isSkyClear => inTheAir == 0;

    /// <summary>For a panel that opens by itself: nothing must fly across it.</summary>
    public void WhenLanded(Action call)
    {
        if (isSkyClear)
            call();
        else
            landed += call;
    }

    void Land(Transform icon)
    {
        m_GroupPool!.Recycle(icon.Object);
        if (--inTheAir > 0)
            return;
        var calls = landed;
        landed = null;
        calls?.Invoke();
    }

    // To the counters of the heads-up display; before it has been shown for the first time, nothing flies.
    public void FlyCoins(Vector3 pos) => Fly(pos, GamingPanel.trsFlyCoin, "coinFly", 20);
    public void FlyGems(Vector3 pos) => Fly(pos, GamingPanel.trsFlyGem, "gemFly", 15);
    public void FlyTickets(Vector3 pos) => Fly(pos, GamingPanel.trsFlyTicket, "adTickets", 15);

    /// <summary>Sends <see cref="EventID.OnFlyExpAnimEnd"/> for each star that lands.</summary>
    public void FlyStarExp(Vector3 pos, int count = 15) =>
        Fly(pos, GamingPanel.trsFlyStarExp, "starExp", count, () => EventSystem.S.Send(EventID.OnFlyExpAnimEnd));

    void Fly(Vector3 pos, Transform? target, string poolName, int count, Action? onAnimFinish = null)
    {
        if (target.Exists())
            FlyItems(pos, target.Position, poolName, count, target.Pulse + onAnimFinish);
    }

    // To the counters of other panels.
    public void FlyCoins(Vector3 pos, Vector3 tarPos) => Fly(pos, tarPos, GamingPanel.trsFlyCoin, "coinFly", 20);
    public void FlyGems(Vector3 pos, Vector3 tarPos) => Fly(pos, tarPos, GamingPanel.trsFlyGem, "gemFly", 15);
    public void FlyTickets(Vector3 pos, Vector3 tarPos) => Fly(pos, tarPos, GamingPanel.trsFlyTicket, "adTickets", 15);
    public void FlyStarExp(Vector3 pos, Vector3 tarPos, int count = 15) => Fly(pos, tarPos, GamingPanel.trsFlyStarExp, "starExp", count);

    void Fly(Vector3 pos, Vector3 tarPos, Transform? counter, string poolName, int count)
    {
        if (counter != null)
            FlyItems(pos, tarPos, poolName, count);
    }

    /// <param name="poolName">"coinFly", "gemFly", "adTickets" or "starExp".</param>
    /// <param name="onAnimFinish">Called for each that lands.</param>
    public void FlyItems(Vector3 srcPos, Vector3 tarPos, string poolName, int count = 15, Action? onAnimFinish = null)
    {
        for (var i = 0; i < count && Take(poolName, srcPos) is { } icon; i++)
        {
            inTheAir++;
            var bend = Chance.Between(0.1f, 0.25f, i);
            icon.MoveTo(srcPos + Scatter(), 0.3f)
                .OnComplete(() => FlyInArc(icon, tarPos, bend).Delayed(RandomHelper.Range(0.1f, 0.2f)).OnComplete(() =>
            {
                Land(icon);
                onAnimFinish?.Invoke();
            }));
        }
    }

    /// <param name="bend">How far beside the straight way, as a share of it.</param>
    static Tween FlyInArc(Transform icon, Vector3 target, float bend) =>
        Tweens.Along(icon, static at => at.Position, static (at, place) => at.Position = place, (start, share) =>
    {
        var way = target - start;
        return start + way * share + new Vector3(-way.Y, way.X, 0) * bend * MathF.Sin(share * MathF.PI);
    }, 0.6f).Eased(Ease.InOutSine);

    /// <summary>Anywhere within a circle.</summary>
    static Vector3 Scatter()
    {
        const float Reach = 0.8f;
        var (sin, cos) = MathF.SinCos(RandomHelper.Range(0, MathF.Tau));
        return new Vector3(sin, cos, 0) * Reach * MathF.Sqrt(RandomHelper.Range(0f, 1));
    }

    Transform? Take(string poolName, Vector3 pos)
    {
        if (m_GroupPool?.Allocate(poolName) is not { } thing)
            return null;
        thing.Transform.SetParent(Transform, keepPlace: false);
        (thing.Transform.Position, thing.Transform.LocalScale) = (pos, Vector3.One);
        return thing.Transform;
    }

    public void ShowBattleChestCoin(Vector3 pos, string value) => Take("battleCoin", pos)?.Object.Get<GetChestResTip>()!.Show(value);
    public void ShowBattleChestExp(Vector3 pos, string value) => Take("battleExp", pos)?.Object.Get<GetChestResTip>()!.Show(value);

    /// <summary>Rises from a button: gems on the left and chests on the right, whatever there is.</summary>
    public void ShowBattlePrize(Button from, int gems, int chests)
    {
        var pos = ChestRewardPanel.MiddleOf(from.RectTransform);
        if (gems > 0)
            Take("battleGem", pos + Aside(-1))?.Object.Get<GetChestResTip>()!.Show($"+{gems}");
        if (chests > 0)
            Take("battleChest", pos + Aside(1))?.Object.Get<GetChestResTip>()!.Show($"+{chests}");
    }

    /// <summary>Where something rises beside a button.</summary>
    internal static Vector3 Aside(int side) => new(side * RandomHelper.Range(0.3f, 0.7f), 0, 0);

    /// <summary>A tip has risen.</summary>
    public void RecylePropReward(SceneObject obj)
    {
        m_GroupPool!.Recycle(obj);
        obj.SetActive(false);
    }
}
