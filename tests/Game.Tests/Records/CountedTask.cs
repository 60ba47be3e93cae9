using Tolvane;

namespace Quillmar.Game;

/// <summary>A daily task for the tests, found by its name: counts coins.</summary>
public class CountedTask() : AbstractTaskHandler(EventID.OnCoinAdd)
{
    public override void TriggerTaskProgress(object[] args) => m_Recorder!.AddCurrent(args.Int(0));
}
