using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Its buttons are filled by code, as many as there are children. Words stand in children called "Text".</summary>
public sealed class PopupMenu : CustomPopopMeau
{
    /// <summary>Points up when the menu is open.</summary>
    [Authored] public Image? m_DirImage;

    protected override float Gap => 5;

    protected override int CountButtons() => m_ButtonCount;

    public string controllerButtonText { set => Write(m_ControllerButton.Transform, value); }

    /// <summary>False if all are in use.</summary>
    public bool AddSubButton(string name, Action? l)
    {
        if (AddCustomSubButton(l) is not { } slot)
            return false;
        Write(slot, name);
        return true;
    }

    /// <summary>For a button whose look is the caller's matter. None if all are in use.</summary>
    public Transform? AddCustomSubButton(Action? l)
    {
        if (m_ContextRoot == null || m_ButtonCount >= m_ContextRoot.ChildCount)
            return null;
        var slot = Slot(m_ButtonCount++);
        if (slot.Object.Get<Button>() is { } button)
        {
            button.Clicked.Clear();
            if (l != null)
                button.Clicked.Add(l);
        }
        return slot;
    }

    /// <summary>They keep their words until they are used again.</summary>
    public void ResetSubButtons() => m_ButtonCount = 0;

    static void Write(Transform button, string text)
    {
        if (button.Find("Text")?.Object.Get<Label>() is { } label)
            label.Text = text;
        else
            Log.e("Not Find Text On:" + button.Object.Name);
    }

    public void RotateDirImage(Vector3 angle, float duration) => Turn(m_DirImage, angle.Z, duration);

    protected override void OnMoving(float seconds) => Turn(m_DirImage, m_CurrentState == eState.kPop ? 180 : 0, seconds);
}
