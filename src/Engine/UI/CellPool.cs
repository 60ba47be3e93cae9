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
    sealed class Cell(RectTransform root)
    {
        public readonly RectTransform Root = root;

        /// <summary>-1: free.</summary>
        public int Row = -1;
    }

    readonly List<Cell> cells = [];
    int from, to;

    /// <summary>How many were made. They are kept for later.</summary>
    public int CellCount => cells.Count;

    /// <summary>Shows these rows. Those that were seen before stay as they are.</summary>
    public void Show(int first, int count)
    {
        var end = first + Math.Max(0, count);
        foreach (var cell in cells)
            if (cell.Row < first || cell.Row >= end)
                cell.Row = -1;
        for (var row = first; row < end; row++)
        {
            if (row >= from && row < to)
                continue;
            var cell = Free();
            cell.Row = row;
            place(cell.Root, row);
            cell.Root.Object.SetActive(true);
            render(cell.Root, row);
        }
        (from, to) = (first, end);
        foreach (var cell in cells)
            cell.Root.Object.SetActive(cell.Row >= 0);
    }

    /// <summary>The data has changed: what is shown next is filled anew.</summary>
    public void Forget()
    {
        (from, to) = (0, 0);
        foreach (var cell in cells)
            cell.Row = -1;
    }

    /// <summary>The cell that shows a row now.</summary>
    public RectTransform? Find(int row) => cells.Find(cell => cell.Row == row && row >= 0)?.Root;

    Cell Free()
    {
        foreach (var cell in cells)
            if (cell.Row < 0)
                return cell;
        var made = new Cell(Templates.Instantiate(template, content).RectTransform);
        cells.Add(made);
        return made;
    }
}
