using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>What happens in one whole scene of the game.</summary>
public interface ISceneBase
{
    /// <summary>It stands beside the scene from which it was entered.</summary>
    bool IsAdditive { get; }

    void OnSceneCtrllerInited(SceneComponent controller);
    void OnSceneLoaded(params object[] args);
    void OnSceneTick(float dt);

    /// <summary>It ends.</summary>
    void OnSceneClean();
    /// <summary>Another one comes to stand beside it.</summary>
    void OnSceneDisable();
}
