/*
 * Checks tweens and shader-driven effects by starting them, letting time run and reading the text,
 * scale, angle or material number they drive. Callbacks add to a string or set it, so the tests
 * also see whether an end was told and in which order.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class MotionTests : InterfaceTest
{
    [Fact]
    public void A_text_is_written_letter_by_letter()
    {
        var label = Make<Label>(Root, 400, 50);
        Assert.Null(TweenHelper.DoText(label, "", 1));
        TweenHelper.DoText(label, "Birch", 0.1f);
        Assert.Equal("", label.Text);
        // At 0.1 s a letter, 0.3 s gives three letters, and after 0.6 s the five letters are
        // complete.
        Play(0.3);
        Assert.Equal("Bir", label.Text);
        Play(0.3);
        Assert.Equal("Birch", label.Text);
    }

    [Fact]
    public void A_picture_comes_and_goes_before_the_result_is_told()
    {
        var (image, result) = (Make<Image>(Root, 100, 100), "");
        image.Transform.LocalScale = default;
        TweenHelper.DoSpriteScale(image, won => result = $"{won}", true);
        Play(2.5);
        Assert.Equal(Vector3.One, image.Transform.LocalScale);
        // The picture still stands at full size after 2.5 s. By 3.7 s it has shrunk to nothing and
        // the callback has received the flag passed in.
        Play(1.2);
        Assert.Equal((Vector3.Zero, "True"), (image.Transform.LocalScale, result));
    }

    [Fact]
    public void A_pulse_ends_at_the_size_where_it_began()
    {
        var thing = Make<Image>(Root, 100, 100).Transform;
        thing.LocalScale = new(0.5f);
        TweenHelper.DoScale(thing, 2, 1, 2);
        // With two pulses of one second, 1.5 s is the top of the second. The end must be the 0.5
        // found at the start, not a size of 1.
        Play(1.5);
        Assert.Equal(2, thing.LocalScale.X, 0.1);
        Play(0.6);
        Assert.Equal(new(0.5f), thing.LocalScale);
    }

    [Fact]
    public void A_handler_turns_more_than_once_round()
    {
        var (thing, turns) = (new SceneObject("Thing").Transform, 0);
        // After 720 degrees the angle reads the same as before, so the end alone proves nothing.
        // Steps near 180 are counted on the way; a tween taking the shortest way would not move
        // and would count none.
        new TransformHandler(thing).DoCustomRotate(720, 1).OnStep(() => turns += thing.LocalAngles.Z is > 170 and < 190 ? 1 : 0);
        Play(1.1);
        Assert.True(turns >= 2);
        Assert.Equal(0, thing.LocalAngles.Z, 0.01);
    }

    [Fact]
    public void Effects_are_told_how_far_they_may_be_seen()
    {
        var frame = Make<Image>(Root, 200, 100, 300, 50);
        var effect = new SceneObject("Effect", new RectTransform(), frame.Object).Add<ParticleSystem>();
        frame.Object.Add<EffectMask>();
        Frames(2);
        var edges = new Vector4(effect.Material.GetNumber("_MinX"), effect.Material.GetNumber("_MinY"),
            effect.Material.GetNumber("_MaxX"), effect.Material.GetNumber("_MaxY"));
        // The frame spans 200 to 400 across and 0 to 100 upwards, and the material receives these
        // edges divided by 100.
        Assert.True(Vector4.Distance(new(2, 0, 4, 1), edges) < 0.001f, $"{edges}");
    }

    [Fact]
    public void A_picture_grows_into_its_frame_and_goes_again()
    {
        var effect = Make<RawImage>(Root, 100, 100).Object.Add<SwitchAnimShaderEffect>();
        var (material, calls) = (effect.m_Material = new("Switch"), "");
        effect.FadeIn(() => calls += "in");
        Play(0.5);
        Assert.Equal(0.18f, material.GetNumber("_Radium"), 0.02);
        Assert.Same(material, effect.Object.Get<RawImage>()!.Material);
        Play(0.6);
        effect.FadeOut(() => calls += "never");
        // The second FadeOut replaces the first, whose callback must stay silent, while the number
        // still arrives at its end value of 0.46.
        effect.FadeOut(() => calls += " out");
        Play(1.1);
        Assert.Equal((0.46f, "in out"), (material.GetNumber("_Radium"), calls));
    }
}
