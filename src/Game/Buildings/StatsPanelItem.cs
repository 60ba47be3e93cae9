using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A building on the pipe of its line. Until it stands, it is grey.</summary>
public class StatsPanelItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!, m_ImgIconShadow = null!, m_ImgName = null!;
    [Authored] public Label m_TxtName = null!, m_TxtEmpCount = null!, m_TxtMgrEff = null!, m_TxtIncome = null!;

    /// <summary>The pipe on to the next building, and that from the one before.</summary>
    [Authored] public Image m_ImgLineRight = null!, m_ImgLineLeft = null!;

    /// <param name="index">-1 for the first of its line, 1 for the last, 0 between them.</param>
    /// <param name="nextUnlock">The next one stands.</param>
    public void DoInit(AbstractPanel panel, TDManagerConf conf, int index, bool nextUnlock)
    {
        Object.SetActive(true);
        panel.FindSpriteAsync(conf.buildIcon, new LatePicture().For(m_ImgIcon));
        var isOpen = FarmMgr.S.GetAcitveBuilding(conf.id) != null;
        foreach (var image in (Image[])[m_ImgName, m_ImgIcon, m_ImgIconShadow, m_ImgLineLeft])
            image.IsGray = !isOpen;
        m_ImgLineRight.IsGray = !isOpen || !nextUnlock;
        m_ImgLineLeft.Object.SetActive(index >= 0);
        m_ImgLineRight.Object.SetActive(index <= 0);

        m_TxtName.Text = TDLanguageTable.Get(conf.buildDes);
        m_TxtEmpCount.Text = CountStaff(StaffOf(conf)?.GetUpgradeDesc() ?? "");
        var coinsPerSecond = TDSoilConfTable.Find(conf.id) is { } store ? FarmMgr.S.GetActiveWarehouseIncomeRatio(store)
            : TDFactoryConfTable.Find(conf.id) is { } factory ? FarmMgr.S.GetActiveFactoryIncomeRatio(factory) : 0;
        m_TxtIncome.Text = TDLanguageTable.GetFormat("Map_areainfo_yield", LongToShortHelper.Long2ShortStr((long)(coinsPerSecond * 60)));
        var bonus = WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(conf.id) == null ? 0
            : (EmployeeMgr.S.GetMgrBonusRatio(conf.id) - 1) * 100;
        // Some bring money, others make their machine faster.
        m_TxtMgrEff.Text = EmployeeMgr.S.GetMgrReduceRatio(conf.id) is > 0 and var seconds
            ? TDLanguageTable.GetFormat("Text_PerPiece", Units.Seconds(FormattableString.Invariant($"-{seconds:0.##}")))
            : FormattableString.Invariant($"+{bonus:0.##}%");
    }

    /// <summary>What hires people for the manager's building; none if this world has no place for that.</summary>
    public static AbstractUpgradeHandler? StaffOf(TDManagerConf manager) =>
        (TDSoilConfTable.Find(manager.id)?.workerCountUpId ?? TDFactoryConfTable.Find(manager.id)?.workerCountUpId) is { } upgrade
            ? WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(upgrade) : null;

    /// <summary>"Staff: 3/5(to)4/5" says it, with its name and what the next level brings.</summary>
    static string CountStaff(string line) => line.Split(": ")[^1].Split("(to)")[0];
}
