using Quillmar.Engine;

namespace Quillmar.Game;

// For a car that has the piece to itself. The cars of the train count on their own, since several are on a piece at once.
public sealed partial class RailroadCtrller
{
    int m_PtIndex;

    /// <summary>One way point after the other, and none after the last.</summary>
    public Transform? GetTrsPt() => m_PtIndex < m_LstTrsRoadPts.Count ? m_LstTrsRoadPts[m_PtIndex++] : null;

    public void ResetPtIndex() => m_PtIndex = 0;
}
