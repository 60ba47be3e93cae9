using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Coins, gems or ore that a map gives; anything else is not shown.</summary>
public class MapUpgradeRewardItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtAmount = null!;

    /// <param name="panel">Finds the picture.</param>
    /// <param name="type">An <see cref="ItemTypeEnum"/>.</param>
    public void SetItemInfo(AbstractPanel panel, int type, int id, float value)
    {
        m_ImgIcon.Transform.LocalScale = Vector3.One;
        if ((ItemTypeEnum)type is not (ItemTypeEnum.Coin or ItemTypeEnum.Gem or ItemTypeEnum.Ore)
            || TDItemConfTable.GetData(type) is not { } item)
            return;
        m_TxtAmount.Text = $"+{(int)value}";
        panel.FindSpriteAsync(item.icon, picture =>
        {
            m_ImgIcon.Picture = picture;
            m_ImgIcon.Transform.LocalScale = new(1.5f);
            m_ImgIcon.SetNaturalSize();
        });
    }
}
