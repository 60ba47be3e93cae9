/*
 * Checks the measures that depend on the screen: density conversions, camera size, and the place,
 * size, alpha and shape of interface elements. Phone stands in for the device with a chosen size
 * and density, and it is set before the tested code reads it. The interface tests start from
 * NewCanvas, whose 1080 by 1920 screen matches the canvas units one to one. Several components do
 * their work during a frame, so Frames or Play comes between a change and its check.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class LayoutTests : GameTest
{
    sealed class Phone(int width, int height, float dots) : IDevice
    {
        public (int Width, int Height) Screen => (width, height);
        public float DotsPerInch => dots;
        public string Clipboard { get; set; } = "";
        public void OpenLink(string address) { }
        public void SetTitle(string title) { }
    }

    /// <summary>
    /// A density of 160 is the base: at 320, 10 dp are 20 pixels. A density of 0 is treated like
    /// 160. The size class follows the width in dp, not in pixels: 1080 pixels are 540 dp at 320
    /// and a tablet, but 360 dp at 480 and a smartphone.
    /// </summary>
    [Theory]
    [InlineData(1080, 320, 20, 9, ResolutionType.xhdpi, ScreenSize.tablet)]
    [InlineData(1080, 480, 30, 6, ResolutionType.xhdpi, ScreenSize.smartphone)]
    [InlineData(480, 240, 15, 12, ResolutionType.hdpi, ScreenSize.smartphone)]
    [InlineData(240, 0, 10, 19, ResolutionType.mdpi, ScreenSize.smartphoneSmall)]
    [InlineData(240, 120, 8, 26, ResolutionType.ldpi, ScreenSize.smartphone)]
    public void Screens_are_measured(int width, float dots, int pixelsOfTen, int dpOfTwenty, ResolutionType resolution, ScreenSize size)
    {
        App.Device = new Phone(width, width * 16 / 9, dots);
        // Both results are whole numbers. At 120 the 7.5 pixels become 8, while 20 pixels at 480
        // are 6.67 dp and become 6.
        Assert.Equal((pixelsOfTen, dpOfTwenty), (DisplayMetricsUtil.DpToPixel(10), DisplayMetricsUtil.PixelToDp(20)));
        Assert.Equal((resolution, size), (DisplayMetricsUtil.GetResolutionType(), DisplayMetricsUtil.GetScreenSize()));
    }

    [Fact]
    public void Sides_are_known_in_inches_too()
    {
        App.Device = new Phone(1920, 1080, 420);
        // The short side is the height here: 1080 / 420 is 2.57 inches or 6.53 centimetres, each
        // given to one decimal.
        Assert.Equal((2.6f, 6.5f, 410, false),
            (DisplayMetricsUtil.GetShortSideInInch(), DisplayMetricsUtil.GetShortSideInCentimeters(),
                DisplayMetricsUtil.GetShortSideInDP(), DisplayMetricsUtil.isScreenPortrait()));
    }

    /// <summary>
    /// A half height of 9.6 at 1080 x 1920 sees a half width of 5.4. On 900 x 2100 the fit keeps
    /// that width, and 5.4 * 2100 / 900 gives 12.6. In Width mode the expected 12 equals 2400 /
    /// 200, while 1200 / 200 would be 6 and is held at 9.6.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, MatchMode.Height, true, 9.6f)]
    [InlineData(1440, 1920, MatchMode.Height, true, 9.6f)]
    [InlineData(900, 2100, MatchMode.Height, true, 12.6f)]
    [InlineData(900, 2100, MatchMode.Height, false, 9.6f)]
    [InlineData(1000, 2400, MatchMode.Width, true, 12)]
    [InlineData(1000, 1200, MatchMode.Width, true, 9.6f)]
    public void A_camera_sees_what_it_must(int width, int height, MatchMode mode, bool fits, float size)
    {
        App.Device = new Phone(width, height, 96);
        var camera = new SceneObject("Eye").Add<Camera>();
        // The fields are set before the component is added, and the size is right without a frame
        // in between.
        camera.Object.Add(new CameraSizeAdjuster { m_MatchMode = mode, m_NeedFit = fits });
        Assert.Equal(size, camera.OrthographicSize, 0.001f);
    }

    static SceneObject NewCanvas()
    {
        App.Device = new Phone(1080, 1920, 96);
        var canvas = new SceneObject("Canvas", new RectTransform());
        canvas.Add<Canvas>();
        // One frame lets the canvas take its size from the screen before children are placed on
        // it.
        Frames(1);
        return canvas;
    }

    /// <summary>
    /// A tap right of the middle puts the pivot on the right edge, so the box grows leftwards, and
    /// the same holds for up and down.
    /// </summary>
    [Theory]
    [InlineData(800, 1500, 1, 1)]
    [InlineData(300, 1500, 0, 1)]
    [InlineData(800, 300, 1, 0)]
    [InlineData(10, 10, 0, 0)]
    public void A_small_window_opens_where_the_player_tapped_towards_the_middle(float x, float y, float pivotX, float pivotY)
    {
        var canvas = NewCanvas();
        var box = new SceneObject("Box", new RectTransform(200, 100), canvas).RectTransform;
        var adjuster = new SceneObject("Area", new RectTransform(1080, 1920), canvas).Add<PositionAdjuster>();
        (adjuster.m_Root, adjuster.m_Offset) = (box, new(5, 0));
        Input.ReportPointer(new(x, y));
        // The tap must have been taken in by a frame before AdjustPosition asks for it.
        Frames(1);
        adjuster.AdjustPosition();
        Assert.Equal((new Vector2(pivotX, pivotY), 0f), (box.Pivot, box.LocalScale.X));
        // Screen positions count from the corner and anchored ones from the middle: a tap at (800,
        // 1500) gives (265, 540) with the offset.
        Assert.Equal(0, Vector2.Distance(new(x - 540 + 5, y - 960), box.AnchoredPosition), 0.01f);
        Play(0.3);
        Assert.Equal(1, box.LocalScale.X);
    }

    [Fact]
    public void Elements_take_their_measures_from_others()
    {
        var canvas = NewCanvas();
        var frame = new SceneObject("Frame", new RectTransform(100, 100), canvas).Add<RectTransformModify>();
        Vector3[] corners = [new(-10, -20, 0), new(-10, 40, 0), new(30, 40, 0), new(30, -20, 0)];
        // Three points are too few, so the size stays as it was.
        frame.SetLocatingPoints(corners[..3]);
        Assert.Equal(new(100, 100), frame.RectTransform.Size);
        frame.SetLocatingPoints(corners, new(2, 2), new(0, 5));
        // The corners span 40 by 60, and the first extra adds 2 to each. Their centre (10, 10) is
        // moved by the second to (10, 15).
        Assert.Equal((new Vector2(42, 62), new Vector3(10, 15, 0)), (frame.RectTransform.Size, frame.RectTransform.LocalPosition));

        var follower = new SceneObject("Follower", new RectTransform(), canvas).Add<SizeAdjuster>();
        (follower.m_Target, follower.m_Offset) = (frame.RectTransform, new(8, 8));
        Frames(1);
        Assert.Equal(new(50, 70), follower.RectTransform.Size);

        for (var i = 0; i < 3; i++)
            new SceneObject("Image", new RectTransform(), frame.Object).Add<Image>().Object.Add<AlphaGradient>();
        Frames(1);
        // The three images are set up alike, so the rising alpha comes from their order below the
        // frame.
        Assert.Equal([0.4f, 0.6f, 0.8f], frame.Object.GetAllBelow<Image>().ConvertAll(image => System.MathF.Round(image.Alpha, 3)));
    }

    [Fact]
    public void A_picture_is_bent_to_its_corners()
    {
        var image = new SceneObject("Image", new RectTransform(100, 100), NewCanvas()).Add<Image>();
        // The corners go lower left, upper left, upper right, lower right. With the canvas middle
        // at (540, 960), the upper left (-40, 50) lands at (500, 1010).
        image.Object.Add<UIMeshModify>().m_BindPos = [new(-50, -50, 0), new(-40, 50, 0), new(40, 50, 0), new(50, -50, 0)];
        Frames(1);
        var quad = Interface.Quads[0];
        Assert.Equal((new Vector2(500, 1010), new Vector2(590, 910)), (quad.TopLeft, quad.BottomRight));
    }
}
