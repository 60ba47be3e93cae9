/*
 * Covers the reuse of cloned scene objects: Take hands out a clone of the template, GiveBack
 * returns it, and a later Take may yield the same object.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class CloneTests : GameTest
{
    readonly SceneObject template = Templates.Build(() => new SceneObject("Log"));

    [Fact]
    public void What_was_given_back_comes_again_at_rest_and_in_its_own_size()
    {
        var log = Clones.Take(template);
        log.Transform.LocalScale = new(3);
        log.Transform.JumpTo(new(9, 0, 0), 1, 1);
        Clones.GiveBack(log);
        // The second return must not store the log twice, or the last Take below would hand out an
        // object already in use.
        Clones.GiveBack(log);

        Assert.Same(log, Clones.Take(template));
        log.Transform.Position = default;
        // Had the jump survived the return, these frames would carry the log away from zero.
        Frames(10);
        Assert.True(log.IsActive);
        Assert.Equal((Vector3.Zero, Vector3.One), (log.Transform.Position, log.Transform.LocalScale));
        Assert.NotSame(log, Clones.Take(template));
    }

    [Fact]
    public void What_a_world_took_with_it_is_not_handed_out_again()
    {
        var world = Scenes.Open("World");
        Scenes.SetActive(world);
        var (flying, lying) = (Clones.Take(template), Clones.Take(template));
        // Once returned, this clone no longer belongs to the world and outlives its closing, while
        // the flying one is destroyed with it.
        Clones.GiveBack(lying);
        Scenes.Close(world);
        Clones.GiveBack(flying);

        Assert.True(flying.IsDestroyed);
        Assert.Same(lying, Clones.Take(template));
        Assert.True(Clones.Take(template).IsActive);
    }
}
