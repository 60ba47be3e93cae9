
namespace Quillmar.Content;

/// <summary>The direction from which the game always looks, and places as they lie in the picture.</summary>
public static class GameView
{
    /// <summary>From what it looks at to the eye.</summary>
    public static readonly Vector3 Eye = new(20.5f, 22, -12.2f);

    /// <summary>A place on the ground, to the right of the middle of the picture and away from the viewer.</summary>
    public static Vector3 On(float right, float away) => new(0.51f * right - 0.86f * away, 0, 0.86f * right + 0.51f * away);

    public static (float Right, float Away) Seen(Vector3 place) => (0.51f * place.X + 0.86f * place.Z, 0.51f * place.Z - 0.86f * place.X);
}
