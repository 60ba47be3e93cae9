namespace Quillmar.Engine;

/// <summary>Is on or off, and changes with every tap.</summary>
public class Toggle : SceneComponent, IPointerClick
{
    /// <summary>Shown while it is on.</summary>
    [Authored] public SceneObject? Mark;

    /// <summary>Shown while it is off.</summary>
    [Authored] public SceneObject? OffMark;

    /// <summary>Of its members only one is on.</summary>
    [Authored] public ToggleGroup? Group;
    [Authored] public bool IsInteractable = true;
    [Authored] public readonly Listeners<bool> Changed = new();
    [Authored] bool isOn;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value)
                return;
            SetSilently(value);
            if (value)
                Group?.LeaveOnly(this);
            Changed.Tell(value);
        }
    }

    /// <summary>Nobody is told.</summary>
    public void SetSilently(bool value)
    {
        isOn = value;
        Mark?.SetActive(value);
        OffMark?.SetActive(!value);
    }

    protected internal override void OnCreated() => SetSilently(isOn);

    public void OnPointerClick(PointerEvent pointer)
    {
        // The chosen one of a group is not given up, but replaced.
        if (IsInteractable && CanvasGroup.Allows(Transform) && !(isOn && Group is { AllowsNone: false }))
            IsOn = !isOn;
    }
}
