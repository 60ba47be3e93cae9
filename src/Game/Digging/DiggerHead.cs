using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player's machine underground, steered by the joystick. The saw cuts whatever lies in its way, the cleaner draws the loose
/// pieces in. It works in fixed steps, so that it digs alike however fast the game is drawn.
/// </summary>
public sealed partial class DiggerHead : SceneComponent
{
    const float LeastInput = 0.1f;

    /// <summary>Less earth than this in its way does not slow it down.</summary>
    const float LeastArea = 0.01f;

    /// <summary>However hard the ground, it always gets on a little.</summary>
    const float Crawl = 0.5f;

    /// <summary>Half as wide as what the cleaner moves through.</summary>
    const float CleanerRadius = 0.5f;
    const float OfferSeconds = 10;

    public DiggerState state { get; private set; }

    /// <summary>Earth gives way right now.</summary>
    public bool digging { get; private set; }

    /// <summary>Through earth, at equal power and at most, and through air.</summary>
    public float moveSpeed = 5, basicSpeed = 5, emptySpeed = 6;

    Vector2 m_InputVec;
    double m_ShowWindomTime;
    int m_Energy, m_CurCreateStoneCount;

    /// <summary>It does not move any more: the visit is over.</summary>
    bool isOver;

    static DigData Data => PlayerInfoMgr.data.digData;
    static DigGameMgr Manager => DigGameMgr.S;

    internal Vector2 place
    {
        get => new(Transform.Position.X, Transform.Position.Y);
        private set => Transform.Position = new(value, Transform.Position.Z);
    }

    /// <summary>One for each stone that is cut or gathered. Without any it stands still, and the player is offered more.</summary>
    public int energy
    {
        get => m_Energy;
        set
        {
            m_Energy = value;
            if (value <= 0 && Clock.Now - m_ShowWindomTime > OfferSeconds)
                OfferOil();
            Data.SetEnergy(value);
            EventSystem.S.Send(DigEvt.OnDigEnergyChange, value);
        }
    }

    void OfferOil()
    {
        m_ShowWindomTime = Clock.Now;
        if (Data.dailyRemainAdOilTimes > 0)
            UIMgr.S.OpenPanel(UIID.DigLackPanel, LackType.Oil);
        else
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_DigEmpty"));
    }

    protected override void OnEnabled() => EventSystem.S.Register(DigEvt.OnDigEnergyForceUpdate, OnDigEnergyForceUpdate);

    protected override void OnDisabled()
    {
        EventSystem.S.UnRegister(DigEvt.OnDigEnergyForceUpdate, OnDigEnergyForceUpdate);
        Silence();
    }

    void OnDigEnergyForceUpdate(int key, params object[] args)
    {
        m_Energy = args.Int(0);
        EventSystem.S.Send(DigEvt.OnDigEnergyChange, m_Energy);
    }

    protected override void OnStarted()
    {
        LoadStones();
        Change2Dig();
        JoystickMgr.S.ActiveJoystick(JoystickMgr.Movement);
        m_CurLevelInfo = TDDigLevelInfoTable.Find(Data.digLevel);
        m_Energy = Data.diggerEnergy;
        EventSystem.S.Send(DigEvt.OnDigEnergyChange, m_Energy);
    }

    internal void Stop()
    {
        (isOver, m_InputVec, digging) = (true, default, false);
        Silence();
    }

    protected override void OnFixedStep()
    {
        digging = false;
        m_InputVec = isOver ? default : ReadStick();
        if (m_InputVec == default)
            return;
        if (m_Energy <= 0)
        {
            energy = 0;
            m_InputVec = default;
        }
        else if (state == DiggerState.Cleaner)
            MoveAndGather();
        else
            MoveAndDig();
    }

    static Vector2 ReadStick()
    {
        if (Joystick.Find(JoystickMgr.Movement) is not { IsHeld: true } stick)
            return default;
        var way = new Vector2(stick.Horizontal, stick.Vertical);
        return way.Length() < LeastInput ? default : Vector2.Normalize(way);
    }

    void MoveAndDig()
    {
        var pit = Manager.pit;
        var ahead = pit.KeepInside(place + m_InputVec * emptySpeed * Clock.Step, colliderRadius);
        digging = pit.EarthIn(ahead, shovelRadius) > LeastArea;
        var goal = place + m_InputVec * (digging ? MathF.Max(Crawl, moveSpeed) : emptySpeed) * Clock.Step;
        place = pit.KeepInside(goal, colliderRadius);
        if (place.Y - goal.Y > 0.001f)
            Manager.TellGateClosed();
        Dig();
        Manager.Touch(place, colliderRadius);
        Manager.LevelAt(place.Y - colliderRadius)?.Feel(this);
    }

    /// <summary>Takes away the earth under the saw. False if there was none.</summary>
    public bool Dig()
    {
        var area = Manager.Cut(place, shovelRadius);
        if (area <= 0)
            return false;
        Manager.curDigArea += area;
        MakeStones(GetCountByArea(Manager.curDigArea));
        createEffectInterval -= Clock.Step;
        if (createEffectInterval < 0)
            ThrowCrumbs();
        return true;
    }

    public static int GetCountByArea(float area) => (int)(area / DigDefine.FLOOR_TARGET_AREA * DigDefine.FLOOR_STONES);

    void MoveAndGather()
    {
        place = Manager.pit.PushOut(place + m_InputVec * emptySpeed * Clock.Step, CleanerRadius);
        drawn.Clear();
        foreach (var piece in Manager.heap.Pieces)
        {
            var away = piece.place - place;
            if (away.Length() is var distance && distance < cleanRange && Vector2.Dot(away, m_InputVec) > distance * 0.5f)
                drawn.Add(piece);
        }
        foreach (var piece in drawn)
            piece.Move2Head(goCleaner.Transform, curCleanSpd, Vector2.Distance(piece.place, place));
    }

    readonly List<DiggerPiece> drawn = [];

    /// <summary>The cleaner has swallowed it.</summary>
    internal void OnPieceArrived(DiggerPiece piece)
    {
        energy--;
        TasteOf(piece);
    }
}

/// <summary>The tool that the player uses underground.</summary>
public enum DiggerState { None, Dig, Cleaner }
