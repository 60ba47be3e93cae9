/*
 * Schedules local notifications for a time of the current day. The overload with separate values
 * sets up the channel on first use, remembers the reminder and passes it to the overload that
 * schedules. ReSendNotification cancels what is scheduled and runs the remembered list through
 * that same overload, which works out each time afresh.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed record NotificationInfo(string title, string text, int day, int hour, int minute, int second, string smallIcon,
    string largeIcon);

/// <summary>Reminders for this run alone. It can send all of them again, and sends none that would come soon.</summary>
public sealed class NotificationMgr : TMonoSingleton<NotificationMgr>
{
    const int m_CdSecs = 1440;

    readonly List<NotificationInfo> m_NotificationInfos = [];
    bool m_IsInitialized;
    int m_NotificationId = 1;

    public void Init()
    {
        if (m_IsInitialized)
            return;
        ResetNotificationChannel();
        m_IsInitialized = true;
    }

    public void ResetNotificationChannel()
    {
        m_NotificationId = 1;
        LocalNotifications.S.Initialize("channel_id", "Default Channel", "Generic notifications");
        LocalNotifications.S.CancelAll();
    }

    public void SendNotification(string title, string text, int hour, int min, string smallIconId, string largeIconId)
    {
        // Comes before scheduling, because the first Init cancels all notifications.
        Init();
        var info = new NotificationInfo(title, text, Clock.WallTime.Day, hour, min, 0, smallIconId, largeIconId);
        // Remembered even if it is too near to be scheduled now, so a later resend tries it again.
        m_NotificationInfos.Add(info);
        SendNotification(info);
    }

    public void SendNotification(NotificationInfo info)
    {
        var due = GetNotificationTime(info);
        // At 12:00 a reminder for 12:20 is 1200 seconds away and dropped; one for 12:30, at 1800,
        // goes on. A time already past today gives a negative span and is dropped too.
        if (Clock.Until(due).TotalSeconds < m_CdSecs || LocalNotifications.S.Create() is not { } notification)
            return;
        (notification.Title, notification.Body, notification.DeliveryTime) = (info.title, info.text, due);
        notification.Number = m_NotificationId++;
        LocalNotifications.S.Schedule(notification);
    }

    public void ReSendNotification()
    {
        if (!m_IsInitialized || m_NotificationInfos.Count == 0)
            return;
        ResetNotificationChannel();
        // Uses the overload that does not add to the list, so the list stays unchanged while it is
        // walked.
        m_NotificationInfos.ForEach(SendNotification);
    }

    public static DateTime GetNotificationTime(NotificationInfo info) =>
        Clock.WallTime.Date + new TimeSpan(info.hour, info.minute, info.second);
}
