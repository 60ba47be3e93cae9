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
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        foreach (var type in (ItemTypeEnum[])[ItemTypeEnum.Coin, ItemTypeEnum.Gem, ItemTypeEnum.AdTicket])
            ShowAmount(type, rolls: false);
    }

    void OnPackItemStack(int key, params object[] args) => ShowAmount(PackMgr.ChangedOfPlayer(args), rolls: true);

    void ShowAmount(ItemTypeEnum type, bool rolls)
    {
        if (type is not (ItemTypeEnum.Coin or ItemTypeEnum.Gem or ItemTypeEnum.AdTicket))
            return;
        var (number, counter) = type switch { ItemTypeEnum.Coin => (m_Coins, m_TxtCoins),
            ItemTypeEnum.Gem => (m_Gems, m_TxtGems), _ => (m_Tickets, m_TxtTickets) };
        var amount = PackMgr.S.GetPlayerPackItemCurrent(type);
        if (rolls)
            number.RollTo(counter, amount);
        else
            number.Set(counter, amount);
    }
}
