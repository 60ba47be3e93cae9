namespace Quillmar.Engine;

/// <summary>How a control and all that lies on it are seen on their way in or out.</summary>
/// <param name="Offset">In its own units.</param>
readonly record struct Passage(float Scale, Vector2 Offset, float Alpha)
{
    public static readonly Passage There = new(1, default, 1), Away = new(1, default, 0);
}
