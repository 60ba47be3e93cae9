using Tolvane;

namespace Quillmar.Game;

/// <summary>A daily task for the tests, found by its name: adds up the ids of the maps that gain experience.</summary>
public class CountedTask : AbstractTaskHandler
{
    public override void RegisterEvent() => EventSystem.S.Register(EventID.OnMapExpUpdated, OnEventTrigger);
    public override void UnRegisterEvent() => EventSystem.S.UnRegister(EventID.OnMapExpUpdated, OnEventTrigger);
    public override void TriggerTaskProgress(object[] args) => m_Recorder!.AddCurrent(args.Int(0));
}
