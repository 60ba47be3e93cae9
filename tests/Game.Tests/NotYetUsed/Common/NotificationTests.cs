/*
 * Sends three reminders under a simulated clock and checks which of them stay pending and how they
 * are numbered.
 */
using System.Linq;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public class NotificationTests : GameTest
{
    [Fact]
    public void Reminders_are_numbered_and_none_comes_soon()
    {
        Assets.Register(typeof(Content.FirstScene).Assembly);
        Clock.Simulate(new(2026, 5, 4, 12, 0, 0));
        // At noon, 12:20 is too close and is dropped, while 12:30 is just far enough. Numbers
        // count the kept reminders only, so 12:30 gets 1.
        foreach (var minute in new[] { 20, 30, 40 })
            NotificationMgr.S.SendNotification("Quillmar", $"Come at {minute}", 12, minute, "", "");
        Assert.Equal([("Come at 30", 1), ("Come at 40", 2)], LocalNotifications.S.Pending.Select(static message => (message.Body, message.Number)));
    }
}
