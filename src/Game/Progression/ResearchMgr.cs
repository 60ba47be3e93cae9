using Tolvane;

namespace Quillmar.Game;

/// <summary>The projects of the research house.</summary>
public sealed partial class ResearchMgr : TSingleton<ResearchMgr>
{
    public void Init() { }

    /// <summary>The seconds by which a rebuilt factory produces faster; 0 or less.</summary>
    public float GetCurrentProdSpdUpValue(int upgradeId) => 0;

    /// <summary>What a rebuilt factory earns on top.</summary>
    public float GetCurrentIncomeUpValue(int upgradeId) => 0;
}
