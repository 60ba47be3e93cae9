namespace Tolvane;

public enum PanelEventLogType { None, Single, LifeCircleSingle, Repeat, Mix }

/// <summary>Tells the services of a mask (<see cref="ZOVA"/>) which panels the player sees.</summary>
public interface IPanelEventLogger
{
    void LogPanelOpen(string name, int sendPlatform, PanelEventLogType eventType);
    void LogPanelClose(string name, int sendPlatform, PanelEventLogType eventType);
}
