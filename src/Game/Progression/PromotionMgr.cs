using Tolvane;

namespace Quillmar.Game;

/// <summary>Offers that come at fitting moments.</summary>
public sealed partial class PromotionMgr : TSingleton<PromotionMgr>
{
    public void Init() { }
}
