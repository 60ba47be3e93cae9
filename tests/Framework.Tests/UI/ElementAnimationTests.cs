/*
 * Checks how single elements of a panel enter and leave by sliding, fading or scaling. Make puts
 * an element of 200 by 100 on a canvas of 1080 by 1920. A test then calls ShowAnim or HideAnim and
 * plays time, looking at the state both at once and after the end.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class ElementAnimationTests : GameTest
{
    readonly SceneObject root = new("Canvas", new RectTransform());

    public ElementAnimationTests()
    {
        App.Device = new NoDevice { Screen = (1080, 1920) };
        root.Add<Canvas>();
        Frames(1);
    }

    ElementUIAnimCustomStart Make(ShowAnimType type, float x = 0, float y = 0)
    {
        var element = new SceneObject("Element", new RectTransform(200, 100) { AnchoredPosition = new(x, y) });
        element.Transform.SetParent(root.Transform, keepPlace: false);
        var animation = element.Add<ElementUIAnimCustomStart>();
        animation.m_ShowAnimType = type;
        return animation;
    }

    [Theory]
    [InlineData(ShowAnimType.Top, 30, 1060)]
    [InlineData(ShowAnimType.Bottom, 30, -1060)]
    [InlineData(ShowAnimType.Left, -690, 20)]
    [InlineData(ShowAnimType.Right, 690, 20)]
    public void Slides_in_from_beyond_the_window_and_out_again(ShowAnimType side, float x, float y)
    {
        var element = Make(side, 30, 20);
        element.ShowAnim(0.2f);
        // No frame has passed: ShowAnim itself moves the element to its starting place.
        Assert.Equal(new Vector2(x, y), element.rectTransform.AnchoredPosition);
        Play(0.3);
        Assert.Equal(new Vector2(30, 20), element.rectTransform.AnchoredPosition);
        element.HideAnim(0.2f);
        Play(0.3);
        Assert.Equal(new Vector2(x, y), element.rectTransform.AnchoredPosition);
    }

    [Fact]
    public void Siblings_come_one_after_another_but_go_together()
    {
        var elements = Enumerable.Range(0, 3).Select(_ => Make(ShowAnimType.Fade)).ToArray();
        foreach (var element in elements)
        {
            element.m_BlingIndexTime = 0.1f;
            element.ShowAnim(0.1f);
        }
        // Each sibling waits 0.1 seconds longer than the one before, so after 0.15 the third, due
        // at 0.2, is still unseen.
        Play(0.15);
        Assert.Equal([true, true, false], elements.Select(element => element.Object.Get<CanvasGroup>()!.Alpha > 0));
        Play(0.5);
        foreach (var element in elements)
            element.HideAnim(0.1f);
        Play(0.15);
        Assert.Single(elements.Select(element => element.Object.Get<CanvasGroup>()!.Alpha).Distinct());
    }

    [Fact]
    public void Showing_again_starts_anew_and_forgets_the_first_call()
    {
        var (calls, element) = ("", Make(ShowAnimType.Scale));
        element.ShowAnim(0.2f, () => calls += "first");
        Play(0.1);
        element.ShowAnim(0.2f, () => calls += "second");
        // The second call goes back to zero at once, and the callback of the first is dropped.
        Assert.Equal(Vector3.Zero, element.rectTransform.LocalScale);
        Play(0.3);
        Assert.Equal(("second", Vector3.One), (calls, element.rectTransform.LocalScale));
        // With closeAnim set, the callback is not called either.
        element.closeAnim = true;
        element.ShowAnim(0.2f, () => calls += "third");
        Play(0.3);
        Assert.Equal("second", calls);
    }
}
