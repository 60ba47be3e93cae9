using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The camera rides with a truck until it has reached its dock. Arguments: the truck's name in the scene, the camera's distance,
/// the most seconds, the dock. If there is no such truck, the step is over at once.
/// </summary>
public sealed class VehicleFollowCommand : AbstractGuideCommand
{
    const float SecondsAtDock = 3, SecondsAfterArrival = 1.5f;

    string m_FocusName = "";
    int m_CamLevel, m_BuildingId, m_Timer = -1;
    float m_MaxTime;
    Tween? arrival;
    bool isAway;

    public override void SetParam(object?[] param)
    {
        if (param.Length > 3)
            (m_FocusName, m_CamLevel, m_MaxTime, m_BuildingId) = (param.Text(0), param.Int(1), param.Float(2), param.Int(3));
    }

    protected override void OnStart()
    {
        if (Scenes.FindObject(m_FocusName) is not { } truck)
        {
            FinishStep();
            return;
        }
        isAway = true;
        GameCamMgr.S.SetCustomTarget(truck.Transform, m_CamLevel);
        EventSystem.S.Register(EventID.OnVehicleReached, OnEndEvtTrigger);
        var isThere = FarmMgr.S.GetAcitveBuilding(m_BuildingId) is VehicleHouseCtrller { curVehicle: not null };
        var seconds = isThere ? SecondsAtDock : m_MaxTime;
        if (seconds > 0)
            m_Timer = Timer.S.Post2Scale(_ => RecoverCam(), seconds);
    }

    void OnEndEvtTrigger(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == m_BuildingId)
            arrival ??= Tweens.Call(SecondsAfterArrival, RecoverCam, TweenClock.Real);
    }

    void RecoverCam()
    {
        OnFinish(false);
        FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        if (!isAway)
            return;
        isAway = false;
        arrival?.Kill();
        arrival = null;
        Timer.S.Cancel(m_Timer);
        EventSystem.S.UnRegister(EventID.OnVehicleReached, OnEndEvtTrigger);
        GameCamMgr.S.SetDefaultTarget(null);
    }
}
