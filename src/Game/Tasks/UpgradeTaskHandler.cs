using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts upgrades. One that lifts others with it counts as those.</summary>
public class UpgradeTaskHandler() : AbstractTaskHandler(EventID.OnUpgradeInfo)
{
    public override void TriggerTaskProgress(object[] args)
    {
        if (args.Length > 0 && TDUpgradeConfTable.GetData(args.Int(0)) is { bindUpgradeIds: "" })
            m_Recorder?.AddCurrent(1);
    }
}
