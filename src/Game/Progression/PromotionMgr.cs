using Tolvane;

namespace Quillmar.Game;

/// <summary>Offers that come at fitting moments.</summary>
public sealed partial class PromotionMgr : TSingleton<PromotionMgr>
{
    public void Init() { }

    /// <summary>A panel has closed: an offer that waits may be shown.</summary>
    public void CheckPromotionLevel() { }

    /// <summary>The player has used up a tree.</summary>
    public void AddPlayerChopPromoCount() { }

    /// <summary>The player's pack has become full.</summary>
    public void AddPlayerBagPromoCount() { }
}
