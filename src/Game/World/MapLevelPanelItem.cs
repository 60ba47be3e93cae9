using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A world on the map. A tap on its island leads there.</summary>
public class MapLevelPanelItem : SceneComponent
{
    /// <summary>With the number of the world: the player has seen it open on the map.</summary>
    internal const string SeenOpen = "key_has_show_world";

    const float PartAfter = 0.4f, PartSeconds = 0.9f, PartWay = 240;

    /// <summary>That of the map.</summary>
    [Authored] public int index;
    [Authored] public Label? m_TxtUnlockedTips;
    [Authored] public List<SceneObject> m_ObjLockedRoot = [], m_ObjUnlockedRoot = [];
    [Authored] public Button m_BtnClick = null!;

    /// <summary>The player is here.</summary>
    [Authored] public SceneObject? m_GoCurSelected;
    [Authored] public MapLevelProdItem? m_ProdItem;

    /// <summary>The halves of the clouds, seen only while they part.</summary>
    [Authored] public RectTransform m_TrsCloudLeft = null!, m_TrsCloudRight = null!;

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
        var seen = SeenOpen + index;
        if (!m_IsUnlocked || Preferences.Has(seen))
            return;
        Preferences.Set(seen, 1);
        if (index == 0 || m_IsCurSelected)
            return;
        Part(m_TrsCloudLeft, -PartWay);
        Part(m_TrsCloudRight, PartWay);
    }

    /// <summary>The player sees this world open for the first time.</summary>
    static void Part(RectTransform cloud, float way)
    {
        var veil = cloud.Object.GetOrAdd<CanvasGroup>();
        cloud.Object.SetActive(true);
        Tweens.Value(0, 1, PartSeconds, share => (cloud.AnchoredPosition, veil.Alpha) = (new(way * share, 0), 1 - share * share))
            .Delayed(PartAfter).Eased(Ease.InOutQuad).OnClock(TweenClock.Real).For(cloud).OnComplete(() => cloud.Object.SetActive(false));
    }

    public void OnClickButton()
    {
        if (!m_IsCurSelected && m_IsUnlocked)
            FarmMgr.S.LoadMap(index);
    }
}
