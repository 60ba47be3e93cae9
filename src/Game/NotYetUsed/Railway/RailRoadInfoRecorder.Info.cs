namespace Quillmar.Game;

public sealed partial class RailRoadInfoRecorder
{
    /// <summary>Makes it another piece in another cell.</summary>
    public void SetInfo(string id, RailroadType shape)
    {
        (posId, type, m_Position) = (id, shape, default);
        SetDataDirty();
    }
}
