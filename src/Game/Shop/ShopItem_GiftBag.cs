using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Can be bought once.</summary>
public class ShopItem_GiftBag : ShopItem_Purchase
{
    /// <summary>Covers the words of a bag that was bought.</summary>
    [Authored] public SceneObject m_ImgClick = null!;
    /// <summary>Greys it until the player can choose again.</summary>
    [Authored] public SceneObject m_GoWait = null!;

    protected override bool isOwned => IapRewardMgr.HasBought(m_ProductId);

    protected override void CheckState()
    {
        base.CheckState();
        m_ImgClick.SetActive(!isOwned);
        m_GoWait.SetActive(LocalStore.GetWait(m_ProductId) > 0);
    }
}
