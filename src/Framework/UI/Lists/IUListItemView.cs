using Quillmar.Engine;

namespace Tolvane;

/// <summary>On the template of a list's rows: says how large they are.</summary>
public abstract class IUListItemView : SceneComponent
{
    public RectTransform rectTransform => this.RectTransform;

    /// <summary>Of the cell that will show that row; -1 asks for rows in general.</summary>
    public virtual Vector2 GetItemSize(int index) => rectTransform.Size;
}
