using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A star level of the pass, on the way that fills with gold.</summary>
public class PassportPanel_ViewItem : SceneComponent
{
    [Authored] public Label m_TxtLv = null!;

    /// <summary>The way through the row, and the gold on it. The gold of the upper half ends in the star.</summary>
    [Authored] public SceneObject m_ObjTopFill = null!, m_ObjBotFill = null!, m_ImgFillTop = null!, m_ImgFill = null!;
    [Authored] public PassportPanel_RewardItem m_ItemFree = null!, m_ItemAd = null!, m_ItemIap = null!;

    public void SetInfo(PassportPanel panel, int level)
    {
        var reached = WorldInfoMgr.data.mapData.mapStarData.GetCurMapStarData().starLevel;
        m_TxtLv.Text = $"{level}";
        m_ObjBotFill.SetActive(level < TDMapStarLevelTable.count);
        m_ImgFillTop.SetActive(reached >= level);
        m_ImgFill.SetActive(reached > level);
        m_ItemFree.SetInfo(panel, level, PassportType.Free);
        m_ItemAd.SetInfo(panel, level, PassportType.Ad);
        m_ItemIap.SetInfo(panel, level, PassportType.Iap);
    }
}
