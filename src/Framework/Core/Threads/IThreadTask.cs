namespace Tolvane;

/// <summary>Work that stays queued until it is done.</summary>
public interface IThreadTask
{
    /// <summary>Whether it is done; if not, it is called again in the next pass.</summary>
    bool Execute();

    void ProcessResult();
}
