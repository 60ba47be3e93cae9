/*
 * Shows one manager's record and spends his tickets on levels. OnPanelOpen takes the record from
 * the arguments and fills in what stays the same; SetDynamicInfo fills in what follows level and
 * tickets, and runs again after a hire event or an upgrade made here. OnClickUp upgrades, or leads
 * to the shop if the tickets fall short. Celebrate sets m_CheerEnd, which makes OnClickUp ignore
 * taps for the next half second.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A manager, what he does for his building, and his next level. Argument: his record.</summary>
public class MgrManagePanel : FeaturePanel
{
    const double CheerSeconds = 0.5;

    [Authored] public Button m_BtnUp = null!;
    [Authored] public Image m_ImgIcon = null!, m_ImgFillProgress = null!, m_ImgBuild = null!, m_ImgBuildShadow = null!;
    [Authored] public Label m_TxtName = null!, m_TxtLvl = null!, m_TxtProgress = null!, m_TxtDesc = null!;

    /// <summary>His bonus now, and with the next level; the latter stands in a row of its own.</summary>
    [Authored] public Label m_TxtCur = null!, m_TxtNext = null!;
    [Authored] public SpiralSparks m_PSUp = null!;

    readonly LatePicture m_Portrait = new(), m_Building = new();
    ManagerInfoRecorder? m_Data;

    /// <summary>Until then a tap is the second half of the one that spent the tickets, and does not ask for the shop.</summary>
    double m_CheerEnd;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnUp.Clicked.Add(OnClickUp);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnMgrHire, OnMgrHire);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is not [ManagerInfoRecorder manager, ..] || TDManagerConfTable.GetData(manager.index) is not { } conf)
            return;
        m_Data = manager;
        FindSpriteAsync(conf.mgrIcon, m_Portrait.For(m_ImgIcon));
        FindSpriteAsync(conf.buildIcon, m_Building.For(m_ImgBuild));
        m_ImgBuildShadow.SetNaturalSize();
        m_TxtName.Text = TDLanguageTable.Get(conf.name);
        m_TxtDesc.Text = TDLanguageTable.Get($"Building_{manager.index}");
        SetDynamicInfo();
    }

    void OnMgrHire(int key, params object[] args) => SetDynamicInfo();

    void SetDynamicInfo()
    {
        if (m_Data == null || TDManagerConfTable.GetData(m_Data.index) is not { } conf)
            return;
        var level = m_Data.lvl;
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_LevelOfPerson", level);
        (m_TxtProgress.Text, m_ImgFillProgress.FillAmount) = m_Data.GetProgress();
        // This line asks for MoreIncome and BonusAt for FasterProduction. They agree for these two
        // kinds; a third kind would need a case in both.
        var name = TDLanguageTable.Get(conf.bonusType == TDManagerConf.MoreIncome ? "Upgrade_income" : "Up_Speed");
        m_TxtCur.Text = $"{name}: <color=#50B17E>{BonusAt(level)}</color>";
        // Only the look changes, because a tap with too few tickets must still reach OnClickUp and
        // open the shop.
        m_BtnUp.LooksOff = !m_Data.IsUpable();
        m_TxtNext.Transform.Parent!.Object.SetActive(!m_Data.IsLevelMax());
        if (!m_Data.IsLevelMax())
            m_TxtNext.Text = BonusAt(level + 1);

        // Levels count from 1 and the tables from 0, so level 3 reads entry 2. Level 0 would read
        // entry -1: the record must belong to a hired manager.
        string BonusAt(int level) => conf.bonusType == TDManagerConf.FasterProduction
            ? Units.Seconds(FormattableString.Invariant($"-{Define.MGR_INCOME_REDUCES[level - 1]}"))
            : $"+{Define.MGR_INCOME_ADDS[level - 1]}%";
    }

    void OnClickUp()
    {
        if (m_Data == null || m_Data.IsLevelMax() || Clock.RealNow < m_CheerEnd)
            return;
        if (!m_Data.IsUpable())
        {
            EventSystem.S.Send(EventID.OnOpenShopPage, ItemTypeEnum.Coin);
            UIMgr.S.ClosePanel(this);
            return;
        }
        // Takes all the levels that the tickets pay for: if the next two cost 4 and 10, 15 tickets
        // give both and leave 1. The panel does not listen for OnMgrUpgrade, so it must refresh
        // itself afterwards.
        m_Data.Upgrade();
        SetDynamicInfo();
        Celebrate();
        // Sent after the upgrade, so it reports the new level and the tickets that are left.
        GameReports.Send(Define.EVENT_UPGRADE_MGR, "upgrade mgr error:",
            ("p_mgr_index", m_Data.index), ("p_mgr_lvl", m_Data.lvl), ("p_left_ticket", m_Data.ticket));
    }

    void Celebrate()
    {
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_UP, replace: true);
        m_CheerEnd = Clock.RealNow + CheerSeconds;
        m_PSUp.Play();
        m_ImgIcon.Transform.Hop(40, 0.3f);
        foreach (var news in (Label[])[m_TxtLvl, m_TxtCur, m_TxtNext])
            news.Transform.Pulse();
    }
}
