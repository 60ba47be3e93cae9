/*
 * Shows one manager from the list of those without a seat. DoInit binds the row to its manager and
 * draws it; SetDynamicInfo can then be called again whenever his level or progress changes. A tap
 * only sends an event, and the panel decides about the seat.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A manager who is at home. A tap asks him to take a seat.</summary>
public class RailwaySettleMgrIdleItem : SceneComponent
{
    [Authored] public Image m_ImgBg = null!, m_ImgIcon = null!, m_ImgFill = null!;
    [Authored] public Button m_BtnClick = null!;
    [Authored] public Label m_TxtName = null!, m_TxtLvl = null!, m_TxtProgress = null!;
    [Authored] public SceneObject m_ObjRootMax = null!, m_ObjRootNoMax = null!;

    readonly LatePicture m_Portrait = new();
    TDManagerConf m_Conf = null!;

    /// <param name="panel">Finds his portrait.</param>
    public void DoInit(AbstractPanel panel, TDManagerConf conf)
    {
        m_Conf = conf;
        // Each call adds one more handler, so an item is to be initialised once.
        m_BtnClick.Clicked.Add(() => EventSystem.S.Send(EventID.OnRailwayMgrPick, conf.id));
        m_TxtName.Text = TDLanguageTable.Get(conf.name);
        panel.FindSpriteAsync(conf.mgrIcon, m_Portrait.For(m_ImgIcon));
        SetDynamicInfo();
    }

    public void SetDynamicInfo()
    {
        // Without a record, or at level 0, the row keeps what it showed.
        if (WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(m_Conf.id) is not { lvl: > 0 } manager)
            return;
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_LevelOfManager", manager.lvl);
        m_ObjRootMax.SetActive(manager.IsLevelMax());
        m_ObjRootNoMax.SetActive(!manager.IsLevelMax());
        (m_TxtProgress.Text, m_ImgFill.FillAmount) = manager.GetProgress();
    }
}
