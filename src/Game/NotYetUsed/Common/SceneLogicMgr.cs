using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Leads from one whole scene to the next behind the loading screen. The maps do without it: they are parts of one scene.
/// </summary>
public sealed class SceneLogicMgr : TMonoSingleton<SceneLogicMgr>
{
    const float CloseSeconds = 0.5f;

    /// <summary>Of the percentage, in a frame.</summary>
    const int Step = 2;

    [Authored] public SceneComponent? m_DefaultSceneCtrller;

    SceneEnum m_CurSceneEnum;
    ISceneBase? m_CurScene;
    bool m_Inited, m_Loading;

    /// <summary>How far the way to the next scene is, for whoever shows it. The scene comes to life at 100.</summary>
    public int percentage { get; private set; }

    /// <summary>What happens in each of them; none: nothing.</summary>
    public Dictionary<SceneEnum, ISceneBase> m_DicScenes { get; } = [];

    public void Init()
    {
        m_Inited = true;
        if (m_DefaultSceneCtrller != null)
            m_DicScenes.GetValueOrDefault(m_CurSceneEnum)?.OnSceneCtrllerInited(m_DefaultSceneCtrller);
        DoSceneLogic(m_CurSceneEnum);
    }

    public void DoSceneLogic(SceneEnum type, params object[] args)
    {
        m_CurSceneEnum = type;
        if (!m_DicScenes.TryGetValue(type, out var scene))
            return;
        m_CurScene = scene;
        scene.OnSceneLoaded(args);
    }

    protected override void OnFrame()
    {
        if (m_Inited)
            m_CurScene?.OnSceneTick(Clock.Delta);
    }

    /// <summary>From a scene that stands beside another one, the way leads back to that one.</summary>
    public void ChangeScene(SceneEnum type, bool additive, params object[] args)
    {
        if (m_Loading)
            return;
        m_Loading = true;
        UIMgr.S.OpenTopPanel(UIID.LoadingPanel, _ =>
            StartRoutine(m_CurScene is { IsAdditive: true } ? Leave(type, args) : Enter(type, additive, args)));
    }

    IEnumerator Enter(SceneEnum type, bool additive, object[] args)
    {
        yield return Wait.Seconds(CloseSeconds);
        if (additive)
            m_CurScene?.OnSceneDisable();
        else
            m_CurScene?.OnSceneClean();
        var isFetched = false;
        AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(type.ToString(), (_, _) => isFetched = true);
        percentage = 0;
        yield return Wait.For(() => isFetched);
        for (; percentage < 100; percentage += Step)
            yield return null;
        var operation = AddressableResMgr.S.LoadSceneAsync(type.ToString(), null, additive ? LoadMode.Additive : LoadMode.Single);
        yield return Wait.For(() => operation.IsDone);
        AddressableResMgr.S.ReleaseCachedAssetByName(type.ToString());
        End(type, args);
    }

    IEnumerator Leave(SceneEnum next, object[] args)
    {
        m_CurScene!.OnSceneClean();
        var operation = AddressableResMgr.S.UnloadSceneAsync(Scenes.Find(m_CurSceneEnum.ToString()));
        yield return Wait.For(() => operation.IsDone);
        End(next, args);
    }

    void End(SceneEnum type, object[] args)
    {
        m_Loading = false;
        if (Scenes.Find(type.ToString()) is { } scene)
            Scenes.SetActive(scene);
        DoSceneLogic(type, args);
    }
}
