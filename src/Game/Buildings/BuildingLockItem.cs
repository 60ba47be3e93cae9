using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>One of the things that a building costs, as it lies on the pay area.</summary>
public class BuildingLockItem : SceneComponent
{
    /// <summary>Coin and gem, for when there is no icon.</summary>
    [Authored] public List<Picture> m_Sprs = [];
    [Authored] public TextRenderer m_TxtVal = null!;
    [Authored] public PictureRenderer m_SprIcon = null!;

    public void SetItem(long count, ItemTypeEnum type)
    {
        TDItemConfTable.GetItemIcon(type, icon =>
            m_SprIcon.Picture = icon ?? type switch { ItemTypeEnum.Coin => m_Sprs[0], ItemTypeEnum.Gem => m_Sprs[1], _ => null });
        SetItemNum(count);
    }

    public void SetItemNum(long count) => m_TxtVal.Text = count <= 0 ? "<color=green>0</color>" : LongToShortHelper.Long2ShortStr(count);

    /// <summary>Something of it was paid.</summary>
    public void Pulse()
    {
        Tweens.Kill(Transform, complete: true);
        Transform.PunchScale(new(0.15f), 0.1f, swings: 20);
    }

    /// <summary>Not a price but what buying the building brings.</summary>
    public void SetExpAdd()
    {
        TDItemConfTable.GetItemIcon(ItemTypeEnum.Exp, icon => m_SprIcon.Picture = icon);
        m_TxtVal.Text = BuildingExpItem.Reward;
    }
}

/// <summary>One of the things that a building costs.</summary>
public sealed class BuildingLockElem
{
    public ItemTypeEnum m_Type;
    /// <summary>What is still to be paid.</summary>
    public long m_Need;

    public ItemTypeEnum type => m_Type;
    public long need { get => m_Need; set => m_Need = value; }
}
