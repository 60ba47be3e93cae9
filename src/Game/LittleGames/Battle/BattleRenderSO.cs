using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How those who race in the lumber battle move, and the bodies that opponents can have. The first event of the chop is the hit.</summary>
public sealed class BattleRenderSO : IShared
{
    public Clip idleClip = null!, chopRightClip = null!, winClip = null!, loseClip = null!;
    public AssetReference[] maleBodyRefers = [];
}
