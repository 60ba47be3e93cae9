using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A world on the map. A tap on its island leads there.</summary>
public class MapLevelPanelItem : SceneComponent
{
    /// <summary>That of the map.</summary>
    [Authored] public int index;
    [Authored] public Label? m_TxtUnlockedTips;
    [Authored] public List<SceneObject> m_ObjLockedRoot = [], m_ObjUnlockedRoot = [];
    [Authored] public Button m_BtnClick = null!;

    /// <summary>The player is here.</summary>
    [Authored] public SceneObject? m_GoCurSelected;
    [Authored] public MapLevelProdItem? m_ProdItem;

    bool m_IsUnlocked, m_IsCurSelected;

    protected override void OnEnabled()
    {
        m_BtnClick.Clicked.Add(OnClickButton);
        InitUI();
    }

    protected override void OnDisabled() => m_BtnClick.Clicked.Remove(OnClickButton);

    public void InitUI()
    {
        var maps = WorldInfoMgr.data.mapData;
        (m_IsUnlocked, m_IsCurSelected) = (maps.IsMapUnlocked(index), index == maps.curMapIndex);
        m_GoCurSelected?.SetActive(m_IsCurSelected);
        m_ObjLockedRoot.ForEach(part => part.SetActive(!m_IsUnlocked));
        m_ObjUnlockedRoot.ForEach(part => part.SetActive(m_IsUnlocked));
        var stars = BotToggleHelper.GetMapUnlockLevel(index, out var needed);
        m_TxtUnlockedTips?.Text = TDLanguageTable.GetFormat("new_unlock_tip", TDLanguageTable.Get($"Map_worldname{needed + 1}"), stars);
        m_ProdItem?.CalcProd();
    }

    public void OnClickButton()
    {
        if (m_IsCurSelected || !m_IsUnlocked)
            return;
        EventSystem.S.Send(EventID.OnClickMenu, BottomMenuType.Stage);
        // The bar does not hear taps that follow each other too fast, but the map must not stay over the new world.
        EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Stage);
        FarmMgr.S.LoadMap(index);
    }
}
