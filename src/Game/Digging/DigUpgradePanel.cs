/*
 * Sells the next level of two tools for stones. Opening the panel and each purchase run
 * UpdateLevel, which looks up the table row after each tool's present level, fills the widgets
 * through Show and keeps the price in a field. A click pays out of that field, so UpdateLevel has
 * to run after each change of level.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The workbench underground: stones make both tools better.</summary>
public class DigUpgradePanel : FeaturePanel
{
    [Authored] public Button m_BtnUpgradeDigger = null!, m_BtnUpgradeCleaner = null!;
    [Authored] public Label m_TxtDiggerPrice = null!, m_TxtCleanerPrice = null!, m_TxtDiggerLevel = null!, m_TxtCleanerLevel = null!;
    [Authored] public Image m_ImgDigger = null!, m_ImgCleaner = null!;

    int m_DiggerCost, m_CleanerCost;

    static DigData Data => PlayerInfoMgr.data.digData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnUpgradeDigger.Clicked.Add(OnClickUpgradeDigger);
        m_BtnUpgradeCleaner.Clicked.Add(OnClickUpgradeCleaner);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        UpdateLevel();
    }

    /// <summary>The player can buy the next level of a tool.</summary>
    public static bool CanBuy() =>
        TDDigUpgradeInfoTable.Find(Data.diggerHeadLevel + 1) is { } digger && digger.diggerCost <= Data.diggerMineCount
        || TDDigUpgradeInfoTable.Find(Data.cleanerHeadLevel + 1) is { } cleaner && cleaner.cleanerCost <= Data.diggerMineCount;

    void UpdateLevel()
    {
        m_DiggerCost = Show(Data.diggerHeadLevel, TDDigUpgradeInfoTable.Find(Data.diggerHeadLevel + 1)?.diggerCost,
            m_BtnUpgradeDigger, m_TxtDiggerPrice, m_TxtDiggerLevel, m_ImgDigger, "icon_saw");
        m_CleanerCost = Show(Data.cleanerHeadLevel, TDDigUpgradeInfoTable.Find(Data.cleanerHeadLevel + 1)?.cleanerCost,
            m_BtnUpgradeCleaner, m_TxtCleanerPrice, m_TxtCleanerLevel, m_ImgCleaner, "icon_sucker");
    }

    /// <summary>After the last level there is nothing left to buy.</summary>
    int Show(int level, int? cost, Button buy, Label price, Label levelText, Image image, string picture)
    {
        levelText.Text = TDLanguageTable.GetFormat("Unit_Level", level);
        // The picture arrives later, and the old one stays when none is found. Levels 0 to 9 ask
        // for tier 1, level 10 for tier 2.
        FindSpriteAsync(picture + DiggerHead.TierOf(level), found => image.Picture = found ?? image.Picture);
        buy.Object.SetActive(cost != null);
        price.Text = LongToShortHelper.Long2ShortStr(cost ?? 0);
        // Comparing a null cost gives false, so the button is also disabled after the last level;
        // having exactly the price is enough.
        buy.IsInteractable = cost <= Data.diggerMineCount;
        return cost ?? 0;
    }

    void OnClickUpgradeDigger()
    {
        // Payment comes first: when AddMineCount returns false, the level stays as it is.
        if (!Data.AddMineCount(-m_DiggerCost))
            return;
        Data.UpgradeDigger();
        OnUpgraded(m_ImgDigger);
    }

    void OnClickUpgradeCleaner()
    {
        if (!Data.AddMineCount(-m_CleanerCost))
            return;
        Data.UpgradeCleaner();
        OnUpgraded(m_ImgCleaner);
    }

    void OnUpgraded(Image tool)
    {
        Rewards.Keep();
        AudioMgr.S.PlaySound(AudioID.AUDIO_UP);
        tool.Transform.SpringUp(0.3f);
        // While here is null there is nobody to tell, but the event still goes out.
        DigGameMgr.here?.TellTools();
        EventSystem.S.Send(DigEvt.OnDigToolChange);
        UpdateLevel();
    }
}
