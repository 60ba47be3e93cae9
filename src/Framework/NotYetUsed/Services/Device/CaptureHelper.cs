using System;
using System.Collections;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Takes pictures of what a camera sees.</summary>
public static class CaptureHelper
{
    /// <summary>A routine. The listener gets the picture as large as the window, and where it was saved if it was.</summary>
    public static IEnumerator Capture(Camera? camera, bool autoSave, Action<Texture, string>? listener)
    {
        if (camera == null || listener == null)
            yield break;
        yield return Wait.EndOfFrame;
        var picture = TakePicture(camera);
        var path = "";
        if (autoSave)
            Guard.Run(() => path = Save(picture, camera));
        listener(picture, path);
    }

    static Texture TakePicture(Camera camera)
    {
        var (width, height) = App.Device.Screen;
        using var target = new RenderTarget(width, height);
        var before = camera.Target;
        camera.Target = target;
        camera.Draw();
        camera.Target = before;
        return new(target.Read());
    }

    static string Save(Texture picture, Camera camera)
    {
        var path = $"{FilePath.GetPersistentPath("Capture/")}{StableHash.Of(camera.Object.Name + Clock.FrameCount + App.Identifier)}.jpg";
        File.WriteAllBytes(path, picture.ToJpeg());
        Log.i("Success Save Capture to:" + path);
        return path;
    }
}
