/*
 * Holds the goal of a task, which SetGoal replaces outright.
 */
using Tolvane;

namespace Quillmar.Game;

public sealed class TaskInfoRecorder : DataDirtyHandler
{
    public double goal;

    public void SetGoal(double value) => goal = value;
}
