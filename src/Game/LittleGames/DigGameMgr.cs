using Tolvane;

namespace Quillmar.Game;

/// <summary>One visit to the digging ground.</summary>
public sealed partial class DigGameMgr : TMonoSingleton<DigGameMgr>
{
    /// <summary>Tells of the loaded scene when the ground is there.</summary>
    public void StartGame() => EventSystem.S.Send(EventID.OnSceneLoaded);
    public void QuitGame() { }
}
