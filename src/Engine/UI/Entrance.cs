using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Lets its object come and go in style; whatever is <see cref="Arriving"/> below it does so in its own way. Elements are
/// shown and hidden by name, all of one name together. It keeps its own pace while the game runs faster.
/// </summary>
public class Entrance : SceneComponent
{
    public const string Uncategorized = "Uncategorized";

    const float FadeSeconds = 0.15f, ScaleLeaving = 0.85f;

    /// <summary>So early in its coming nobody sees it yet, but its pictures are asked for; and so long it waits for them at most.</summary>
    const float Glimpse = 0.0005f, MostPatience = 0.3f;

    static readonly List<Entrance> all = [];

    static Entrance() => Statics.OnReset(all.Clear);

    [Authored] public string ElementName = "";
    [Authored] public string Category = Uncategorized;
    [Authored] public bool StartsHidden;
    [Authored] public bool PlaysAtStart;

    /// <summary>Switched off, it is seen in full until it is gone: what lies on it moves away by itself.</summary>
    [Authored] public bool Fades = true;
    [Authored] public float LeaveSeconds = 0.15f;

    /// <summary>
    /// Its controls cannot be used before it has arrived: the second half of a double tap was meant for what lay there before.
    /// </summary>
    [Authored] public bool WaitsWithControls;

    /// <summary>On its way in, there, on its way out, gone.</summary>
    [Authored] public readonly Listeners Coming = new(), Arrived = new(), Leaving = new(), Gone = new();

    readonly List<EntranceStep> steps = [];

    /// <summary>0 while it is there, 1 when it is gone.</summary>
    float left;

    /// <summary>There or on its way in.</summary>
    public bool IsVisible { get; private set; } = true;

    /// <summary>On its way in or out.</summary>
    public bool IsMoving { get; private set; }

    /// <summary>How far it has faded in.</summary>
    public float Alpha => this.RectTransform.Passage.Alpha;

    /// <summary>Shows all elements of that name. Those that are there already stay as they are, and nobody is told.</summary>
    public static void Show(string name, string category = Uncategorized)
    {
        foreach (var element in Find(name))
            if (element.Category == category)
                element.Come();
    }

    /// <summary>The same for the way out.</summary>
    public static void Hide(string name, bool instantly = false)
    {
        foreach (var element in Find(name))
            element.Leave(instantly);
    }

    static List<Entrance> Find(string name) => all.FindAll(element => element.ElementName == name);

    protected internal override void OnCreated()
    {
        all.Add(this);
        // What comes late in a frame is drawn before it starts: it would flash up, whole, for one picture.
        if (PlaysAtStart)
            SetLeft(1);
    }

    protected internal override void OnDestroyed() => all.Remove(this);

    protected internal override void OnStarted()
    {
        if (!PlaysAtStart)
            return;
        (IsVisible, left) = (false, 1);
        Come();
    }

    /// <summary>Brings it into the state in which it is to start.</summary>
    public void Initialize()
    {
        Tweens.Kill(this);
        Settle();
        IsMoving = false;
        (IsVisible, this.RectTransform.IsLeaving) = (!StartsHidden, false);
        SetLeft(StartsHidden ? 1 : 0);
    }

    void Come()
    {
        if (IsVisible)
            return;
        IsVisible = true;
        Tweens.Kill(this);
        var isBack = left < 1;
        if (!isBack)
        {
            SetLeft(0);
            EntranceStep.Collect(Transform, steps);
            Move(0);
        }
        this.RectTransform.IsLeaving = WaitsWithControls;
        Coming.Tell();
        if (!IsVisible)
            return;
        if (isBack)
            Play(left, 0, left * LeaveSeconds, SetLeft, Arrived);
        else if (Fades && Interface.LacksPictures != null)
            AwaitPictures();
        else
            Enter();
    }

    /// <summary>It comes whole, not its letters before their paper.</summary>
    void AwaitPictures()
    {
        IsMoving = true;
        Move(Glimpse);
        var frame = Clock.FrameCount;
        var waiting = Tweens.Value(0, 1, MostPatience, _ => { }).OnClock(TweenClock.Real).For(this).OnComplete(Enter);
        waiting.OnStep(() =>
        {
            if (Clock.FrameCount > frame && Interface.LacksPictures != true)
                waiting.Complete();
        });
    }

    void Enter()
    {
        var seconds = FadeSeconds;
        foreach (var step in steps)
            seconds = MathF.Max(seconds, step.End);
        Play(0, seconds, seconds, Move, Arrived);
    }

    void Leave(bool instantly)
    {
        if (!IsVisible)
            return;
        IsVisible = false;
        Tweens.Kill(this);
        Settle();
        this.RectTransform.IsLeaving = true;
        // Sent away while it still comes, it would flash up whole.
        if (Fades)
            left = 1 - Alpha;
        Leaving.Tell();
        if (!IsVisible)
            Play(left, 1, instantly ? 0 : LeaveSeconds, SetLeft, Gone);
    }

    void Play(float from, float to, float seconds, Action<float> show, Listeners end)
    {
        IsMoving = true;
        Tweens.Value(from, to, seconds, show).OnClock(TweenClock.Real).For(this).OnComplete(() =>
        {
            (IsMoving, this.RectTransform.IsLeaving) = (false, !IsVisible);
            end.Tell();
        });
    }

    /// <summary>So many seconds after it began to come.</summary>
    void Move(float time)
    {
        this.RectTransform.Passage = Passage.There with { Alpha = Fades ? MathF.Min(1, time / FadeSeconds) : 1 };
        foreach (var step in steps)
            step.Show(time);
    }

    /// <summary>Everything in it stands where it belongs.</summary>
    void Settle()
    {
        foreach (var step in steps)
            step.Show(step.End);
        steps.Clear();
    }

    void SetLeft(float share)
    {
        left = share;
        this.RectTransform.Passage = Passage.There with { Alpha = Fades ? 1 - share : share < 1 ? 1 : 0 };
        foreach (var part in Object.GetAllBelow<Arriving>())
            if (part.How == Arrival.Grow)
                part.RectTransform.Passage = Passage.There with { Scale = float.Lerp(1, ScaleLeaving, share) };
    }
}
