/*
 * Fades a set of images in and out, either by endless sequences begun on creation or by bursts
 * that ShowOnce and ShowLoop start. OnCreated settles the list of stars first, and both ways then
 * work on it. Random times for each star keep them out of step.
 */
using System.Collections;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Lets stars twinkle, each at its own pace.</summary>
public class StarAnim : SceneComponent
{
    /// <summary>None: every image on and below the object.</summary>
    [Authored] public Image[] m_Stars = [];
    [Authored] public bool m_IsAutoPlay = true;

    protected override void OnCreated()
    {
        if (m_Stars.Length == 0)
            m_Stars = [.. Object.GetAllBelow<Image>()];
        if (!m_IsAutoPlay)
            return;
        foreach (var star in m_Stars)
            Tweens.Sequence().Append(star.FadeTo(0, RandomHelper.Range(1f, 2f)))
                .Append(star.FadeTo(1, RandomHelper.Range(0.5f, 2f))).Looped().Delayed(RandomHelper.Range(1f, 4f));
    }

    public void ShowOnce()
    {
        foreach (var star in m_Stars)
            Twinkle(star, 1, RandomHelper.Range(0.2f, 0.5f), RandomHelper.Range(0.5f, 1f));
    }

    public void ShowLoop()
    {
        // A second call replaces the running loop instead of adding another beside it.
        StopRoutines();
        StartRoutine(Loop());
    }

    IEnumerator Loop()
    {
        while (true)
        {
            foreach (var star in m_Stars)
                Twinkle(star, 0.8f, RandomHelper.Range(0.2f, 0.3f), RandomHelper.Range(0.5f, 0.6f));
            // The longest burst takes 0.8 + 0.3 + 0.6 = 1.7 seconds, so it ends before the next
            // round kills its tween.
            yield return Wait.Seconds(1.8f);
        }
    }

    static void Twinkle(Image star, float delay, float up, float down)
    {
        Tweens.Kill(star);
        Tweens.Sequence().Append(star.FadeTo(1, up)).Append(star.FadeTo(0, down)).Delayed(delay);
    }
}
