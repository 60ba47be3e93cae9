using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The mines along the railway. One that is being dug deeper leads to the extra shift, any other to its next level.</summary>
public class RailwayMinePanel : FeaturePanel
{
    [Authored] public HometownPropertyItem m_ItemOres = null!, m_ItemGem = null!;
    [Authored] public RailwayMinePanelItem[] m_Items = null!;

    protected override void OnOpen()
    {
        base.OnOpen();
        Array.ForEach(m_Items, row => row.SetInfo(this));
        m_ItemOres.Follow(this, ItemTypeEnum.Ore);
        m_ItemGem.Follow(this, ItemTypeEnum.Gem);
    }
}
