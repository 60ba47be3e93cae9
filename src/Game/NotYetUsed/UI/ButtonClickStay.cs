/*
 * Repeats clickAction while the pointer is held down. Pressing starts a routine, stopping any
 * earlier one so that two never click together; releasing or disabling the component stops it.
 */
using System;
using System.Collections;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A button that goes on clicking while it is held, faster and faster.</summary>
public class ButtonClickStay : SceneComponent, IPointerDown, IPointerUp
{
    const float First = 0.95f, Faster = 0.25f, Shortest = 0.1f;

    public Action? clickAction;

    Button? btn;
    Routine? clicking;

    protected override void OnCreated() => btn = Object.Get<Button>();
    protected override void OnDisabled() => clicking?.Stop();

    public void OnPointerDown(PointerEvent pointer)
    {
        clicking?.Stop();
        clicking = StartRoutine(Click());
    }

    public void OnPointerUp(PointerEvent pointer) => clicking?.Stop();

    IEnumerator Click()
    {
        // Without a Button, or once it is not interactable, the loop ends, and only a new press
        // starts it again.
        for (var interval = First; btn is { IsInteractable: true };)
        {
            // Shortened before the wait, so the pauses run 0.7, 0.45, 0.2 and then 0.1 seconds;
            // the first click comes at once.
            interval = MathF.Max(interval - Faster, Shortest);
            clickAction?.Invoke();
            yield return Wait.Seconds(interval);
        }
    }
}
