/*
 * Ties a handler for the language event to the time that the component is enabled, and passes the
 * event on to OnLanguageChanged, which is empty here and left for subclasses to override.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Hears, while it is enabled, that the texts of another language are there.</summary>
public class LocalizeEvent : SceneComponent
{
    [Authored] public bool m_EnableLocalization = true;

    public bool enableLocalization => m_EnableLocalization;

    protected override void OnEnabled() => RegisterChangeHandler();
    protected override void OnDisabled() => UnRegisterChangeHandler();

    public void RegisterChangeHandler() => EventSystem.S.Register(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageSwitched);
    public void UnRegisterChangeHandler() => EventSystem.S.UnRegister(EngineEventID.OnLanguageTableSwitchFinish, OnLanguageSwitched);

    /// <summary>
    /// Drops the key and the arguments, so an override has to look up its texts itself.
    /// </summary>
    void OnLanguageSwitched(int key, object[] args) => OnLanguageChanged();

    protected virtual void OnLanguageChanged() { }
}
