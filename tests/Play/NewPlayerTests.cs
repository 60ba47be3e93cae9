/*
 * Lets the guided player follow the screen until two hours of play have passed.
 */
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Play;

public class NewPlayerTests : GuidedGame
{
    [Fact]
    public void Who_reads_nothing_but_the_screen_gets_through_the_first_two_hours()
    {
        Arrive();
        FollowUntil(() => Time > 2 * 3600, 10000);
    }
}
