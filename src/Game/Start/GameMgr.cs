using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The root of the game. It shows the logo, loads what everything else needs, and then lets the play begin.</summary>
[TMonoSingleton("[Game]/GameMgr")]
public sealed class GameMgr : AbstractModuleMgr, ISingleton
{
    static GameMgr? s_Instance;

    /// <summary>The logo is up; everything is loaded.</summary>
    int m_GameplayInitSchedule;

    static GameMgr() => Statics.OnReset(() => s_Instance = null);

    public static GameMgr S => s_Instance ??= MonoSingleton.CreateMonoSingleton<GameMgr>()!;

    public void OnSingletonInit() { }

    public void InitGameMgr() => Log.i("Init[GameMgr]");

    protected override void OnActorAwake() => ShowLogoPanel();

    protected override void OnActorStart() => AddMonoCom<StartProcessModule>().SetFinishListener(TryStartGameplay);

    void ShowLogoPanel()
    {
        UIDataModule.RegisterStaticPanel();
        UIMgr.S.OpenTopPanel(UIID.LogoPanel, null, (Action)TryStartGameplay);
    }

    /// <summary>One of the two things that the play waits for has happened.</summary>
    void TryStartGameplay()
    {
        if (++m_GameplayInitSchedule != 2)
            return;
        SDKMgr.S.InitAds();
        GameplayMgr.S.InitGameplay();
    }

    /// <summary>A world is there.</summary>
    public void StartGuide()
    {
        if (Preferences.GetInt("IsGuide") == 0)
            GetCom<GuideModule>()?.StartGuide();
    }
}
