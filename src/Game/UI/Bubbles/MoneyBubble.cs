using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// The amount over a heap of money or crystals. Where nothing lies, there is none. The player shines through if he stands behind it.
/// </summary>
public class MoneyBubble : YieldingBubble
{
    const float Veiled = 0.35f;

    /// <summary>The chest of a person, and what else of him is to be seen around it, in canvas units.</summary>
    static readonly Vector3 chest = new(0, 0.9f, 0);
    const float Body = 45;

    [Authored] public Label m_TxtMoney = null!;

    CanvasGroup? group;

    public void UpdateInfo(long money)
    {
        m_TxtMoney.Text = LongToShortHelper.Long2ShortStr(money);
        Object.SetActive(money > 0);
    }

    protected override void Place()
    {
        base.Place();
        group ??= Object.GetOrAdd<CanvasGroup>();
        group.Alpha = float.Lerp(group.Alpha, HidesPlayer() ? Veiled : 1, MathF.Min(1, Haste * Clock.UnscaledDelta));
    }

    bool HidesPlayer()
    {
        if (FarmMgr.S.TrsPlayer is not { } player || GameCamMgr.S.mainCam is not { } camera)
            return false;
        var (seen, area) = (camera.ToViewport(player.Position + chest), this.RectTransform);
        var way = (new Vector2(seen.X, seen.Y) * Interface.Pixels - area.ToScreen(area.Rect.Middle)) / Interface.Scale;
        return MathF.Abs(way.X) < area.Width / 2 + Body && MathF.Abs(way.Y) < area.Height / 2 + Body;
    }
}
