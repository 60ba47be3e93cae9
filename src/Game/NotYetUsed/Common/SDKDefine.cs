namespace Quillmar.Game;

/// <summary>When a slow game is reported.</summary>
public static class SDKDefine
{
    public const string EVENT_FPS = "s_fps";
    public const float LOW_FPS = 20;
    /// <summary>In seconds.</summary>
    public const float LOW_FPS_DURING = 2;
    /// <summary>Reports a run.</summary>
    public const int LOW_FPS_SEND_COUNT = 5;
}
