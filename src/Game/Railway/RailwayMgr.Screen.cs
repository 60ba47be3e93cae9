using System;
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The railway's own screen: the way there and back, and the player's hand on the regulator.
public sealed partial class RailwayMgr
{
    const string Stick = JoystickMgr.Movement;
    const float CurtainSeconds = 0.8f;

    /// <summary>So far from the middle of the picture the engine may go: on a small ring the view rests.</summary>
    const float Slack = 2.5f;

    /// <summary>Where the camera looks, and the player listens.</summary>
    Transform m_TrsAim = null!;

    /// <summary>The sound of the running train; -1 when nobody hears it.</summary>
    int m_TrainSound = -1;

    /// <summary>The player looks at the railway.</summary>
    public bool isInRailwayScene { get; private set; }

    public void Move2Railway()
    {
        if (!m_IsLoaded)
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_RailwayLater"));
            return;
        }
        // The hometown, even if it is still loading, needs the same curtain.
        if (isInRailwayScene || FarmMgr.S.isSwitching || UIMgr.S.IsPanelWanted(UIID.HometownPanel))
            return;
        JoystickMgr.S.StopJoystick(Stick, true);
        GameplayMgr.S.EndBGM(GameplayMgr.RailwayMusic);
        UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)Enter);
        GameReports.Send(Define.EVENT_ENTERRAILWAY);
    }

    void Enter()
    {
        isInRailwayScene = true;
        UIMgr.S.ClosePanelAsUIID(UIID.BottomBarPanel);
        UIMgr.S.OpenPanel(UIID.RailwayMainPanel);
        SetLight(true);
        m_TrsAim = new SceneObject("Aim", null, m_ObjRoot!).Transform;
        // The yard is not heard meanwhile.
        m_TrsAim.Object.Add<AudioListener>();
        AudioMgr.S.PlaySound3D(AudioID.BGM_PASS, m_TrsAim.Object, loop: true);
        AimAnew();
        GameCamMgr.S.SetCustomTarget(m_TrsAim, 0);
        GameCamMgr.S.SetBrainPhysicsUpdate(false);
        RecoverItemByExpand();
        OpenCurtainSoon(static () => GameplayMgr.S.PlayBGM(GameplayMgr.RailwayMusic, 1), () =>
        {
            SetSteam();
            CheckItemsFinish();
        });
    }

    /// <summary>The train runs on.</summary>
    public void BackToMainGame()
    {
        if (!isInRailwayScene)
            return;
        isInRailwayScene = false;
        Rewards.Keep();
        GameplayMgr.S.EndBGM(FarmMgr.CurrentMusic);
        UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)Leave);
    }

    void Leave()
    {
        UIMgr.S.ClosePanelAsUIID(UIID.RailwayMainPanel);
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
        GameCamMgr.S.SetDefaultTarget(null);
        GameCamMgr.S.SetBrainPhysicsUpdate(true);
        m_TrsAim.Object.Destroy();
        SetLight(false);
        SetSteam();
        OpenCurtainSoon(FarmMgr.PlayMusic, static () => JoystickMgr.S.ActiveJoystick(Stick));
    }

    /// <summary>Behind the curtain the view need not travel from where it was.</summary>
    void AimAnew()
    {
        m_TrsAim.LocalPosition = Vector3.Zero;
        Aim();
    }

    /// <summary>The world has its own hours.</summary>
    void SetLight(bool isOn) => m_ObjRoot!.Get<LocalLight>()!.IsEnabled = isOn;

    void Aim()
    {
        var way = m_MoveHandlers[0].ctrller.Transform.LocalPosition - m_TrsAim.LocalPosition;
        m_TrsAim.LocalPosition += way * MathF.Max(0, 1 - Slack / way.Length());
    }

    void OpenCurtainSoon(Action playMusic, Action then) => this.CallWithDelay(() =>
    {
        playMusic();
        EventSystem.S.Send(EventID.OnSceneLoaded);
        then();
    }, CurtainSeconds);

    /// <summary>The faster it runs, the quicker it puffs.</summary>
    void SetSteam()
    {
        if (m_MoveHandlers.Count == 0)
            return;
        var (engine, isHeard) = (m_MoveHandlers[0].ctrller, isInRailwayScene && m_IsRunning && !isStageOver);
        engine.m_PsSteam?.Emits = isHeard;
        if (!isHeard)
        {
            AudioMgr.S.Stop(m_TrainSound);
            m_TrainSound = -1;
            return;
        }
        if (m_TrainSound < 0)
            m_TrainSound = AudioMgr.S.PlaySound3D(AudioID.AUDIO_TRAIN, engine.Object, 20, 50, loop: true);
        AudioMgr.S.SetPitch(m_TrainSound, 0.8f + 0.25f * (m_SpdVal / m_SpdMin - 1));
    }

    // As long as the railway's panel is open.
    public void OpenTouch()
    {
        Touches.Began += OnTouchStart;
        Touches.Ended += OnTouchUp;
    }

    public void CloseTouch()
    {
        Touches.Began -= OnTouchStart;
        Touches.Ended -= OnTouchUp;
        m_Touching = false;
        InitMovement();
        SetupSpd();
    }

    void OnTouchStart(PointerEvent touch)
    {
        if (touch.IsOverInterface)
            return;
        if (Data.fuelNum >= 1)
            m_Touching = true;
        else
            UIMgr.S.OpenPanel(UIID.RailwaySupplyPanel);
    }

    void OnTouchUp(PointerEvent touch) => m_Touching = false;
}
