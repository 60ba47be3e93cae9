using System;

namespace Quillmar.Engine;

/// <summary>One frame of the game, in its fixed order. A window calls it 60 times a second, a test as fast as it can.</summary>
public static class GameLoop
{
    static GameLoop() => Statics.OnReset(() => (Draw, IsInFrame) = (null, false));

    /// <summary>Paints the finished frame; none without a window.</summary>
    public static Action? Draw { get; set; }

    public static bool IsInFrame { get; private set; }

    public static void Frame(double seconds = 1.0 / 60)
    {
        IsInFrame = true;
        Effort.Begin();
        Clock.BeginFrame(seconds);
        MainThread.Run();
        Input.BeginFrame();
        Guard.Run(Interface.TakeInput);
        while (Clock.BeginStep())
        {
            HookLists.FixedStep();
            Tweens.AdvanceStep();
            Effort.Count(Work.Scripts);
            Physics.Step();
            Effort.Count(Work.Physics);
            Clock.EndStep();
        }
        PathRequester.AnswerWaiting();
        HookLists.Frame();
        Routines.Advance();
        Tweens.Advance();
        Animations.Advance();
        HookLists.LateFrame();
        Cameras.Follow();
        Guard.Run(Interface.Arrange);
        Audio.Advance();
        Effort.Count(Work.Scripts);
        if (Draw is { } draw)
            Guard.Run(draw);
        Effort.Count(Work.Drawing);
        Scenes.DestroyDoomed();
        Input.EndFrame();
        IsInFrame = false;
        SavedGame.Advance();
        Effort.End();
    }
}
