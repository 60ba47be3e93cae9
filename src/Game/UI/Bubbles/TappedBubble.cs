/*
 * Ties the button to OnClickButton for as long as the bubble is enabled.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A bubble that the player taps.</summary>
public abstract class TappedBubble : YieldingBubble, IWalkable
{
    [Authored] public Image m_Icon = null!;
    [Authored] public Button m_Click = null!;

    /// <summary>
    /// The icon decides, since the bubble's own object can be active while the icon is off.
    /// </summary>
    protected override bool isShown => m_Icon.Object.IsActive;

    protected abstract void OnClickButton();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_Click.Clicked.Add(OnClickButton);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Without this, a bubble enabled again would answer one tap twice.
        m_Click.Clicked.Remove(OnClickButton);
    }
}
