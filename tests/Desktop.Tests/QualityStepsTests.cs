/*
 * Feeds invented frame costs to QualitySteps and checks which picture quality it settles on. Play
 * simulates frames of a sixtieth of a second and asks for the cost anew from the quality chosen so
 * far, so each decision changes what the next frame costs. Follow tells by its return value
 * whether it has just changed the quality.
 */
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Quillmar.Tests;

namespace Quillmar.Desktop.Tests;

public sealed class QualityStepsTests : GameTest
{
    /// <summary>A computer for which each picture takes as long as it has to draw.</summary>
    static void Play(QualitySteps steps, int seconds, System.Func<Quality, double> cost, double own = 2)
    {
        for (var frame = 0; frame < seconds * 60; frame++)
            steps.Follow(cost(steps.Current), own, 1.0 / 60);
    }

    /// <summary>
    /// With several samples a frame takes 25 ms, more than the 16.7 ms that 60 frames a second
    /// allow; with one sample it takes 8 ms and fits.
    /// </summary>
    static double Weak(Quality quality) => quality.Samples > 1 ? 25 : 8;

    [Fact]
    public void A_weak_computer_finds_the_best_picture_it_can_bear_and_remembers_it()
    {
        var steps = new QualitySteps(Quality.Full, "Card");
        Play(steps, 10, Weak);
        Assert.Equal((1, 2048, false), (steps.Current.Samples, steps.Current.ShadowSize, steps.Current.HasFeatures));
        // There is room, but the step above fails once more; then there is peace.
        Play(steps, 70, Weak);
        var changes = 0;
        for (var frame = 0; frame < 600 * 60; frame++)
            changes += steps.Follow(Weak(steps.Current), 2, 1.0 / 60) ? 1 : 0;
        Assert.Equal((0, 1), (changes, steps.Current.Samples));
        // The result is kept under the name of the card: the same name begins at the lowered
        // quality, a new name at the quality asked for.
        Assert.Equal(steps.Current, new QualitySteps(Quality.Full, "Card").Current);
        Assert.Equal(Quality.Full, new QualitySteps(Quality.Full, "Better card").Current);
    }

    [Fact]
    public void A_short_strain_passes()
    {
        var steps = new QualitySteps(Quality.Full, "Card");
        Play(steps, 5, _ => 30);
        Assert.NotEqual(Quality.Full, steps.Current);
        Play(steps, 300, _ => 5);
        Assert.Equal(Quality.Full, steps.Current);
    }

    [Fact]
    public void A_laptop_that_lets_only_thirty_frames_pass_keeps_its_best_picture()
    {
        var steps = new QualitySteps(Quality.Full, "Card");
        // The cost is 33.3 whatever the quality, so a plainer picture would gain nothing.
        Play(steps, 30, _ => 33.3);
        Assert.Equal(Quality.Full, steps.Current);
        Play(steps, 600, _ => 33.3);
        Assert.Equal(Quality.Full, steps.Current);
        // Later there is really too much to draw.
        Play(steps, 20, quality => quality.Samples > 1 ? 60 : 33.3);
        Assert.Equal(1, steps.Current.Samples);
    }

    [Fact]
    public void Plainer_pictures_are_no_help_against_long_work_of_the_game()
    {
        var steps = new QualitySteps(Quality.Full, "Card");
        // The game's own 20 ms exceed the 16.7 ms of a frame before anything is drawn.
        Play(steps, 60, _ => 30, own: 20);
        Assert.Equal(Quality.Full, steps.Current);
    }
}
