/*
 * Gives access to the world's root, with its camera and environment transform. An authored root is
 * kept, otherwise the scenes are searched when the singleton is set up; if that finds none, an
 * error is logged and worldRoot stays null.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The root of everything that stands in the world.</summary>
public class WorldRoot : SceneComponent
{
    [Authored] public Camera m_WorldCamera = null!;
    [Authored] public Transform m_EnvironmentRoot = null!;

    public Camera worldCamera => m_WorldCamera;
    public Transform environmentRoot => m_EnvironmentRoot;
}

[TMonoSingleton("[Singleton]/Mgr")]
public sealed class WorldMgr : TMonoSingleton<WorldMgr>
{
    [Authored] WorldRoot? m_WorldRoot;

    public WorldRoot? worldRoot => m_WorldRoot;

    public override void OnSingletonInit()
    {
        m_WorldRoot ??= Scenes.FindComponent<WorldRoot>();
        if (m_WorldRoot == null)
            Log.e("Failed to Find WorldRoot!");
    }
}
