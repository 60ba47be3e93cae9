using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The gate over a floor. It stays closed until enough ground has been dug above, and tells the digger how hard the floor is.
/// </summary>
public sealed class DigLevel : SceneComponent
{
    /// <summary>The gate's upper edge, from the middle of the floor: a little earth lies free above it.</summary>
    const float Edge = 9.5f;
    const float SlideSeconds = 0.6f;

    /// <summary>Where crystals and veins can lie.</summary>
    [Authored] public List<Transform> lstMinePos = null!;
    [Authored] public Transform m_TrsLeft = null!, m_TrsRight = null!, m_TrsLock = null!;

    /// <summary>How much of the ground that opens it has been dug.</summary>
    [Authored] public TextRenderer m_TxtShare = null!;

    public TDDigLevelInfo? levelInfo { get; private set; }
    public int level { get; private set; }
    public bool isOpen { get; private set; }

    bool isShown;

    internal float top => Transform.Position.Y + Edge;
    internal float bottom => Transform.Position.Y - DigPit.FloorHeight / 2;

    public void Init(TDDigLevelInfo tdData)
    {
        (levelInfo, level) = (tdData, tdData.id);
        EventSystem.S.Register(DigEvt.OnDigLevelChange, OnDigLevelChange);
        isOpen = DigGameMgr.S.curMaxLevel >= level;
        // A visit begins on the deepest floor: its gate gives way at the first cut, and the player has seen it open before.
        isShown = level > PlayerInfoMgr.data.digData.digLevel;
        foreach (var part in (Transform[])[m_TrsLeft, m_TrsRight, m_TrsLock])
            part.Object.SetActive(isShown);
    }

    /// <summary>It no longer listens.</summary>
    public void Close() => EventSystem.S.UnRegister(DigEvt.OnDigLevelChange, OnDigLevelChange);

    protected override void OnDestroyed() => Close();

    public void OnDigLevelChange(int key, params object[] args)
    {
        if (isOpen || DigGameMgr.S.curMaxLevel < level)
            return;
        isOpen = true;
        if (isShown)
            SlideApart();
    }

    void SlideApart()
    {
        AudioMgr.S.PlaySound(AudioID.AUDIO_DIG_GATE);
        DigGameMgr.S.virtualCamera.Shake(0.1f);
        m_TrsLock.ScaleTo(0, SlideSeconds / 2).Eased(Ease.InBack);
        var half = m_TrsRight.LocalPosition.X;
        Tweens.Value(1, 0, SlideSeconds, share =>
        {
            // Each half goes into its wall.
            (m_TrsLeft.LocalScale, m_TrsRight.LocalScale) = (new(share, 1, 1), new(-share, 1, 1));
            (m_TrsLeft.LocalPosition, m_TrsRight.LocalPosition) =
                (m_TrsLeft.LocalPosition with { X = half * (share - 2) }, m_TrsRight.LocalPosition with { X = half * (2 - share) });
        }).Eased(Ease.InOutCubic).For(this);
        FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_DigOpen"));
    }

    /// <summary>The digger is on this floor.</summary>
    internal void Feel(DiggerHead head)
    {
        if (isOpen && levelInfo != null)
            head.SetCurLevelPower(levelInfo.diggerPower, levelInfo);
    }

    /// <param name="share">From 0 to 1.</param>
    internal void ShowShare(float share) =>
        m_TxtShare.Text = TDLanguageTable.GetFormat("Text_DigShare", Math.Clamp((int)(share * 100), 0, 99));
}
