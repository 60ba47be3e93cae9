namespace Tolvane;

public enum PanelEventLogType { None, Single, LifeCircleSingle, Repeat, Mix }

/// <summary>Tells a platform which panels the player sees.</summary>
public interface IPanelEventLogger
{
    void LogPanelOpen(string name, string sendPlatform, PanelEventLogType eventType);
    void LogPanelClose(string name, string sendPlatform, PanelEventLogType eventType);
}
