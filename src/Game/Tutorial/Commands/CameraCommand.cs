using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Shows a place for a while, and then the player again. Arguments: an id, the camera's distance, the seconds; and perhaps an
/// event that ends it earlier, with the event's first argument. If there is no such place, the step is over at once.
/// </summary>
public abstract class CameraCommand : CameraTripCommand
{
    int m_Id, m_CamLevel, m_EvtId;
    float m_MaxTime;
    EventID m_Evt;

    protected override EventID endEvent => m_Evt;

    public override void SetParam(object?[] param)
    {
        if (param.Length > 2)
            (m_Id, m_CamLevel, m_MaxTime) = (param.Int(0), param.Int(1), param.Float(2));
        if (param.Length > 4)
            (m_Evt, m_EvtId) = (param.Enum<EventID>(3), param.Int(4));
    }

    protected abstract Vector3? FindPlace(int id);

    protected override float? Depart()
    {
        if (FindPlace(m_Id) is not { } place)
            return null;
        GameCamMgr.S.SetCustomPos(place, m_CamLevel);
        return m_MaxTime;
    }

    protected override void OnEndEvtTrigger(int key, params object[] args)
    {
        if (args.Length == 0 || args[0] is int id && id == m_EvtId)
            RecoverCam();
    }
}
