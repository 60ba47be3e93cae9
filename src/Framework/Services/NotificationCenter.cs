namespace Tolvane;

/// <summary>Messages that reach the player while the game is closed.</summary>
public sealed class NotificationCenter : TSingleton<NotificationCenter>
{
    /// <summary>Today at that time.</summary>
    public void SendNotification(string title, string text, int hour, int min) { }
}
