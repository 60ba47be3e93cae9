using Tolvane;

namespace Quillmar.Game;

/// <summary>The way into the chopping duels, and what the player brings to them.</summary>
public sealed partial class LumberBattleMgr : TMonoSingleton<LumberBattleMgr>
{
    public void Init() { }

    /// <summary>Sums up what the player wears.</summary>
    public void LoadPlayerAttr() { }
}
