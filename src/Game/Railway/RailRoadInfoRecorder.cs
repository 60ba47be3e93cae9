using Tolvane;

namespace Quillmar.Game;

/// <summary>A piece of track.</summary>
public sealed partial class RailRoadInfoRecorder : DataDirtyHandler
{
    /// <summary>Its cell: see <see cref="RailwayUtils.GetPosStr"/>.</summary>
    public string posId = "";
    public RailroadType type;
    // The pieces before and after it on the train's way.
    public string previousId = "";
    public string nextId = "";

    Vector3 m_Position;

    public Vector3 GetPosVec() => m_Position == default ? m_Position = Helper.String2Vector3(posId, '|') : m_Position;

    public void UpdateType(RailroadType newType)
    {
        type = newType;
        SetDataDirty();
    }

    public void SetPreviousId(string id)
    {
        previousId = id;
        SetDataDirty();
    }

    public void SetNextId(string id)
    {
        nextId = id;
        SetDataDirty();
    }
}
