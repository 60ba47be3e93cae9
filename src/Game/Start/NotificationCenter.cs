/*
 * Schedules local notifications. The two public senders differ only in how they work out the
 * delivery time; both end in Send, which fills in a notification and schedules it.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Reminds players of the game who have turned to something else.</summary>
public static class NotificationCenter
{
    public static void InitNotificationMgr() =>
        LocalNotifications.S.Initialize(App.ProductName, "Default Game Channel", "Generic notifications");

    /// <summary>Today at that time. A computer shows the game's own icon.</summary>
    public static void SendNotification(string title, string text, int hour, int minute,
        string smallIconId = "", string largeIconId = "") =>
        Send(title, text, GetNotificationTime(hour, minute));

    public static void TestNotification(string title, string text) => Send(title, text, Clock.WallTime.AddMinutes(1));

    /// <summary>
    /// Counts from today's midnight, so 20 and 30 give 20:30 today, even when that time has already
    /// passed.
    /// </summary>
    public static DateTime GetNotificationTime(int hour, int minute) => Clock.WallTime.Date + new TimeSpan(hour, minute, 0);

    static void Send(string title, string text, DateTime time)
    {
        // Done on each send, so a caller need not initialize first.
        InitNotificationMgr();
        // Without a notification to fill, nothing is scheduled and the caller is not told.
        if (LocalNotifications.S.Create() is not { } notification)
            return;
        notification.Title = title;
        notification.Body = text;
        notification.DeliveryTime = time;
        notification.Reschedule = true;
        LocalNotifications.S.Schedule(notification);
    }
}
