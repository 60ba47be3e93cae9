using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>One of several texts, chosen from a list that opens with a tap.</summary>
public class DropDown : SceneComponent, IPointerClick
{
    /// <summary>Shows the chosen text.</summary>
    [Authored] public Label Caption = null!;

    /// <summary>Switched on while it is open. Holds the item's parent.</summary>
    [Authored] public RectTransform List = null!;

    /// <summary>The template of an entry, with a toggle that is on for the chosen one and a label. It is switched off.</summary>
    [Authored] public Toggle Item = null!;
    /// <summary>The frame of the list around its entries, and the gap between them. A short list is lower than its layout says.</summary>
    [Authored] public float Frame, Gap;
    [Authored] public bool IsInteractable = true;
    [Authored] public readonly Listeners<int> Changed = new();
    [Authored] List<string> options = [];
    [Authored] int value;

    readonly List<Toggle> entries = [];
    float highest;

    public bool IsOpen { get; private set; }

    public IReadOnlyList<string> Options => options;

    /// <summary>The index of the chosen text.</summary>
    public int Value
    {
        get => value;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            if (this.value == value)
                return;
            SetSilently(value);
            Changed.Tell(value);
        }
    }

    public void SetSilently(int index)
    {
        value = index;
        Show();
    }

    public void SetOptions(IEnumerable<string> texts)
    {
        Close();
        options = [.. texts];
        value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
        Show();
    }

    protected internal override void OnCreated()
    {
        highest = List.Height;
        Item.Object.SetActive(false);
        List.Object.SetActive(false);
        Show();
    }

    protected internal override void OnDisabled() => Close();

    void Show() => Caption.Text = value < options.Count ? options[value] : "";

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsOpen)
            Close();
        else if (IsInteractable && CanvasGroup.Allows(Transform))
            Open();
    }

    public void Open()
    {
        if (IsOpen)
            return;
        IsOpen = true;
        for (var i = 0; i < options.Count; i++)
        {
            var (index, entry) = (i, Templates.Instantiate(Item, Item.Transform.Parent));
            entry.SetSilently(i == value);
            if (entry.Object.GetBelow<Label>(includeInactive: true) is { } label)
                label.Text = options[i];
            entry.Changed.Add(_ => Choose(index));
            entry.Object.SetActive(true);
            entries.Add(entry);
        }
        List.Height = MathF.Min(highest, Frame + options.Count * (Item.RectTransform.Height + Gap) - Gap);
        List.Object.SetActive(true);
        if (value < entries.Count && List.Object.GetBelow<ScrollView>() is { } scroll)
        {
            // The chosen one is in sight from the first moment.
            Arrangement.Rebuild(List);
            scroll.Show(entries[value].RectTransform);
        }
        Touches.Began += CloseOutside;
    }

    public void Close()
    {
        if (!IsOpen)
            return;
        IsOpen = false;
        Touches.Began -= CloseOutside;
        List.Object.SetActive(false);
        foreach (var entry in entries)
            entry.Object.Destroy();
        entries.Clear();
    }

    void Choose(int index)
    {
        Close();
        Value = index;
    }

    void CloseOutside(PointerEvent pointer)
    {
        if (!List.Contains(pointer.Position) && !this.RectTransform.Contains(pointer.Position))
            Close();
    }
}
