using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A scroll list of any number of rows that has only as many cells as are seen at a time. It stands on the object of a
/// scroll view. Its owner says once how a cell is filled, and <see cref="SetDataCount"/> whenever the data has changed:
/// rows that are seen already are not filled anew otherwise.
/// </summary>
public abstract class IUListView : SceneComponent, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    public enum Layout { Vertical, Horizontal }

    /// <summary>Across the way of the list.</summary>
    public enum Alignment { Left, Mid, Right, Top, Bottom }

    /// <summary>Fills the cell with a row.</summary>
    public delegate void CellRenderer(Transform root, int index);

    /// <summary>The list glides to that row.</summary>
    public delegate void IndexUpdater(int index);

    [Authored] public SceneObject itemPrefab = null!;
    [Authored] public Layout layout;
    [Authored] public Vector2 padding;
    [Authored] public Vector2 spacing;

    /// <summary>Hides what reaches beyond the list.</summary>
    [Authored] public bool needMask;

    /// <summary>None: the one on the same object.</summary>
    [Authored] public ScrollView? m_ScrollRect;

    /// <summary>Holds the cells. None: the list makes it.</summary>
    [Authored] public RectTransform? content;
    [Authored] public RectTransform? viewPort;

    protected bool initialized;
    protected Vector2 scrollRectSize;
    protected int lstCount;

    readonly List<SceneObject> lstItems = [];
    ScrollView view = null!;
    ScrollStops stops = null!;
    CellPool cells = null!;
    CellRenderer? m_CellRenderer;
    IndexUpdater? m_IndexUpdater;
    int lastStartInex;

    /// <summary>Comes to rest on whole rows only.</summary>
    [field: Authored]
    public bool autoAdjustPosition { get; set; }

    public Vector2 normalizedPosition => initialized ? view.NormalizedPosition : default;

    /// <summary>From one row to the next, as a share of the whole way.</summary>
    public float cellPrecent => initialized ? stops.Step : 0;

    protected bool isVertical => layout == Layout.Vertical;

    /// <summary>How far it has been scrolled.</summary>
    protected float scrolled => isVertical ? content!.AnchoredPosition.Y : -content!.AnchoredPosition.X;

    public void SetCellRenderer(CellRenderer renderer) => m_CellRenderer = renderer;
    public void SetIndexUpdater(IndexUpdater updater) => m_IndexUpdater = updater;

    /// <summary>Shows so many rows, all filled anew.</summary>
    public void SetDataCount(int count)
    {
        if (!initialized)
        {
            Init();
            initialized = true;
        }
        lstCount = stops.Count = Math.Max(0, count);
        Restart();
    }

    public virtual void Init()
    {
        view = m_ScrollRect ??= Object.GetOrAdd<ScrollView>();
        (view.ScrollsVertically, view.ScrollsHorizontally) = (isVertical, !isVertical);
        stops = new(view, isVertical);
        view.Content = content ??= MakeContent();
        content.At(new(0, 1), isVertical ? 0 : view.Margin, isVertical ? -view.Margin : 0).LocalScale = Vector3.One;
        content.IsOnPixels = true;
        // The list places its rows itself.
        content.Object.Get<ChildLayout>()?.IsEnabled = false;
        cells = new(itemPrefab, content, Place, Fill);
        view.Moved.Add(OnScroll);
        if (needMask)
            AddMask();
    }

    RectTransform MakeContent()
    {
        var made = new SceneObject("content", new RectTransform(), (viewPort ?? Transform).Object) { Layer = LayerDefine.LAYER_UI };
        // What else lies on the list, such as a shade at its end, stays on top.
        made.Transform.SiblingIndex = 0;
        return made.RectTransform;
    }

    void AddMask()
    {
        if (Object.Get<Graphic>() == null)
            Object.Add<Image>().Color = new(0, 0, 0, 5 / 255f);
        Object.GetOrAdd<Mask>();
    }

    /// <summary>Takes the measures on which the places of the rows depend. The list itself may have a new size.</summary>
    protected virtual void Measure() => scrollRectSize = view.RectTransform.Size;

    void Restart()
    {
        Measure();
        cells.Forget();
        content!.SizeDelta = GetContentSize();
        // A list that has become shorter may have been scrolled beyond its new end.
        view.Settle();
        Refresh();
    }

    /// <summary>Shows what has come into view since the last time.</summary>
    public void ForceUpdateList()
    {
        if (!initialized)
            return;
        Measure();
        Refresh();
    }

    void Refresh()
    {
        var size = GetContentSize();
        AdjustViewportSize(size);
        content!.SizeDelta = size;
        lastStartInex = GetStartIndex();
        cells.Show(lastStartInex, visibleCount);
        OnProgress(Math.Clamp((lastStartInex + 1f) / Math.Max(1, GetDataCount() - GetMaxShowItemNum() + 2), 0, 1));
    }

    protected int visibleCount => Math.Min(GetMaxShowItemNum(), lstCount - GetStartIndex());

    void OnScroll(Vector2 position)
    {
        if (GetStartIndex() != lastStartInex)
            Refresh();
    }

    protected override void OnLateFrame()
    {
        // The player may change the size of the window at any time.
        if (initialized && scrollRectSize != view.RectTransform.Size)
            Restart();
    }

    void Place(RectTransform cell, int index)
    {
        cell.At(new(0.5f)).AnchoredPosition = GetItemAnchorPos(index);
        cell.LocalScale = Vector3.One;
    }

    /// <summary>A row that cannot be shown does not take the others with it.</summary>
    void Fill(RectTransform cell, int index) =>
        Guard.Run((m_CellRenderer, cell, index), static row => row.m_CellRenderer?.Invoke(row.cell, row.index));

    /// <summary>The cell that shows a row now.</summary>
    public Transform? GetCellRootByIndex(int index) => initialized ? cells.Find(index) : null;

    public virtual int GetDataCount() => lstCount;

    /// <summary>How many cells must be there for every place between two rows.</summary>
    public abstract int GetMaxShowItemNum();
    public abstract Vector2 GetContentSize();

    /// <summary>The middle of a row, from the middle of the content.</summary>
    public abstract Vector2 GetItemAnchorPos(int index);

    /// <summary>The first row that is seen.</summary>
    public abstract int GetStartIndex();
    public abstract Vector2 GetItemSize(int index);

    protected virtual void AdjustViewportSize(Vector2 contentSize) { }

    /// <summary>A row was tapped.</summary>
    protected virtual void OnClick(int index) { }

    /// <summary>How far it has been scrolled, up to 1.</summary>
    protected virtual void OnProgress(float progress) { }

    /// <summary>What the template says of a row, or how large it is.</summary>
    protected Vector2 AskItemSize(int index) => itemPrefab.Get<IUListItemView>()?.GetItemSize(index) ?? itemPrefab.RectTransform.Size;

    /// <summary>For owners that make and fill their items themselves; the list does not place them.</summary>
    public SceneObject GetItemGameObject(Transform content, int index)
    {
        if (index >= lstItems.Count)
        {
            index = lstItems.Count;
            lstItems.Add(Templates.Instantiate(itemPrefab, content));
        }
        lstItems[index].SetActive(true);
        return lstItems[index];
    }

    /// <summary>Of the items made by <see cref="GetItemGameObject"/>.</summary>
    public virtual void HideNonuseableItems() => HideItemsFrom(lstCount);

    protected void HideItemsFrom(int index)
    {
        for (; index < lstItems.Count; index++)
            lstItems[index].SetActive(false);
    }

    /// <summary>Goes there at once. A vertical list counts from its lower end.</summary>
    public void Jump2Index(int index)
    {
        if (lstCount > 1)
            stops.Position = Math.Clamp(stops.Step * index, 0, 1);
    }

    /// <summary>Glides to the row nearest to a position.</summary>
    public void Move2Target(float precent)
    {
        if (initialized && stops.MoveTo(precent) is >= 0 and var index)
            m_IndexUpdater?.Invoke(index);
    }

    public void MoveToTarget(float precent) => Move2Target(precent);
    public void MoveByIndex(int index) => Move2Target(cellPrecent * index);
    public void Move2Next() => MoveBy(1);
    public void Move2Pre() => MoveBy(-1);

    void MoveBy(int rows)
    {
        if (initialized)
            Move2Target(stops.Position + rows * stops.Step);
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!initialized || !content!.FromScreen(pointer.Position, out var place))
            return;
        place -= content.Rect.Middle;
        for (int index = GetStartIndex(), end = index + visibleCount; index < end; index++)
        {
            var (away, size) = (Vector2.Abs(place - GetItemAnchorPos(index)), GetItemSize(index) / 2);
            if (away.X > size.X || away.Y > size.Y)
                continue;
            OnClick(index);
            return;
        }
    }

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (initialized)
            stops.Halt();
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (initialized && autoAdjustPosition && stops.Position is < 0 or > 1)
            stops.Position = Math.Clamp(stops.Position, 0, 1);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (initialized && autoAdjustPosition)
            Move2Target(stops.Position);
    }
}
