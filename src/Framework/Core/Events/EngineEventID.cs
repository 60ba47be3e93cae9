namespace Tolvane;

/// <summary>What the framework itself tells on the event bus.</summary>
public enum EngineEventID
{
    EngineEventIDMin = 1000000,
    /// <summary>The panels were sorted anew.</summary>
    OnPanelUpdate,
    /// <summary>UI id (int).</summary>
    OnPanelOpened,
    /// <summary>UI id (int).</summary>
    OnPanelClosed,
    /// <summary>Guide id (int): it became active.</summary>
    OnGuideIdChange,
    /// <summary>Guide id (int).</summary>
    OnGuideFinish,
    /// <summary>Step id (int).</summary>
    OnGuideStepFinish,
    /// <summary>Whether it has the focus (bool).</summary>
    OnApplicationFocusChange,
    /// <summary>Whether it is paused (bool).</summary>
    OnApplicationPauseChange,
    /// <summary>The same, once everybody has heard of it.</summary>
    OnAfterApplicationPauseChange,
    /// <summary>The same, once everybody has heard of it.</summary>
    OnAfterApplicationFocusChange,
    OnApplicationQuit,
    /// <summary>The key's record (<see cref="KeyCodeEventInfo"/>); call its Process to claim the key.</summary>
    BackKeyDown,
    OnShare2Social,
    OnAchievementComplate,
    OnAchievementFinish,
    /// <summary>A new day has begun.</summary>
    OnDateUpdate,
    OnSignStateChange,
    OnShareCaptureBegin,
    OnShareCaptureEnd,
    /// <summary>The language was switched; its texts are not there yet.</summary>
    OnLanguageChange,
    /// <summary>The texts of the new language are there.</summary>
    OnLanguageTableSwitchFinish,
    OnNeedShowBanner,
    OnNeedHideBanner,
    OnWorldHandBeClick,
}
