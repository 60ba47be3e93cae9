/*
 * Walks down the active children, centring each across and lowering a running edge by its height.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Stacks its children from its upper edge, when it is told to.</summary>
public class VerticalLayout : SceneComponent
{
    const float Nothing = 0.002f;

    [Authored] public float spacing;

    public void BuildChild()
    {
        this.RectTransform.Pivot = new(0.5f, 1);
        var edge = 0f;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.GetChild(i) is not RectTransform { Object.IsSelfActive: true } child)
                continue;
            child.AnchorMin = child.AnchorMax = new(0.5f, 1);
            child.Pivot = new(0.5f);
            // A child of almost no height gets no gap: heights 100, 0 and 50 with spacing 10 give
            // centres at -50, -100 and -135.
            if (i > 0 && child.Height > Nothing)
                edge -= spacing;
            child.AnchoredPosition = new(0, edge - child.Height / 2);
            edge -= child.Height;
        }
    }
}
