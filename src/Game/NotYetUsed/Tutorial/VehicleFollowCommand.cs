using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The camera rides with a truck until it has reached its dock. Arguments: the truck's name in the scene, the camera's distance,
/// the most seconds, the dock. If there is no such truck, the step is over at once.
/// </summary>
public sealed class VehicleFollowCommand : CameraTripCommand
{
    const float SecondsAtDock = 3, SecondsAfterArrival = 1.5f;

    string m_FocusName = "";
    int m_CamLevel, m_BuildingId;
    float m_MaxTime;
    Tween? arrival;

    protected override EventID endEvent => EventID.OnVehicleReached;

    public override void SetParam(object?[] param)
    {
        if (param.Length > 3)
            (m_FocusName, m_CamLevel, m_MaxTime, m_BuildingId) = (param.Text(0), param.Int(1), param.Float(2), param.Int(3));
    }

    protected override float? Depart()
    {
        if (Scenes.FindObject(m_FocusName) is not { } truck)
            return null;
        GameCamMgr.S.SetCustomTarget(truck.Transform, m_CamLevel);
        // It counts for later runs of the step as well.
        if (FarmMgr.S.GetAcitveBuilding(m_BuildingId) is VehicleHouseCtrller { curVehicle: not null })
            m_MaxTime = SecondsAtDock;
        return m_MaxTime;
    }

    protected override void OnEndEvtTrigger(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == m_BuildingId)
            arrival ??= Tweens.Call(SecondsAfterArrival, RecoverCam, TweenClock.Real);
    }

    protected override void OnFinish(bool forceClean)
    {
        arrival?.Kill();
        arrival = null;
        base.OnFinish(forceClean);
    }
}
