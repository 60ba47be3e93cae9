namespace Tolvane;

/// <summary>Works on one thread; its <see cref="IThreadTask.ProcessResult"/> runs on the thread it came from.</summary>
public abstract class CalculateResultTask(IThreadHandler? sourceThread) : AbstractTask
{
    /// <summary>To be called when the work is done.</summary>
    protected void SendResult() => sourceThread?.PostTask(new ResultTask(this));
}
