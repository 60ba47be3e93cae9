using Quillmar.Engine;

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
    }
}
