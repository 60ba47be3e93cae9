namespace Tolvane;

/// <summary>A press of the back key. Whoever makes use of it claims it, so that it does not quit the game.</summary>
public sealed class KeyCodeEventInfo
{
    bool m_IsProcess;

    public void Process() => m_IsProcess = true;
    public bool IsProcess() => m_IsProcess;
    public void Reset() => m_IsProcess = false;
}
