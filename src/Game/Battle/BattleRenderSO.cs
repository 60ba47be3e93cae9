using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How those who race in a duel move, and the bodies of opponents. The chop's first event is the hit.</summary>
public sealed class BattleRenderSO : IShared
{
    public Clip idleClip = null!, chopRightClip = null!, winClip = null!, loseClip = null!;
    public AssetReference[] maleBodyRefers = [];
}
