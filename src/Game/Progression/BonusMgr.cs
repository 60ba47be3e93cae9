using Tolvane;

namespace Quillmar.Game;

/// <summary>The bonuses that come with time: boosts, drop boxes, free gems and the rented bike.</summary>
public sealed partial class BonusMgr : TSingleton<BonusMgr>
{
    public void Init() { }

    /// <summary>Puts the player back on his bike.</summary>
    public void CheckBikeState() { }

    /// <summary>The world ends, and its drop boxes with it.</summary>
    public void CleanBox() { }
}
