using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// Puts the railway in order while a stage is under way.
public sealed partial class RailwayMgr
{
    /// <summary>No ring is growing.</summary>
    public bool IsCurCheckNodeEmpty() => m_CurCheckNode == null;

    /// <summary>Couples all cars anew where the engine is.</summary>
    public void ReloadTrains()
    {
        if (m_IsRunning)
            PlaceTrain(m_MoveHandlers[0].targetNode!);
    }

    /// <summary>Back to the first ring. What has been cleared away stays away.</summary>
    public void ReloadCurrentMap()
    {
        if (m_IsLoaded)
            UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)(() => StartRoutine(ReloadMapContent())));
    }
}
