using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Places the children of its object, before the frame is drawn. What is switched off leaves no gap.</summary>
public abstract class ChildLayout : SceneComponent, IArranged
{
    static readonly List<RectTransform> items = [];

    /// <summary>Its object becomes as large as what it holds.</summary>
    [Authored] public bool FitsSize = true;

    protected internal override void OnEnabled()
    {
        this.RectTransform.Layout = this;
        MarkChanged();
    }

    protected internal override void OnDisabled() => this.RectTransform.Layout = null;

    /// <summary>To be called when its own settings have changed.</summary>
    public void MarkChanged() => Arrangement.Mark(this);

    void IArranged.Arrange()
    {
        items.Clear();
        for (var i = 0; i < Transform.ChildCount; i++)
            if (Transform.GetChild(i) is RectTransform { IsFree: false, Object: { IsSelfActive: true, IsDoomed: false } } item)
                items.Add(item);
        var size = Place(items);
        if (FitsSize)
            this.RectTransform.Size = size;
    }

    /// <summary>Answers the room that they take.</summary>
    protected abstract Vector2 Place(List<RectTransform> items);

    /// <summary>Hangs a child by a spot of the parent, so that the same spot of its rectangle lies there, whatever its pivot.</summary>
    protected static void Hang(RectTransform item, Vector2 spot, Vector2 place)
    {
        item.AnchorMin = item.AnchorMax = spot;
        item.AnchoredPosition = place + (item.Pivot - spot) * item.Size;
    }
}
