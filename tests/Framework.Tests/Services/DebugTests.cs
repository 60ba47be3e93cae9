/*
 * Checks the debugging aids: the log with its file and console, the nested time spans, the frame
 * counter, the camera capture and the device number. Logging goes in through Log or
 * DebugLogger.SaveLog and is read back from outLog.txt, from the logger's Lines or from the labels
 * of its window. Frames must pass before the file or the window is looked at.
 */
using System.IO;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class DebugTests : GameTest
{
    static string[] File => System.IO.File.ReadAllLines(FilePath.persistentDataPath + "outLog.txt");

    [Fact]
    public void The_file_holds_all_and_the_console_the_last_errors()
    {
        // What an earlier run left must go: the first line read below is "information".
        System.IO.File.WriteAllText(FilePath.persistentDataPath + "outLog.txt", "yesterday");
        var logger = DebugLogger.S;
        Log.i("information");
        Log.w("warning");
        for (var i = 1; i <= 25; i++)
            Log.e("error " + i);
        Log.e("error 25");
        Frames(1);
        ExpectLog("error 25");
        Assert.Equal(["information", "warning", "error 1"], File[..3]);
        // 2 lines, 25 errors and the repeated one make 28. The console keeps errors 5 to 25, which
        // are 21, so the repeat is not listed there a second time.
        Assert.Equal(28, File.Length);
        Assert.Equal((21, "error 5:", "error 25:"), (logger.Lines.Count, logger.Lines[0], logger.Lines[^1]));

        logger.ClearLines();
        // Only equal neighbours fall together, so the a after b stays.
        foreach (var line in (string[])["a", "a", "b", "a"])
            DebugLogger.SaveLog(line);
        logger.collapse = true;
        logger.CopyLogsToClipboard();
        Assert.Equal("a\nb\na\n", App.Device.Clipboard);
    }

    [Fact]
    public void A_file_that_cannot_be_written_is_mentioned_once()
    {
        var path = FilePath.persistentDataPath + "outLog.txt";
        DebugLogger.S.InitDebuggerLog("", true, true);
        // A folder in the file's place makes each attempt to write fail. Once it is gone, the file
        // must still receive "early", which was logged meanwhile.
        Directory.CreateDirectory(path);
        Log.i("early");
        Play(5);
        Directory.Delete(path);
        Play(6);
        Assert.Equal(1, File.Count(line => line.StartsWith("The log cannot be written")));
        Assert.Contains("early", File);
    }

    [Fact]
    public void The_console_opens_with_its_button()
    {
        DebugLogger.S.openSwitch = true;
        // The window is still closed, so its buttons are found only with the inactive ones
        // included.
        var window = DebugLogger.S.Object.GetAllBelow<Button>(includeInactive: true)
            .Select(button => button.Transform.Parent!.Object).First(thing => thing.Name == "Logger");
        Log.e("broken");
        Frames(1);
        ExpectLog("broken");
        DebugLogger.S.Object.GetAllBelow<Button>().Single().Clicked.Tell();
        Frames(2);
        Assert.Contains("broken:", window.GetAllBelow<Label>().Select(label => label.Text));
        DebugLogger.S.openSwitch = false;
        Assert.False(window.IsActive);
    }

    [Fact]
    public void Spans_nest()
    {
        var time = new TimeDebugger("test");
        // An End without a Begin must do no harm to the spans that follow.
        time.End();
        var outer = time.Begin("outer");
        time.Begin("inner");
        time.End();
        // The inner span has ended, so this pause belongs to the outer one alone.
        System.Threading.Thread.Sleep(5);
        time.End();
        Assert.True(outer.passTime >= 5);
        time.Dump(4);
        ExpectLog("Begin Dump Time Debugger :test\n\n#      outer: [PassTime:");
    }

    [Fact]
    public void Frames_are_counted_in_real_time()
    {
        Clock.Scale = 3;
        ShowFps.S.Show();
        ShowFps.S.Show();
        // 0.2 seconds are too short for a figure. After 0.8 seconds it is about 1 / 0.02 = 50,
        // untouched by the threefold clock.
        Frames(10, 0.02);
        Assert.Equal(0, ShowFps.S.fps);
        Frames(30, 0.02);
        Assert.InRange(ShowFps.S.fps, 49, 50);
        Assert.Equal($"{ShowFps.S.fps} fps", ShowFps.S.Object.GetAllBelow<Label>().Single().Text);
        ShowFps.S.Hide();
        ShowFps.S.Hide();
        Frames(1);
        Assert.Empty(ShowFps.S.Object.GetAllBelow<Label>());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_camera_is_taken_a_picture_of(bool isSaved)
    {
        App.Device = new NoDevice { Screen = (40, 30) };
        var camera = new SceneObject("Eye").Add<Camera>();
        var (size, path) = (0, "none");
        camera.StartRoutine(CaptureHelper.Capture(camera, isSaved, (picture, file) => (size, path) = (picture.Pixels.Width, file)));
        Frames(2);
        Assert.Equal((40, isSaved), (size, System.IO.File.Exists(path)));
        // The capture must give the camera back without a target.
        Assert.Null(camera.Target);
    }

    [Fact]
    public void The_device_keeps_its_number()
    {
        var id = DeviceInfo.GetDeviceID();
        Assert.Equal("android_" + DeviceInfoHelper.GetUUID(), id);
        Assert.Equal((id, "0"), (DeviceInfo.GetDeviceID(), DeviceInfo.GetOpenGL()));
    }
}
