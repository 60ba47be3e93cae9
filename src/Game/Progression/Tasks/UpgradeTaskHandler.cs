/*
 * Hears upgrade events between registering and unregistering, and adds one to the task's recorder
 * for an upgrade that binds no others.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Counts upgrades. One that lifts others with it counts as those.</summary>
public class UpgradeTaskHandler : AbstractTaskHandler
{
    public override void RegisterEvent() => EventSystem.S.Register(EventID.OnUpgradeInfo, OnEventTrigger);
    public override void UnRegisterEvent() => EventSystem.S.UnRegister(EventID.OnUpgradeInfo, OnEventTrigger);

    public override void TriggerTaskProgress(object[] args)
    {
        // An id without a table row fails this pattern too and counts nothing.
        if (args.Length > 0 && TDUpgradeConfTable.GetData(args.Int(0)) is { bindUpgradeIds: "" })
            m_Recorder?.AddCurrent(1);
    }
}
