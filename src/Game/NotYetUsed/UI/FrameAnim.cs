/*
 * Steps through mSprites by a timer and leaves the drawing to Show, which the two subclasses send
 * to an Image or a PictureRenderer. Play and mAutoPlay set _mStartPlay; OnFrame then moves the
 * index by one picture whenever the timer has run past 1 / mFrameRate, and at the end it stops and
 * calls cbOnSinglePlayFinished.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Shows one picture after the other.</summary>
public abstract class FrameAnim : SceneComponent
{
    [Authored] public Picture[] mSprites = [];
    /// <summary>A second.</summary>
    [Authored] public float mFrameRate = 30;
    [Authored] public bool mAutoPlay = true;
    [Authored] public bool mLoop;
    [Authored] public bool mReverse;

    bool _mStartPlay;
    int _mFrameIndex;
    float _mTimer;

    /// <summary>It has come to its end; told whether that was the first picture.</summary>
    public Action<bool>? cbOnSinglePlayFinished;

    protected abstract void Show(Picture picture);

    /// <summary>
    /// Or-ing keeps a Play that came before the start.
    /// </summary>
    protected override void OnStarted() => _mStartPlay |= mAutoPlay;

    /// <summary>On from where it is.</summary>
    public void Play(bool rev = false) => (_mStartPlay, mReverse) = (true, rev);

    public void ResetAndStop()
    {
        (_mStartPlay, _mFrameIndex) = (false, 0);
        if (mSprites.Length > 0)
            Show(mSprites[0]);
    }

    protected override void OnFrame()
    {
        if (!_mStartPlay || mSprites.Length == 0)
            return;
        if (_mTimer <= 1 / mFrameRate)
        {
            _mTimer += Clock.Delta;
            return;
        }
        _mTimer = 0;
        _mFrameIndex += mReverse ? -1 : 1;
        // With five pictures, 5 wraps to 0 and -1 to 4, so a loop does not reach the end below.
        if (mLoop)
            _mFrameIndex = (_mFrameIndex + mSprites.Length) % mSprites.Length;
        if (_mFrameIndex >= 0 && _mFrameIndex < mSprites.Length)
        {
            Show(mSprites[_mFrameIndex]);
            return;
        }
        // The index stays one step outside the pictures, so Play the other way resumes at the last
        // one shown.
        _mStartPlay = false;
        cbOnSinglePlayFinished?.Invoke(mReverse);
    }
}

/// <summary>On a control.</summary>
public class ImageFrameAnim : FrameAnim
{
    protected override void Show(Picture picture) => Object.Get<Image>()?.Picture = picture;
}

/// <summary>On a picture in the world.</summary>
public class SpriteRenderFrameAnim : FrameAnim
{
    protected override void Show(Picture picture) => Object.Get<PictureRenderer>()?.Picture = picture;
}
