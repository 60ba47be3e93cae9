/*
 * Compares a mine's present level with the next one and starts the upgrade. Opening looks up the
 * mine's record, which all later updates read. The level part changes only on opening and when
 * this mine gains a level, while the button also follows the player's ore and gems and, during an
 * upgrade, the seconds left. PriceOf is shared with the list of mines.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What a mine brings up a second, now and one level deeper. Argument: its number.</summary>
public class RailwayMineUpgradePanel : FeaturePanel
{
    [Authored] public Button m_BtnUpgrade = null!;
    [Authored] public SceneObject m_ObjItemCur = null!, m_ObjItemNext = null!, m_ObjTo = null!;
    [Authored] public Label m_TxtCurVal = null!, m_TxtNextVal = null!, m_TxtCurLvl = null!, m_TxtNextLvl = null!, m_TxtCost = null!;
    [Authored] public SpiralSparks m_PSUp = null!;

    RailwayMineItemInfoRecorder? m_Data;
    /// <summary>
    /// The seconds that the button was last drawn with; OnFrame compares against it.
    /// </summary>
    int shownSeconds;

    /// <summary>
    /// Needs m_Data, so callers check it first. Fractions are cut and a time below zero counts as
    /// 0: 7.9 gives 7, -0.5 gives 0.
    /// </summary>
    int SecondsLeft => (int)Math.Max(RailwayMgr.S.GetCurrentUpgradeLeftTime(m_Data!.id), 0);

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnPackItemStack, OnPackItemStack);
        RegisterEvent(EventID.OnRailwayMineLvlUp, OnRailwayMineLvlUp);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.Length == 0)
            return;
        m_Data = RailwayInfoMgr.data.mineData.GetItemInfo(args.Int(0));
        UpdateLvlInfo();
        UpdateBtnState();
    }

    void UpdateLvlInfo()
    {
        // Both rows are needed for the comparison; if one is missing the labels stay as they were.
        if (m_Data?.GetConf() is not { } now || TDRailwayMineConfTable.GetConfByIndexLvl(m_Data.id, m_Data.lvl + 1) is not { } next)
            return;
        var isMax = m_Data.IsLevelMax();
        m_ObjItemNext.SetActive(!isMax);
        m_ObjTo.SetActive(!isMax);
        (m_TxtCurVal.Text, m_TxtNextVal.Text) = (Units.PerSecond(now.profit), Units.PerSecond(next.profit));
        m_TxtCurLvl.Text = isMax ? TDLanguageTable.Get("Tips_max") : TDLanguageTable.GetFormat("Unit_LevelOfMine", m_Data.lvl);
        m_TxtNextLvl.Text = TDLanguageTable.GetFormat("Unit_LevelOfMine", m_Data.lvl + 1);
    }

    void UpdateBtnState()
    {
        if (m_Data?.GetConf() is not { } conf)
            return;
        m_BtnUpgrade.Object.SetActive(!m_Data.IsLevelMax());
        m_BtnUpgrade.IsInteractable = m_Data.IsAffordable();
        // Kept before the text is made, so that the text and the later comparison use the same
        // second.
        shownSeconds = SecondsLeft;
        // The button also tells how long the miners need for what it has paid.
        m_TxtCost.Text = m_Data.IsUpgrading() ? $"(time) {DateFormatHelper.FormatTime(shownSeconds, true)}" : PriceOf(conf, "#FF1111");
    }

    /// <param name="tooDear">Its colour while the player cannot pay it.</param>
    public static string PriceOf(TDRailwayMineConf conf, string tooDear) =>
        PackMgr.S.GetPlayerPackItemCurrent((ItemTypeEnum)conf.upgradeCostType) >= conf.upgradeCostVal
            ? $"({conf.upgradeCostType}) {conf.upgradeCostVal}"
            : $"({conf.upgradeCostType}) <color={tooDear}>{conf.upgradeCostVal}</color>";

    protected override void OnFrame()
    {
        // Redraws once for each new second instead of every frame.
        if (m_Data?.IsUpgrading() == true && SecondsLeft != shownSeconds)
            UpdateBtnState();
    }

    void OnClickUpgrade()
    {
        // Asked again at the tap, and it also covers a panel that was opened without a mine.
        if (m_Data?.IsAffordable() != true)
            return;
        RailwayMgr.S.DoMineUpgrade(m_Data.id);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
        // The record is read anew, so a started upgrade shows its time at once in place of the
        // price.
        UpdateBtnState();
    }

    void OnPackItemStack(int key, params object[] args)
    {
        if (PackMgr.ChangedOfPlayer(args) is ItemTypeEnum.Ore or ItemTypeEnum.Gem)
            UpdateBtnState();
    }

    void OnRailwayMineLvlUp(int key, params object[] args)
    {
        // News of other mines is passed over. Without a mine the id is null, which equals no
        // number, so the lines below can rely on m_Data.
        if (args.Length == 0 || args.Int(0) != m_Data?.id)
            return;
        UpdateLvlInfo();
        UpdateBtnState();
        m_PSUp.Play();
    }
}
