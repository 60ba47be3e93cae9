using Tolvane;

namespace Quillmar.Game;

/// <summary>A daily task for the tests, found by its name: adds up the ids of the maps that gain experience.</summary>
public class CountedTask() : AbstractTaskHandler(EventID.OnMapExpUpdated)
{
    public override void TriggerTaskProgress(object[] args) => m_Recorder!.AddCurrent(args.Int(0));
}
