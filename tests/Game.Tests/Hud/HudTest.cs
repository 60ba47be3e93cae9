using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>A new player before the heads-up display of the first world.</summary>
public abstract class HudTest : YardTest
{
    protected static GamingPanel Hud => (GamingPanel)UIMgr.S.FindPanel(UIID.GamingPanel)!;

    protected static MapStarItemData Stars => Maps.mapStarData.GetMapStarData(0);

    protected static void ReachStar(int level)
    {
        while (Stars.starLevel < level)
            Stars.AddMapExp(10);
        Frames(2);
    }

    protected static bool IsSeen(SceneComponent? control) => control?.Object.IsActive == true;

    /// <summary>A panel that nobody has written yet tells so when it opens.</summary>
    protected static bool IsOpen(UIID panel) => UIMgr.S.FindPanel(panel) != null;
}
