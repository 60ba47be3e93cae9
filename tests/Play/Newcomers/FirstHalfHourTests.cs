/*
 * Plays 37 minutes as an owner and holds the purchases and star levels against a timetable in
 * seconds. Begin sets the clock to zero, Live plays, and the checks then read Purchases and
 * StarTimes.
 */
using System.Linq;

namespace Quillmar.Play;

public class FirstHalfHourTests : OwnerGame
{
    /// <summary>The second in which a steady player is meant to buy it.</summary>
    static readonly (Wish Wish, int Time)[] milestones =
    [
        (new(101), 10), (new(101, 10101), 28), (new(1001), 104), (new(1001, 100101), 167), (new(2001), 260), (new(5001, 500101), 315),
        (new(10011), 468), (new(201), 740), (new(1101), 1158), (new(2101), 1810),
    ];

    static readonly int[] stars = [478, 1113, 1810];

    [Fact]
    public void From_five_coins_to_the_second_saw_something_new_comes_at_the_planned_pace()
    {
        Begin();
        Live(37 * 60);

        // He never hesitates, so he is early at first.
        static void IsOnTime(double time, int planned) => Assert.InRange(time, planned * 0.7 - 30, planned * 1.2);
        // Only the first purchase of each wish counts, and First throws if there was none. For 104
        // planned seconds, 42.8 to 124.8 will do.
        Assert.All(milestones, milestone => IsOnTime(Purchases.First(purchase => purchase.Wish == milestone.Wish).Time, milestone.Time));
        Assert.All(stars, (planned, level) => IsOnTime(StarTimes[level], planned));
        Assert.InRange(Purchases.Zip(Purchases.Skip(1), (before, after) => after.Time - before.Time).Max(), 0, 120);
    }
}
