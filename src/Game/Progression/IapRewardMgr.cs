using Tolvane;

namespace Quillmar.Game;

/// <summary>Gives the player what he bought.</summary>
public sealed partial class IapRewardMgr : TSingleton<IapRewardMgr>
{
    bool m_IsSubscribed;

    public bool IsSubscribed => m_IsSubscribed;

    /// <summary>Every product of the game.</summary>
    public IapItemSO? itemConf { get; private set; }

    /// <summary>He has bought more than one gift bag.</summary>
    public bool IsBagPurchased => false;

    public void Init() => m_IsSubscribed = false;

    /// <summary>The player has bought a product.</summary>
    public void OnPurchaseSuccess(string productId) { }

    /// <param name="free">Takes no gems for it.</param>
    public void GetReward(string productId, bool free) { }

    public void UpdateSubscribeState() { }

    /// <summary>The gems of the day, if the player is a subscriber.</summary>
    public void GetSubscribeReward() { }
}
