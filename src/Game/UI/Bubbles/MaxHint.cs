using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player cannot carry more.</summary>
public class MaxHint : WorldUIBindTransform
{
    /// <summary>Over the player's head, and over the arrow that rides there while he is led.</summary>
    const float Low = 2.2f, High = 4.1f;

    readonly PopUp m_PopUp = new(0.3f);

    static float Height => FarmGuideMgr.S.goArrowMan is { isSeen: true } ? High : Low;

    public void Show(Transform player)
    {
        worldOffset = new(0, Height, 0);
        followTransform = player;
        Object.SetActive(true);
        m_PopUp.Show(Transform);
    }

    protected override void OnFrame()
    {
        var way = Height - worldOffset.Y;
        if (way != 0)
            worldOffset += new Vector3(0, MathF.Abs(way) < 0.01f ? way : way * MathF.Min(1, 10 * Clock.FrameDelta), 0);
    }

    public void Hide() => m_PopUp.Hide(Transform, () => Object.SetActive(false));
}
