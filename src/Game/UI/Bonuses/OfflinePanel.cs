using Tolvane;

namespace Quillmar.Game;

/// <summary>The crew of the sawmill has earned coins.</summary>
[CoversWorld]
public class OfflinePanel() : AbsencePanel(ItemTypeEnum.Coin)
{
    protected override long GetEarnings(int minutes) => BonusMgr.S.GetTimeBonus(minutes);

    protected override void Celebrate() => WorldTopUIPanel.S.FlyCoins(m_TxtReward.Transform.Position);

    /// <summary>The daily gift comes after the welcome.</summary>
    protected override void OnClose()
    {
        base.OnClose();
        WorldTopUIPanel.S.WhenLanded(static () => EventSystem.S.Send(EventID.CheckSignable));
    }
}
