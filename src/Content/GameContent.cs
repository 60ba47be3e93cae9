using System.IO;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

/// <summary>Everything that was made by hand.</summary>
public static class GameContent
{
    /// <summary>Makes it known. To be called at every start, before anything is asked for.</summary>
    public static void Register()
    {
        Assets.Register(typeof(GameContent).Assembly);
        Engine.Label.Pictures = NamedPictures.InText;
        DrawingSettings.Apply();
        MendedJson.Original = OriginalOf;
    }

    static string? OriginalOf(string path)
    {
        using var file = typeof(GameContent).Assembly.GetManifestResourceStream(path);
        return file == null ? null : new StreamReader(file).ReadToEnd();
    }
}
