/*
 * Holds ModelPool to its rules: a model given back is reset and handed out again, but not to two
 * takers, and one destroyed along with its scene does not come back.
 */
using Quillmar.Engine;
using Quillmar.Tests;

namespace Quillmar.Game.Tests;

public class ModelPoolTests : GameTest
{
    readonly SceneObject template = Templates.Build(() => new SceneObject("Log"));

    [Fact]
    public void A_model_comes_back_as_it_was_made()
    {
        var log = ModelPool.Take(template);
        log.Transform.LocalScale = new(3);
        log.Transform.JumpTo(new(9, 0, 0), 1, 1);
        ModelPool.GiveBack(log);
        // A second return must not enter the log twice, or both takes below would get the same
        // one.
        ModelPool.GiveBack(log);

        Assert.Same(log, ModelPool.Take(template));
        // The frames give the jump time to go on; the log stays at zero, so its return has ended
        // the jump.
        Frames(10);
        Assert.True(log.IsActive);
        Assert.Equal((Vector3.Zero, Vector3.One), (log.Transform.Position, log.Transform.LocalScale));
        Assert.NotSame(log, ModelPool.Take(template));
    }

    [Fact]
    public void What_a_world_took_with_it_is_not_handed_out_again()
    {
        var world = Scenes.Open("World");
        Scenes.SetActive(world);
        var (flying, lying) = (ModelPool.Take(template), ModelPool.Take(template));
        ModelPool.GiveBack(lying);
        Scenes.Close(world);
        ModelPool.GiveBack(flying);

        Assert.True(flying.IsDestroyed);
        Assert.Same(lying, ModelPool.Take(template));
        Assert.True(ModelPool.Take(template).IsActive);
    }
}
