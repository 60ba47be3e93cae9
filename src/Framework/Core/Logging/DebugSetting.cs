namespace Tolvane;

public sealed class DebugSetting
{
    public string m_DumpPath = "";
    public bool m_DumpToScreen;
    public bool m_DumpToFile = true;
}
