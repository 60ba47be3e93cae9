using Tolvane;

namespace Quillmar.Game;

/// <summary>The small town beside the main world whose buildings go on producing while the game is closed.</summary>
public sealed partial class HometownMgr : TSingleton<HometownMgr>
{
    public HometownBuildingSO? dataSO { get; internal set; }
}
