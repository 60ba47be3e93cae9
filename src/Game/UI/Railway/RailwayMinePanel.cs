/*
 * Fills the mine rows and the ore and gem counters on opening, then keeps the two counters current
 * through the pack event.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The mines along the railway. One that is being dug deeper leads to the extra shift, any other to its next level.</summary>
public class RailwayMinePanel : FeaturePanel
{
    [Authored] public Button m_BtnClose = null!;
    [Authored] public HometownPropertyItem m_ItemOres = null!, m_ItemGem = null!;
    [Authored] public RailwayMinePanelItem[] m_Items = null!;

    protected override bool hasOwnVeil => true;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnClose.Clicked.Add(HideSelfWithAnim);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        // Rows get the panel itself and are set only here; the pack event below does not touch
        // them.
        Array.ForEach(m_Items, row => row.SetInfo(this));
        Show(m_ItemOres, ItemTypeEnum.Ore);
        Show(m_ItemGem, ItemTypeEnum.Gem);
    }

    /// <summary>
    /// Reads the total from the pack. The counter shows its first value at once and rolls to later
    /// ones.
    /// </summary>
    static void Show(HometownPropertyItem counter, ItemTypeEnum type) => counter.SetValue(PackMgr.S.GetPlayerPackItemCurrent(type));

    void OnPackItemStack(int key, params object[] args)
    {
        var type = PackMgr.ChangedOfPlayer(args);
        if (type == ItemTypeEnum.Ore)
            Show(m_ItemOres, type);
        else if (type == ItemTypeEnum.Gem)
            Show(m_ItemGem, type);
    }
}
