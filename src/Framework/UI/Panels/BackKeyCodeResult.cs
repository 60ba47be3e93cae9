namespace Tolvane;

/// <summary>A panel's answer to the back key.</summary>
public static class BackKeyCodeResult
{
    public const int
        NONE = 0,
        /// <summary>Panels below are not asked.</summary>
        BLOCK = 1,
        /// <summary>The key was of use: it does not end the game.</summary>
        PROCESS = 2,
        PROCESS_AND_BLOCK = 3;
}
