/*
 * Tries single widgets in a small scene: a bar of several pieces, a countdown label, a tip that
 * notices taps beside it, network pictures, filmed models and pictures loaded by name. Each test
 * sets the fields of a component, adds it to an object and then lets time or frames pass until the
 * result can be read. The network and model tests also destroy their objects, to see that shared
 * resources and places are given back.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Tests;

public class WidgetTests : GameTest
{
    /// <summary>
    /// The widths 20, 30 and 50 give the shares of the pieces. At 0.35 the first takes 0.2, and the
    /// remaining 0.15 is half of the second's 0.3. Values outside 0 to 1 are held at the ends.
    /// </summary>
    [Theory]
    [InlineData(0.35f, 1, 0.5f, 0)]
    [InlineData(1.7f, 1, 1, 1)]
    [InlineData(-1, 0, 0, 0)]
    public void A_bar_fills_piece_by_piece(float progress, float first, float second, float third)
    {
        var bar = new MultiStepProgressBar { m_AutoBiild = true, m_TargetImages = new Image?[3] };
        for (var i = 0; i < 3; i++)
            bar.m_TargetImages[i] = new SceneObject("Piece", new RectTransform(new[] { 20, 30, 50 }[i], 10)).Add<Image>();
        // Added last, so the bar finds its pieces when it works out the shares.
        new SceneObject("Bar", new RectTransform(100, 10)).Add(bar);
        bar.progress = progress;
        Assert.Equal([first, second, third], bar.m_TargetImages.Select(image => System.MathF.Round(image!.FillAmount, 3)));
        // A piece without a share is full as soon as its turn comes.
        (bar.precents, bar.progress) = ([0.5f, 0, 0.5f], 0.5f);
        Assert.Equal([1f, 1, 0], bar.m_TargetImages.Select(image => image!.FillAmount));
    }

    [Fact]
    public void A_countdown_tells_once_that_it_is_over()
    {
        var label = new TimeLabel { m_ZeroPretect = true };
        var word = new SceneObject("Time", new RectTransform()).Add<Label>();
        word.Object.Add(label);
        var ends = 0;
        label.OnTimeReach = () => ends++;
        label.SetTime(62);
        // The first second is counted at once: 62 shows as 01:01, and after two more seconds 00:59
        // is left.
        Assert.Equal("01:01", word.Text);
        Play(2.1);
        Assert.Equal("00:59", word.Text);
        label.SetTime(1);
        Play(4);
        // The play runs well past the end, but the text stays at zero and the end is told just
        // once.
        Assert.Equal(("00:00", 1), (word.Text, ends));

        (label.timeMode, label.CustomFormater) = (TimeLabel.TimeMode.Normal, seconds => seconds + " s");
        label.SetTime(59);
        // Normal mode counts upwards, so 59 becomes 60 straight away, written by the custom
        // formatter.
        Assert.Equal("60 s", word.Text);
        word.Object.Destroy();
        Play(2);
        // The counting must stop with the object, or the text would have moved on during these two
        // seconds.
        Assert.Equal("60 s", word.Text);
    }

    sealed class Tip : TipsBehaviour
    {
        public int Taps;
        protected override void OnClickEmptyArea() => Taps++;
    }

    /// <summary>
    /// Press and release must both fall beside the tip. At -200 lies the other image, which is
    /// registered as belonging to the tip, so that tap does not count either.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(0, 300, 0)]
    [InlineData(300, 0, 0)]
    [InlineData(300, 300, 1)]
    [InlineData(-200, -200, 0)]
    public void Only_a_tap_beside_the_tip_counts(float from, float to, int taps)
    {
        App.Device = new NoDevice { Screen = (1080, 1920) };
        var canvas = new SceneObject("Canvas", new RectTransform());
        canvas.Add<Canvas>();
        canvas.Add<TouchCaster>();
        var tip = new SceneObject("Tip", new RectTransform(100, 100), canvas).Add<Tip>();
        new SceneObject("Paper", new RectTransform(100, 100), tip.Object).Add<Image>();
        var other = new SceneObject("Other", new RectTransform(100, 100) { AnchoredPosition = new(-200, 0) }, canvas).Add<Image>();
        // Without this the tap at -200 would be as empty as the one at 300.
        tip.AddWhiteObject(other.Transform, findRaycaster: true);
        foreach (var (x, isDown) in new[] { (from, true), (to, false) })
        {
            // Positions are given in hundredths of a world unit and turned into screen places,
            // with a frame for each step.
            Input.ReportPointer(Interface.ToScreen(new(x / 100, 0, 0)), 0, isDown);
            Frames(1);
        }
        Assert.Equal(taps, tip.Taps);
    }

    [Fact]
    public void A_picture_from_the_network_is_shared_and_its_place_is_never_empty()
    {
        using var server = new WebServer();
        using var bitmap = new SKBitmap(4, 4);
        bitmap.Erase(SKColors.Green);
        (server.Files["a.png"], server.Files["broken.png"]) = (new Texture(bitmap).ToPng(), [1, 2, 3]);
        var shown = 0;
        var views = new List<NetImageView>();
        for (var i = 0; i < 2; i++)
        {
            var image = new SceneObject("View", new RectTransform()).Add<RawImage>();
            var view = new NetImageView { m_Url = server.Address + "a.png", m_Placeholder = new SceneObject("Face") };
            // Registered before the view is added, so a picture that is there early is counted
            // too.
            view.RegisterShowCallback(() => shown++);
            image.Object.Add(view);
            views.Add(view);
        }
        // Until the picture arrives the image is off and the placeholder stands in its place.
        Assert.Equal((false, true), (views[0].RawImage!.IsEnabled, views[0].m_Placeholder!.IsActive));
        Assert.True(WebServer.Await(() => shown == 2));
        // Both views want the same address, so one request and one texture have to serve them.
        Assert.Equal(1, server.Requests);
        Assert.Same(views[0].RawImage!.Texture, views[1].RawImage!.Texture);
        Assert.Equal((true, false), (views[0].RawImage!.IsEnabled, views[0].m_Placeholder!.IsActive));

        views[0].imageUrl = server.Address + "broken.png";
        // The bytes are no picture, so the resource falls back to kWaiting. The view shows its
        // placeholder again, and the callback is not told.
        Assert.True(WebServer.Await(() => ResMgr.S.GetRes("NetImage:" + views[0].imageUrl, false) is { resState: eResState.kWaiting }));
        Assert.Equal((false, true, 2), (views[0].RawImage!.IsEnabled, views[0].m_Placeholder!.IsActive, shown));
        foreach (var view in views)
            view.Object.Destroy();
        Frames(2);
        // A view must let go of its resource when destroyed, including the one that failed, or the
        // count would stay above zero.
        Assert.Equal(0, ResMgr.S.totalResCount);
    }

    [Fact]
    public void Models_are_filmed_far_from_each_other()
    {
        ModelShow3D Show()
        {
            var view = new ModelShow3D { m_Camera = new SceneObject("Eye").Add<Camera>(),
                m_Image = new SceneObject("Image", new RectTransform()).Add<RawImage>() };
            new SceneObject("View").Add(view);
            return view;
        }
        var (first, second) = (Show(), Show());
        // The views stand 100 apart, so that one camera does not catch the model of the other.
        Assert.Equal((100f, 200f, 9), (first.cameraRoot.Position.X, second.cameraRoot.Position.X, second.cameraRoot.Object.Layer));
        Assert.Same(first.m_Camera.Target, first.m_Image.Texture);
        first.Object.Destroy();
        second.Object.Destroy();
        Frames(2);
        // Destroying the views frees their places, so a new one begins at 100 again, and the
        // camera's target is disposed with its view.
        Assert.Equal(100, Show().cameraRoot.Position.X);
        Assert.True(first.m_Camera.Target!.IsDisposed);
    }

    [Fact]
    public void A_picture_in_the_world_is_loaded_by_its_name()
    {
        Assets.Register("Shown sign", () => new Picture("Shown sign", 10, 10, (_, _) => { }));
        var renderer = new SceneObject("Sign").Add<PictureRenderer>();
        renderer.Object.Add(new AsyncSpriteRenderer { m_SpriteName = "ResAddressable/Sign" });
        Frames(3);
        // Nothing is registered under this name, so the load fails with a log entry. The later
        // Load has to work all the same.
        ExpectLog("Failed to Load AddressableRes:ResAddressable/Sign");
        renderer.Object.Get<AsyncSpriteRenderer>()!.Load("Shown sign");
        Frames(3);
        Assert.Equal("Shown sign", renderer.Picture!.Name);
    }
}
