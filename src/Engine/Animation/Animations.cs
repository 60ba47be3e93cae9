namespace Quillmar.Engine;

/// <summary>Moves all animated figures on.</summary>
static class Animations
{
    public static void Advance() { }
}
