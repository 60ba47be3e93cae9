/*
 * Shows a text over a place, with PopUp doing the showing and hiding.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What opens a place that is still closed.</summary>
public class UnlockTip : WorldUIBindPos
{
    [Authored] public Label m_TxtDes = null!;

    readonly PopUp m_PopUp = new(0.2f, 0.1f);

    public void Show(string des)
    {
        m_TxtDes.Text = des;
        // Makes listeners such as WatchTrigger look again.
        m_PopUp.Show(Transform, () => EventSystem.S.Send(EngineEventID.OnPanelUpdate));
    }

    /// <summary>
    /// WorldNormalUIPanel recycles the tip in this callback.
    /// </summary>
    public void Hide(Action? callback) => m_PopUp.Hide(Transform, callback);
}
