namespace Quillmar.Play;

public class ErraticTests : ErraticGame
{
    /// <summary>Other seeds, saves and longer times find other things; the failure tells what he did last.</summary>
    [Fact]
    public void A_player_without_a_plan_breaks_nothing()
    {
        Rampage(seed: 1, Save.Half, isGuided: true, seconds: 300);
        Assert.True(Touched.Count > 10, "He has hardly touched anything");
    }
}
