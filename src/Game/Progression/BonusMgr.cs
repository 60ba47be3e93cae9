using Tolvane;

namespace Quillmar.Game;

/// <summary>The bonuses that come with time: boosts, drop boxes, free gems and the rented bike.</summary>
public sealed partial class BonusMgr : TSingleton<BonusMgr>;
