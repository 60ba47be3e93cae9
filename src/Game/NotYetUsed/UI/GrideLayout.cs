/*
 * Gives each active child the cell height and places it in rows of m_Col, centred across; m_Row
 * does not limit the rows.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Puts its children into rows below its upper edge, when it is told to.</summary>
public class GrideLayout : SceneComponent
{
    [Authored] public float m_Spacing;
    [Authored] public int m_Row, m_Col;
    [Authored] public Vector2 m_CellSize;

    public void BuildChild()
    {
        this.RectTransform.Pivot = new(0.5f, 1);
        if (m_Col == 0 || m_Row == 0)
        {
            Log.w("row or col cant be 0");
            (m_Col, m_Row) = (1, Transform.ChildCount);
        }
        var (step, placed) = (m_CellSize + new Vector2(m_Spacing), 0);
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.GetChild(i) is not RectTransform { Object.IsSelfActive: true } child)
                continue;
            child.AnchorMin = child.AnchorMax = new(0.5f, 1);
            child.Pivot = new(0.5f);
            child.Height = m_CellSize.Y;
            // Counts only placed children, so inactive ones leave no hole. With three columns and
            // a step of 110, the fifth (placed 4) falls in column 1, row 1: x = 110 * (1 - 1) = 0.
            child.AnchoredPosition = new(step.X * (placed % m_Col - (m_Col - 1) / 2f), -step.Y * (placed / m_Col) - m_CellSize.Y / 2);
            placed++;
        }
    }
}
