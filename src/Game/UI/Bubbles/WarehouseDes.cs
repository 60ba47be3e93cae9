using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How full a store is. Where a bubble of upgrades hangs, its own building's or a neighbour's, it hangs below that.</summary>
public class WarehouseDes : WorldUIBindPos
{
    const float Haste = 20;

    [Authored] public Image m_ImgProp = null!;
    [Authored] public Label m_TxtCost = null!;

    readonly PopUp m_PopUp = new(0.3f);
    readonly LatePicture m_Picture = new();
    float sunk;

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
        var way = 0f;
        foreach (var entry in WorldNormalUIPanel.S.upgradeEntries)
        {
            way = MathF.Max(way, FindWayBelow(entry.RectTransform));
            foreach (var offer in entry.offers)
                way = MathF.Max(way, FindWayBelow(offer.RectTransform));
        }
        sunk = float.Lerp(sunk, way, MathF.Min(1, Haste * Clock.UnscaledDelta));
        targetUI.LocalPosition -= new Vector3(0, sunk, 0);
    }

    /// <summary>In canvas units; 0 where it is free.</summary>
    float FindWayBelow(RectTransform part)
    {
        var area = this.RectTransform;
        var way = (area.ToScreen(area.Rect.Middle) - part.ToScreen(part.Rect.Middle)) / Interface.Scale;
        var room = (area.Size + part.Size) / 2;
        return MathF.Abs(way.X) < room.X && MathF.Abs(way.Y) < room.Y ? way.Y + room.Y : 0;
    }
}
