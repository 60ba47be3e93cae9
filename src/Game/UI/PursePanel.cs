using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A page with the player's coins, gems and tickets at its head.</summary>
public abstract class PursePanel : FeaturePanel
{
    [Authored] public Label m_TxtCoins = null!, m_TxtGems = null!, m_TxtTickets = null!;

    readonly RollingNumber m_Coins = new(), m_Gems = new(), m_Tickets = new();

    protected override void OnOpen()
    {
        base.OnOpen();
        m_Coins.Follow(this, m_TxtCoins, ItemTypeEnum.Coin);
        m_Gems.Follow(this, m_TxtGems, ItemTypeEnum.Gem);
        m_Tickets.Follow(this, m_TxtTickets, ItemTypeEnum.AdTicket);
    }
}
