using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// The core of long lists: as many copies of a template as are seen at a time show any number of rows. Scrolling on by
/// one row fills one cell anew and makes nothing.
/// </summary>
/// <param name="place">Puts the cell of a row where it belongs.</param>
/// <param name="render">Fills a cell with a row.</param>
public sealed class CellPool(SceneObject template, Transform content, Action<RectTransform, int> place, Action<RectTransform, int> render)
{
    readonly List<CellHandler> cells = [];
    int from, to;

    /// <summary>How many were made. They are kept for later.</summary>
    public int CellCount => cells.Count;

    /// <summary>Shows these rows. Those that were seen before stay as they are.</summary>
    public void Show(int first, int count)
    {
        var end = first + Math.Max(0, count);
        foreach (var cell in cells)
            if (cell.dataIndex < first || cell.dataIndex >= end)
                cell.dataIndex = -1;
        for (var row = first; row < end; row++)
        {
            if (row >= from && row < to)
                continue;
            var cell = Free();
            cell.dataIndex = row;
            place(cell.root, row);
            cell.root.Object.SetActive(true);
            render(cell.root, row);
        }
        (from, to) = (first, end);
        foreach (var cell in cells)
            cell.root.Object.SetActive(cell.dataIndex >= 0);
    }

    /// <summary>The data has changed: what is shown next is filled anew.</summary>
    public void Forget()
    {
        (from, to) = (0, 0);
        foreach (var cell in cells)
            cell.dataIndex = -1;
    }

    /// <summary>The cell that shows a row now.</summary>
    public RectTransform? Find(int row) => cells.Find(cell => cell.dataIndex == row && row >= 0)?.root;

    CellHandler Free()
    {
        foreach (var cell in cells)
            if (cell.dataIndex < 0)
                return cell;
        var made = new CellHandler(Templates.Instantiate(template, content));
        cells.Add(made);
        return made;
    }
}

/// <summary>One of these copies, and the row that it shows.</summary>
public sealed class CellHandler(SceneObject cell)
{
    public RectTransform root { get; } = cell.RectTransform;

    /// <summary>-1: free.</summary>
    public int dataIndex { get; set; } = -1;
}
