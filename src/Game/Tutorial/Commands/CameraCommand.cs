using System.Linq;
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

/// <summary>Shows where a piece of land is paid for. For the arguments see <see cref="CameraCommand"/>.</summary>
public sealed class CameraFocusAreaCommand : CameraCommand
{
    protected override Vector3? FindPlace(int id) => FarmMgr.S.GetBuilding(id)?.Transform.Position + new Vector3(1.72f, 0, 11.16f);
}

/// <summary>Shows an unlocked building. For the arguments see <see cref="CameraCommand"/>.</summary>
public sealed class CameraFocusCommand : CameraCommand
{
    protected override Vector3? FindPlace(int id) => FarmMgr.S.GetAcitveBuilding(id)?.Transform.Position + new Vector3(4, 0, -1.5f);
}

/// <summary>
/// Shows the building of a manager, who bears its id; 0 means the first manager. For the arguments see <see cref="CameraCommand"/>.
/// </summary>
public sealed class ManagerFocusCommand : CameraCommand
{
    protected override Vector3? FindPlace(int id)
    {
        var managers = WorldInfoMgr.data.mapData.commonMgrData;
        if (id <= 0)
            id = managers.GetMgrDataDict().Keys.FirstOrDefault();
        return managers.GetMgrData(id) == null ? null : FarmMgr.S.GetAcitveBuilding(id)?.Transform.Position + new Vector3(1, 0, 3);
    }
}
