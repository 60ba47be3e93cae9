/*
 * Shows a tappable icon and runs the caller's action on a tap: Show sets picture, action and name
 * before popping up, and Hide undoes this.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An icon over a place that can be tapped.</summary>
public class BubbleEntry : TappedBubble
{
    readonly PopUp m_PopUp = new(0.2f, 0.1f);
    readonly LatePicture m_Picture = new();
    Action? m_Callback;

    /// <summary>
    /// The base takes isShown from this flag, so a new bubble counts as hidden until Show.
    /// </summary>
    protected override void OnCreated() => m_Icon.Object.SetActive(false);

    public void Show(string name, AbstractPage panel, Action callback)
    {
        panel.FindSpriteAsync(name, m_Picture.For(m_Icon));
        m_Callback = callback;
        // The first steps of the game find it by this name.
        m_Icon.Object.Name = name.Contains("Machine") ? "machine" : name.Contains("Employment") ? "role" : "default";
        m_Icon.Object.SetActive(true);
        m_PopUp.Show(Transform, () => EventSystem.S.Send(EngineEventID.OnPanelUpdate));
    }

    public void Hide(Action? callback)
    {
        // Cleared before the shrinking starts, so that a tap during it does nothing.
        m_Callback = null;
        m_PopUp.Hide(Transform, () =>
        {
            // Left until the callback, for the icon must be seen shrinking.
            m_Icon.Object.SetActive(false);
            callback?.Invoke();
        });
    }

    protected override void OnClickButton() => m_Callback?.Invoke();
}
