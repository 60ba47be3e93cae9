namespace Tolvane;

public static class EngineDefine
{
    /// <summary>The preference that switches vibration on.</summary>
    public const string BUZZ_STATE = "BuzzState";
}
