/*
 * Decides whether a lesson can be tried at this moment, by a switch that reads the saved data
 * afresh at each question and keeps no result. The answer can therefore turn false again, for
 * instance when the gems are spent. LessonKnownTrigger is the counterpart that tells whether the
 * lesson was already used; both take the same Lesson values.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A feature is open, and the player has all he needs to try it now. Arguments: the <see cref="Lesson"/>, and for a star perhaps
/// another machine than the first one.
/// </summary>
public sealed class LessonDueTrigger : WatchTrigger
{
    /// <summary>
    /// Shared with LessonKnownTrigger, so that both speak of the same project.
    /// </summary>
    internal const int BeamProject = 201;

    Lesson m_Lesson;
    int m_Machine;

    static WorldData World => WorldInfoMgr.data;
    static ResearchItemRecorder Laboratory => World.researchData.itemData;
    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);

    /// <summary>
    /// A missing row, upgrade or warehouse entry makes its case false, as null passes neither the
    /// patterns nor the comparisons. BeamResearch also needs an idle laboratory. Street looks one
    /// level ahead: at level 2 it takes the cost from row 3, and without such a row nothing is due.
    /// FullYard holds only until the first debarker is active, and stays due while the player
    /// carries logs from the yard, though the yard is then no longer full. Lessons without a case
    /// are never due.
    /// </summary>
    public override bool isReady => m_Lesson switch
    {
        Lesson.Task => IsOpen(FunctionType.Task) && World.taskData.lstDailyTasks.Exists(static task => task.IsCompleteCanReward()),
        Lesson.Research => IsOpen(FunctionType.Research) && Gems >= TDResearchConfTable.dataList[0].cost,
        Lesson.BeamResearch => Laboratory.currentItem <= 0 && TDResearchConfTable.GetData(BeamProject) is { } project
            && Laboratory.IsResearchUnlock(project.lstPreConditions, project.preBuildingId) && Gems >= project.cost,
        Lesson.MachineStar => TDResearchUpgradeConfTable.GetConfByBuildingId(m_Machine, 1) is { } star
            && Laboratory.IsResearchDone(star.needResearchId)
            && World.mapData.GetCurMapUpgradeData().GetUpgradeItem(star.upgradeId)?.GetCurrentLevel() >= star.level && Gems >= star.cost,
        Lesson.GemWorkshop => IsOpen(FunctionType.DiamondWorkshop)
            && FarmMgr.S.GetAcitveBuilding(NamedBuildings.GemWorkshop) != null && PlayerInfoMgr.data.bonusData.gemProvideCount > 0,
        Lesson.MoneyPile => World.mapData.GetCurMapBuildingData().lstMoneyItems.Exists(static pile => pile.money > 0),
        Lesson.Street => TDTownTable.Find(World.furnitureTownData.level + 1) is { } street
            && PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal) >= street.upgradeCostVal,
        Lesson.Review => World.furnitureTownData.IsReviewUpgrable(),
        Lesson.Agreement => RedpointListener_Agreement.CanSign(),
        Lesson.FullYard => FarmMgr.S.GetAcitveBuilding(NamedBuildings.FirstDebarker) == null
            && (World.mapData.GetCurMapWarehouseData().GetHouseItemData(NamedBuildings.FirstLogYard, ItemTypeEnum.Wood)?.IsFull() == true
                || IsMakingRoom),
        _ => false,
    };

    /// <summary>
    /// Without a second argument the machine is the first debarker, whereas LessonKnownTrigger then
    /// accepts any machine.
    /// </summary>
    public override void SetParam(object?[] param) =>
        (m_Lesson, m_Machine) = (param.Enum<Lesson>(0), param.Length > 1 ? param.Int(1) : NamedBuildings.FirstDebarker);

    /// <summary>Logs that he took out of the yard would earn nothing there.</summary>
    static bool IsMakingRoom => PackMgr.S.GetPlayerPackItemData()?.GetUnstackItemsByType(ItemTypeEnum.Wood)
        ?.Exists(static log => log.hasStoreIn) == true;

    static bool IsOpen(FunctionType feature) => BotToggleHelper.GetFunctionUnlock(feature);
}

/// <summary>A feature that a guide shows once.</summary>
public enum Lesson
{
    StarChest, Gift, Task, ManagerChest, Research, BeamResearch, MachineStar,
    GemWorkshop, Town, MoneyPile, NextMap, Dig, GatherStones, Battle, Scooter, Pass,
    Street, Review, Agreement, ThirdMap, FullYard, Managers,
}
