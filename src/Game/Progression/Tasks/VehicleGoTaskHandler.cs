using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts trucks that leave with goods.</summary>
public class VehicleGoTaskHandler : AbstractTaskHandler
{
    public override void RegisterEvent() => EventSystem.S.Register(EventID.OnVehicleGo, OnEventTrigger);
    public override void UnRegisterEvent() => EventSystem.S.UnRegister(EventID.OnVehicleGo, OnEventTrigger);
    public override void TriggerTaskProgress(object[] args) => m_Recorder?.AddCurrent(1);
}
