/*
 * Shows the manager of a building in the header of the upgrade window and decides where a tap on
 * him leads. The window calls Init first and SetMgrInfo at each refresh, which looks the manager
 * up again and keeps him in m_Data for the click. With a manager, the click opens his own window
 * and leaves the upgrade window open; without one, it asks for the shop and closes the upgrade
 * window.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The building's manager, and the way to him. Without one, it leads to where managers come from.</summary>
public class UpgradePanelMgrInfo : SceneComponent
{
    [Authored] public Image m_IconMgr = null!;
    [Authored] public Label m_TxtLv = null!;
    [Authored] public SceneObject m_ObjUpTag = null!;
    [Authored] public Button m_BtnUpgrade = null!;

    readonly LatePicture m_Portrait = new();
    AbstractPanel? m_HoldingPanel;
    /// <summary>
    /// Null while the building has no manager; this alone decides what a click does.
    /// </summary>
    ManagerInfoRecorder? m_Data;

    protected override void OnEnabled() => m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
    protected override void OnDisabled() => m_BtnUpgrade.Clicked.Remove(OnClickUpgrade);

    /// <param name="panel">Finds his portrait.</param>
    public void Init(AbstractPanel panel) => m_HoldingPanel = panel;

    public void Clean() => (m_HoldingPanel, m_Data) = (null, null);

    public void SetMgrInfo(int buildingId)
    {
        m_Data = WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(buildingId);
        m_IconMgr.Object.SetActive(m_Data != null);
        m_TxtLv.Transform.Parent!.Object.SetActive(m_Data != null);
        // Comparing with true also hides the tag when there is no manager and the call yields
        // null.
        m_ObjUpTag.SetActive(m_Data?.IsUpable() == true);
        if (m_Data == null)
            return;
        m_TxtLv.Text = TDLanguageTable.GetFormat("Unit_LevelOfPerson", m_Data.lvl);
        m_HoldingPanel?.FindSpriteAsync($"{TDManagerConfTable.GetData(buildingId)?.mgrIcon}_02", m_Portrait.For(m_IconMgr));
    }

    public void OnClickUpgrade()
    {
        if (m_Data != null)
        {
            UIMgr.S.OpenPanel(UIID.MgrManagePanel, m_Data);
            return;
        }
        EventSystem.S.Send(EventID.OnOpenShopPage, ItemTypeEnum.Coin);
        UIMgr.S.ClosePanelAsUIID(UIID.UpgradePanel);
    }
}
