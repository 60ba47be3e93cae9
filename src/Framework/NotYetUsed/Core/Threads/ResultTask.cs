namespace Tolvane;

/// <summary>Brings the result of a task to the thread that wants it.</summary>
public sealed class ResultTask(IThreadTask? task) : IThreadTask
{
    public bool Execute()
    {
        task?.ProcessResult();
        return true;
    }

    public void ProcessResult() { }
}
