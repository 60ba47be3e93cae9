namespace Quillmar.Game;

static class Ways
{
    /// <summary>Of length 1; zero for what is too short to have a direction.</summary>
    public static Vector3 Unit(Vector3 way) => way.Length() > 1e-5f ? Vector3.Normalize(way) : default;
}
