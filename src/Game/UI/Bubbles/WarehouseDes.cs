using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// How full a store is. Where a bubble of upgrades hangs, its own building's or a neighbour's, it hangs below that, and beside the
/// sign that the player cannot carry more.
/// </summary>
public class WarehouseDes : WorldUIBindPos
{
    const float Haste = 20;

    [Authored] public Image m_ImgProp = null!;
    [Authored] public Label m_TxtCost = null!;

    readonly PopUp m_PopUp = new(0.3f);
    readonly LatePicture m_Picture = new();
    Vector2 moved;

    public void ShowDes(ItemTypeEnum type, int currentNum, int maxNum)
    {
        TDItemConfTable.GetItemIcon(type, m_Picture.For(m_ImgProp));
        m_TxtCost.Text = $"{LongToShortHelper.Long2ShortStr(currentNum)}/{LongToShortHelper.Long2ShortStr(maxNum)}";
        m_PopUp.Show(Transform);
    }

    public void HideDes(Action? callback) => m_PopUp.Hide(Transform, callback);

    protected override void Place()
    {
        // It starts from its own place in every frame.
        SetDirty();
        base.Place();
        var way = Vector2.Zero;
        foreach (var entry in WorldNormalUIPanel.S.upgradeEntries)
        {
            way.Y = MathF.Min(way.Y, FindWay(entry).Y);
            foreach (var offer in entry.offers)
                way.Y = MathF.Min(way.Y, FindWay(offer).Y);
        }
        if (WorldNormalUIPanel.S.m_MaxHint is { Object.IsActive: true } full)
            way.X = FindWay(full, way.Y).X;
        moved = Vector2.Lerp(moved, way, MathF.Min(1, Haste * Clock.UnscaledDelta));
        targetUI.LocalPosition += new Vector3(moved, 0);
    }

    /// <summary>How far it has to go aside, or down, to clear that part. In canvas units; none where it is free.</summary>
    /// <param name="down">It will have moved that far already.</param>
    Vector2 FindWay(SceneComponent part, float down = 0)
    {
        var (area, other) = (this.RectTransform, part.RectTransform);
        var from = (area.ToScreen(area.Rect.Middle) - other.ToScreen(other.Rect.Middle)) / Interface.Scale + new Vector2(0, down);
        var room = (area.Size + other.Size) / 2;
        return MathF.Abs(from.X) < room.X && MathF.Abs(from.Y) < room.Y
            ? new(MathF.CopySign(room.X, from.X) - from.X, -from.Y - room.Y) : default;
    }
}
