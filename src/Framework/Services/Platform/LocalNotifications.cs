using System;
using System.Collections.Generic;
using System.Text.Json;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A message for a player who is not looking.</summary>
public sealed class LocalNotification
{
    public string Title { get; set; } = "";
    public string Body { get; set; } = "";
    /// <summary>By the clock on the wall.</summary>
    public DateTime DeliveryTime { get; set; }
    /// <summary>How many there are with this one; 0 if nobody counts.</summary>
    public int Number { get; set; }
    /// <summary>It outlives the end of the game.</summary>
    public bool Reschedule { get; set; }
}

/// <summary>
/// Delivers messages while the game's window lies behind others or is minimised: they stand in its title, and it asks for
/// attention. Who plays at that time, or has left the game, gets none.
/// </summary>
public sealed class LocalNotifications : TMonoSingleton<LocalNotifications>
{
    const int LeastSeconds = 2;

    readonly List<LocalNotification> pending = [];
    double nextLook;
    bool isMarked;

    static string File => DataFolder.Of("tolvane_notifications.bin");

    public bool IsInitialized { get; private set; }
    public IReadOnlyList<LocalNotification> Pending => pending;

    public void Initialize(string channelId, string name, string description)
    {
        if (IsInitialized)
            return;
        IsInitialized = true;
        LocalService.Notifications.Call("Initialize", channelId, name, description);
        App.FocusChanged += OnFocusChange;
        App.PauseChanged += OnPauseChange;
        App.Waiting += Look;
        pending.AddRange(SafeFile.Read(File, static content => JsonSerializer.Deserialize<List<LocalNotification>>(content)) ?? []);
        pending.RemoveAll(static message => message == null || message.DeliveryTime <= Clock.WallTime);
    }

    protected override void OnDestroyed()
    {
        App.FocusChanged -= OnFocusChange;
        App.PauseChanged -= OnPauseChange;
        App.Waiting -= Look;
    }

    /// <summary>None if this computer cannot show any.</summary>
    public LocalNotification? Create() => LocalService.Notifications.Outcome == Outcome.Success ? new() : null;

    /// <summary>A time that has passed is ignored.</summary>
    public void Schedule(LocalNotification notification)
    {
        LocalService.Notifications.Call("Schedule", notification.Title, notification.Body, notification.DeliveryTime,
            notification.Number);
        if (notification.DeliveryTime <= Clock.WallTime)
            return;
        pending.Add(notification);
        Save();
    }

    public void CancelAll()
    {
        pending.Clear();
        Save();
    }

    void Save()
    {
        var lasting = pending.FindAll(static message => message.Reschedule);
        Guard.Run(() => SafeFile.Write(File, JsonSerializer.SerializeToUtf8Bytes(lasting)));
    }

    protected override void OnFrame()
    {
        if (pending.Count == 0 || Clock.RealNow < nextLook)
            return;
        nextLook = Clock.RealNow + 1;
        Look();
    }

    void Look()
    {
        var now = Clock.WallTime;
        if (pending.FindLast(message => message.DeliveryTime <= now) is not { } due)
            return;
        if (!App.HasFocus || App.IsPaused)
            Deliver(due);
        // The file may keep them: what has passed is left out when it is read.
        pending.RemoveAll(message => message.DeliveryTime <= now);
    }

    void Deliver(LocalNotification notification)
    {
        LocalService.Notifications.Call("Deliver", notification.Title, notification.Body);
        isMarked = true;
        App.Device.SetTitle($"(!) {notification.Title}: {notification.Body}");
        App.Device.CallAttention();
    }

    void OnPauseChange(bool paused) => OnFocusChange(!paused);

    void OnFocusChange(bool focus)
    {
        if (!focus)
            // The player has hardly looked away.
            pending.RemoveAll(static message => message.DeliveryTime < Clock.WallTime.AddSeconds(LeastSeconds));
        else if (isMarked)
        {
            isMarked = false;
            App.Device.SetTitle(App.ProductName);
        }
    }
}
