using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A page with the player's coins, gems and tickets at its head.</summary>
public abstract class PursePanel : FeaturePanel
{
    [Authored] public Label m_TxtCoins = null!, m_TxtGems = null!, m_TxtTickets = null!;

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        foreach (var type in (ItemTypeEnum[])[ItemTypeEnum.Coin, ItemTypeEnum.Gem, ItemTypeEnum.AdTicket])
            ShowAmount(type);
    }

    void OnPackItemStack(int key, params object[] args)
    {
        if (args.Length > 2 && args.Int(0) == Define.PLAYER_ROLE_ID)
            ShowAmount(args.Enum<ItemTypeEnum>(1));
    }

    void ShowAmount(ItemTypeEnum type)
    {
        var counter = type switch { ItemTypeEnum.Coin => m_TxtCoins, ItemTypeEnum.Gem => m_TxtGems, ItemTypeEnum.AdTicket => m_TxtTickets, _ => null };
        counter?.Text = LongToShortHelper.Long2ShortStr(PackMgr.S.GetPlayerPackItemCurrent(type));
    }
}
