using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts trucks that leave with goods.</summary>
public class VehicleGoTaskHandler() : AbstractTaskHandler(EventID.OnVehicleGo)
{
    public override void TriggerTaskProgress(object[] args) => m_Recorder?.AddCurrent(1);
}
