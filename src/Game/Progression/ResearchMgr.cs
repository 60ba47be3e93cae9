using Tolvane;

namespace Quillmar.Game;

/// <summary>The projects of the research house.</summary>
public sealed partial class ResearchMgr : TSingleton<ResearchMgr>
{
    public void Init() { }
}
