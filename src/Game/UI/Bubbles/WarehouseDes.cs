using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How full a store is.</summary>
public class WarehouseDes : WorldUIBindPos
{
    [Authored] public Image m_ImgProp = null!;
    [Authored] public Label m_TxtCost = null!;

    readonly PopUp m_PopUp = new(0.3f);
    readonly LatePicture m_Picture = new();

    public void ShowDes(ItemTypeEnum type, int currentNum, int maxNum)
    {
        TDItemConfTable.GetItemIcon(type, m_Picture.For(m_ImgProp));
        m_TxtCost.Text = $"{LongToShortHelper.Long2ShortStr(currentNum)}/{LongToShortHelper.Long2ShortStr(maxNum)}";
        m_PopUp.Show(Transform);
    }

    public void HideDes(Action? callback) => m_PopUp.Hide(Transform, callback);
}
