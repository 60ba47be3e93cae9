/*
 * Checks clips that move named child objects relative to their resting place, using a box whose
 * lid rises, turns and widens. The clip is started by hand, time is advanced, and the lid's local
 * transform is compared with the value interpolated from the keys.
 */
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class ObjectAnimationTests : GameTest
{
    /// <summary>
    /// The second key holds changes from rest: up by 2, turned by 90 degrees, and wider by a share
    /// of the resting width.
    /// </summary>
    static readonly ObjectClip rattle =
        new(1, new PartTrack("Lid", new(0), new(0.5f, new(0, 2, 0), new(0, 0, 90), new(1, 0, 0)))) { Ease = Ease.Linear };

    static (ObjectAnimation Animation, Transform Lid) Box(ObjectClip clip)
    {
        var box = new SceneObject("Box");
        var lid = new SceneObject("Lid", null, box) { Transform = { LocalPosition = new(0, 1, 0), LocalScale = new(2) } };
        return ((ObjectAnimation)box.Add(new ObjectAnimation { Clip = clip, PlaysWhenEnabled = false }), lid.Transform);
    }

    [Fact]
    public void Parts_move_from_where_they_rest_and_return_there()
    {
        var (animation, lid) = Box(rattle);
        Play(1);
        Assert.Equal(new Vector3(0, 1, 0), lid.LocalPosition);
        animation.Play();
        Play(1.25);
        // 0.25 seconds into the second loop is halfway to the key: height 1 + 1 = 2, angle 45 and
        // width 2 * (1 + 0.5) = 3.
        Assert.Equal(2, lid.LocalPosition.Y, 3);
        Assert.Equal(45, lid.LocalAngles.Z, 1);
        Assert.Equal(3, lid.LocalScale.X, 3);
        animation.Rewind();
        Assert.Equal(1, lid.LocalPosition.Y, 3);
        Play(0.75);
        // At 0.75 the looping clip is halfway back from its key, so the height is 2 again.
        Assert.Equal(2, lid.LocalPosition.Y, 3);
        animation.Stop();
        Assert.Equal((new Vector3(0, 1, 0), Quaternion.Identity, new Vector3(2), false),
            (lid.LocalPosition, lid.LocalRotation, lid.LocalScale, animation.IsPlaying));
    }

    [Fact]
    public void A_clip_without_loop_stays_at_its_end_until_it_is_played_again()
    {
        var (animation, lid) = Box(rattle with { Loops = false });
        for (var i = 0; i < 3; i++)
        {
            animation.Play();
            Play(0.25);
            // Each round starts from the original rest height of 1, not from the 3 where the last
            // one stopped, or this would read 4.
            Assert.Equal(2, lid.LocalPosition.Y, 3);
            Play(1);
            Assert.Equal((3, false), (lid.LocalPosition.Y, animation.IsPlaying));
        }
    }
}
