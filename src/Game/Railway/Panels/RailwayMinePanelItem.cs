using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A mine in the list: how it looks, what it brings up, and the time until it is deeper.</summary>
public class RailwayMinePanelItem : SceneComponent
{
    /// <summary>The number of the mine.</summary>
    [Authored] public int m_Id;
    [Authored] public Image m_ImgMine = null!;
    [Authored] public Label m_TxtLvl = null!, m_TxtProfit1 = null!, m_TxtProfit2 = null!, m_TxtProgress = null!;

    /// <summary>Of the next level, as long as nobody works on it.</summary>
    [Authored] public Label m_TxtCost = null!;

    /// <summary>What is seen of a mine that works, and of one that nobody has opened yet.</summary>
    [Authored] public SceneObject m_ObjRootUnlock = null!, m_ObjRootLock = null!;
    [Authored] public Slider m_SldFill = null!;
    [Authored] public Button m_BtnClick = null!;

    /// <summary>The next level can be paid.</summary>
    [Authored] public SceneObject m_ObjRp = null!;

    readonly EventRegisterHelper m_Events = new(EventSystem.S);
    readonly LatePicture m_Picture = new();
    MineCountdown m_Countdown = null!;
    AbstractPanel m_HoldingPanel = null!;

    RailwayMineItemInfoRecorder Mine => RailwayInfoMgr.data.mineData.GetItemInfo(m_Id);

    protected override void OnCreated() => m_Countdown = new(m_SldFill, m_TxtProgress);

    protected override void OnEnabled()
    {
        m_BtnClick.Clicked.Add(OnClickBtn);
        m_Events.Register(EventID.OnRailwayMineStartUpgrade, OnMineNews);
        m_Events.Register(EventID.OnRailwayMineLvlUp, OnMineNews);
        m_Events.Register(EventID.OnPackItemStack, OnPackItemStack);
    }

    protected override void OnDisabled()
    {
        m_BtnClick.Clicked.Remove(OnClickBtn);
        m_Events.UnRegisterAll();
    }

    /// <param name="panel">Finds the picture.</param>
    public void SetInfo(AbstractPanel panel)
    {
        m_HoldingPanel = panel;
        UpdateDynamicInfo();
    }

    protected override void OnFrame() => m_Countdown.Show(m_Id);

    void OnClickBtn() => UIMgr.S.OpenPanel(Mine.IsUpgrading() ? UIID.RailwayMineBoostPanel : UIID.RailwayMineUpgradePanel, m_Id);

    void OnMineNews(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == m_Id)
            UpdateDynamicInfo();
    }

    void OnPackItemStack(int key, params object[] args)
    {
        if (PackMgr.ChangedOfPlayer(args) is ItemTypeEnum.Gem or ItemTypeEnum.Ore)
            ShowPrice();
    }

    void UpdateDynamicInfo()
    {
        var (level, profit) = (Mine.lvl, Units.PerSecond(Mine.GetConf()?.profit ?? 0));
        m_TxtLvl.Text = level == 0 ? "" : TDLanguageTable.GetFormat("Unit_LevelOfMine", level);
        m_ObjRootUnlock.SetActive(level > 0);
        // The bar takes the place of the invitation.
        m_ObjRootLock.SetActive(level == 0 && !Mine.IsUpgrading());
        (m_TxtProfit1.Text, m_TxtProfit2.Text) = (profit, profit);
        m_HoldingPanel.FindSpriteAsync(RailwayMineLook.PictureOf(Mine), m_Picture.For(m_ImgMine));
        m_Countdown.Show(m_Id);
        ShowPrice();
    }

    void ShowPrice()
    {
        m_ObjRp.SetActive(Mine.IsAffordable());
        m_TxtCost.Text = Mine.IsUpgrading() || Mine.IsLevelMax() || Mine.GetConf() is not { } conf ? ""
            : RailwayMineUpgradePanel.PriceOf(conf, "#D0563C");
    }
}
