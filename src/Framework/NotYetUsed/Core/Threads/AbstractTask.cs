/*
 * Defaults for tasks: Execute gives true, and ProcessResult does nothing.
 */
namespace Tolvane;

public abstract class AbstractTask : IThreadTask
{
    public virtual bool Execute() => true;
    public virtual void ProcessResult() { }
}
