using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>The first one that is on.</summary>
    public static Toggle? GetActive(this ToggleGroup group) => group.Chosen;
}
