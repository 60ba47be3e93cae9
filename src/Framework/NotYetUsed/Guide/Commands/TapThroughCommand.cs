using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Blocks all panels but for one control, to which it brings the player's taps itself.</summary>
public abstract class TapThroughCommand : AbstractGuideCommand
{
    static readonly List<Graphic> m_Result = [];

    bool m_HasDown;

    protected Transform? m_TargetButton { get; private set; }

    /// <summary>The finger came up on the control on which it had gone down.</summary>
    protected abstract void OnTap();

    protected void Watch(Transform? target)
    {
        // The finder may have found the picture on a button.
        m_TargetButton = target?.Object.GetAbove<Button>()?.Transform ?? target;
        if (target == null)
            return;
        m_HasDown = false;
        UIMgr.S.topPanelHideMask = PanelHideMask.UnInteractive;
        AppLoopMgr.S.onUpdate += Update;
    }

    protected void StopWatching()
    {
        UIMgr.S.topPanelHideMask = PanelHideMask.None;
        AppLoopMgr.S.onUpdate -= Update;
    }

    /// <summary>As if no guide had stood between the finger and the control.</summary>
    protected void Click()
    {
        if (!m_TargetButton.Exists())
            return;
        Touches.SendClick(m_TargetButton.Object);
        Touches.SendUp(m_TargetButton.Object);
    }

    void Update()
    {
        if (!m_TargetButton.Exists())
        {
            StopWatching();
            return;
        }
        // While nobody can see the control, nobody may be held up by it.
        UIMgr.S.topPanelHideMask = m_TargetButton.Object is { IsActive: true, Layer: not Interface.HiddenLayer }
            ? PanelHideMask.UnInteractive : PanelHideMask.None;
        if (Input.PointerWentDown() && IsPointerInTarget())
        {
            m_HasDown = true;
            Touches.SendDown(m_TargetButton.Object);
        }
        if (!m_HasDown || !Input.PointerWentUp())
            return;
        m_HasDown = false;
        if (IsPointerInTarget())
            OnTap();
        else
            Touches.SendUp(m_TargetButton.Object);
    }

    bool IsPointerInTarget()
    {
        if (m_TargetButton?.Object.GetAbove<TouchCaster>() is not { } caster)
            return false;
        caster.Cast(Input.Pointer, m_Result);
        var isInside = m_Result.Exists(hit => IsBelow(hit.Transform));
        m_Result.Clear();
        return isInside;
    }

    bool IsBelow(Transform? hit) => hit != null && (hit == m_TargetButton || IsBelow(hit.Parent));
}
