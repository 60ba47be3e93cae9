using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The mines along the railway. One that is being dug deeper leads to the extra shift, any other to its next level.</summary>
public class RailwayMinePanel : FeaturePanel
{
    [Authored] public HometownPropertyItem m_ItemOres = null!, m_ItemGem = null!;
    [Authored] public RailwayMinePanelItem[] m_Items = null!;

    protected override bool hasOwnVeil => true;

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        Array.ForEach(m_Items, row => row.SetInfo(this));
        Show(m_ItemOres, ItemTypeEnum.Ore);
        Show(m_ItemGem, ItemTypeEnum.Gem);
    }

    static void Show(HometownPropertyItem counter, ItemTypeEnum type) => counter.SetValue(PackMgr.S.GetPlayerPackItemCurrent(type));

    void OnPackItemStack(int key, params object[] args)
    {
        if (args.Length < 3 || args.Int(0) != Define.PLAYER_ROLE_ID)
            return;
        if (args.Enum<ItemTypeEnum>(1) == ItemTypeEnum.Ore)
            Show(m_ItemOres, ItemTypeEnum.Ore);
        else if (args.Enum<ItemTypeEnum>(1) == ItemTypeEnum.Gem)
            Show(m_ItemGem, ItemTypeEnum.Gem);
    }
}
