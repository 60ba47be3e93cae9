namespace Tolvane;

/// <summary>The sign-in of the week, day 0 to day 6.</summary>
public sealed partial class SignSystem : TSingleton<SignSystem>
{
    SignState? m_WeekSignState;

    public SignState weekSignState => m_WeekSignState ??= new("week", 6);

    /// <summary>From now on a new day is noticed while the game runs.</summary>
    public void InitSignSystem() => EventSystem.S.Register(EngineEventID.OnDateUpdate, OnPassDayEvent);

    void OnPassDayEvent(int key, params object[] args)
    {
        weekSignState.Load();
        EventSystem.S.Send(EngineEventID.OnSignStateChange);
    }
}
