using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Rules over everything on and below its object.</summary>
public class CanvasGroup : SceneComponent
{
    /// <summary>At 0 it cannot be touched either.</summary>
    [field: Authored]
    public float Alpha { get; set => Change(ref field, value); } = 1;

    [field: Authored]
    public bool IsGray { get; set => Change(ref field, value); }

    /// <summary>Switched off, touches go through.</summary>
    [field: Authored]
    public bool TakesTouches { get; set => Change(ref field, value); } = true;

    /// <summary>Switched off, no button, toggle or slider in it can be used.</summary>
    [field: Authored]
    public bool IsInteractable
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            TellButtons();
        }
    } = true;

    /// <summary>Whether a control can be used: no group around it is switched off, and it is not on its way out.</summary>
    internal static bool Allows(Transform at) => !IsOff(at) && !IsLeaving(at);

    internal static bool IsOff(Transform? at)
    {
        for (; at != null; at = at.Parent)
            if (at is RectTransform { Group.IsInteractable: false })
                return true;
        return false;
    }

    internal static bool IsLeaving(Transform? at)
    {
        for (; at != null; at = at.Parent)
            if (at is RectTransform { IsLeaving: true })
                return true;
        return false;
    }

    /// <summary>False if nothing is left to be seen.</summary>
    internal bool Apply(ref View view)
    {
        view.Alpha *= Alpha;
        view.IsGray |= IsGray;
        view.TakesTouches &= TakesTouches;
        return view.Alpha > 0;
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsActiveAndEnabled)
            this.RectTransform.DrawnBy?.MarkChanged();
    }

    /// <summary>Buttons show whether they can be used.</summary>
    void TellButtons()
    {
        foreach (var button in Object.GetAllBelow<Button>())
            button.ShowState();
    }

    protected internal override void OnEnabled()
    {
        this.RectTransform.Group = this;
        Canvas.FindDrawing(Transform)?.MarkChanged();
        if (!IsInteractable)
            TellButtons();
    }

    protected internal override void OnDisabled()
    {
        this.RectTransform.Group = null;
        this.RectTransform.DrawnBy?.MarkChanged();
        if (!IsInteractable)
            TellButtons();
    }
}
