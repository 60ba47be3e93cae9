/*
 * Shows one manager as a row of the list. DoInit must come first, since the other methods read the
 * configuration and the panel that it stores; SetInfo then fills name and portrait and goes on to
 * SetDynamicInfo, which fills whatever changes with hiring, tickets and level. The record is
 * looked up afresh at each use, so a row made for an unhired manager turns into a full one at the
 * first SetDynamicInfo after he is hired.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A manager in the list. One who is not hired yet is only an outline.</summary>
public class MgrListItem : SceneComponent
{
    const string HasLooked = "key_mgr_has_looked";

    [Authored] public Image m_ImgIcon = null!, m_ImgIconG = null!;
    [Authored] public Label m_TxtName = null!, m_TxtLvl = null!, m_TxtProgress = null!;
    [Authored] public Button m_BtnUp = null!;
    [Authored] public Image m_ImgFill = null!;
    [Authored] public SceneObject m_ObjRootUnlock = null!, m_ObjRootLock = null!;
    [Authored] public SceneObject m_ObjRootMax = null!, m_ObjRootNoMax = null!;

    /// <summary>The player has not looked at him yet; he has the tickets for his next level.</summary>
    [Authored] public SceneObject m_ObjTagNew = null!, m_ObjTagUpable = null!;

    readonly LatePicture m_Portrait = new();
    AbstractPanel m_HoldingPanel = null!;
    TDManagerConf m_Conf = null!;

    ManagerInfoRecorder? m_Data => WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(m_Conf.id);

    /// <param name="panel">Finds his portrait.</param>
    public void DoInit(AbstractPanel panel, TDManagerConf conf)
    {
        (m_HoldingPanel, m_Conf) = (panel, conf);
        Object.SetActive(true);
        m_BtnUp.Clicked.Add(OnClick);
    }

    public void SetInfo()
    {
        m_TxtName.Text = TDLanguageTable.Get(m_Conf.name);
        m_HoldingPanel.FindSpriteAsync(m_Conf.mgrIcon, m_Portrait.For(m_ImgIcon));
        SetDynamicInfo();
    }

    public void SetDynamicInfo()
    {
        var manager = m_Data;
        m_ObjRootUnlock.SetActive(manager != null);
        m_ObjRootLock.SetActive(manager == null);
        if (manager == null)
            return;
        m_ObjTagNew.SetActive(!Preferences.Has(HasLooked + manager.index));
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_LevelOfManager", manager.lvl);
        (m_TxtProgress.Text, m_ImgFill.FillAmount) = manager.GetProgress();
        // IsUpable is false at the top level, so this tag and the root for the highest level are
        // not on together.
        m_ObjTagUpable.SetActive(manager.IsUpable());
        m_ObjRootMax.SetActive(manager.IsLevelMax());
        m_ObjRootNoMax.SetActive(!manager.IsLevelMax());
    }

    void OnClick()
    {
        if (m_Data is not { } manager)
            return;
        // Kept per manager, as key_mgr_has_looked7 for index 7, and set before SetDynamicInfo
        // below, which reads it to take the new tag away.
        Preferences.Set(HasLooked + manager.index, 1);
        UIMgr.S.OpenPanel(UIID.MgrManagePanel, manager);
        SetDynamicInfo();
    }
}
