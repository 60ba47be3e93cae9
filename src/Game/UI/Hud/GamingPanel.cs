using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The heads-up display: what the player has, and the ways to all features that are open.</summary>
public partial class GamingPanel : AbstractPanel
{
    static GamingPanel() => Statics.OnReset(() => trsFlyCoin = trsFlyGem = trsFlyTicket = trsFlyStarExp = trsFlyChest = null);

    // Where rewards fly to; none before the display was opened for the first time.
    public static Transform? trsFlyCoin { get; set; }
    public static Transform? trsFlyGem { get; set; }
    public static Transform? trsFlyTicket { get; set; }
    public static Transform? trsFlyStarExp { get; set; }

    /// <summary>The closed chest of the star bar.</summary>
    public static Transform? trsFlyChest { get; set; }

    /// <summary>The carried goods have changed.</summary>
    public void UpdatePackContent() { }
}
