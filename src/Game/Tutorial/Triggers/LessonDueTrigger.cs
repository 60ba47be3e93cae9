using Tolvane;

namespace Quillmar.Game;

/// <summary>A feature is open, and the player has all he needs to try it now. Argument: the <see cref="Lesson"/>.</summary>
public sealed class LessonDueTrigger : WatchTrigger
{
    Lesson m_Lesson;

    static WorldData World => WorldInfoMgr.data;
    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);

    public override bool isReady => m_Lesson switch
    {
        Lesson.Task => IsOpen(FunctionType.Task) && World.taskData.lstDailyTasks.Exists(static task => task.IsCompleteCanReward()),
        Lesson.Research => IsOpen(FunctionType.Research) && Gems >= TDResearchConfTable.dataList[0].cost,
        Lesson.MachineStar => TDResearchUpgradeConfTable.GetConfByBuildingId(NamedBuildings.FirstDebarker, 1) is { } star && World.researchData.itemData.IsResearchDone(star.needResearchId)
            && World.mapData.GetCurMapUpgradeData().GetUpgradeItem(star.upgradeId)?.GetCurrentLevel() >= star.level && Gems >= star.cost,
        Lesson.GemWorkshop => IsOpen(FunctionType.DiamondWorkshop) && FarmMgr.S.GetAcitveBuilding(NamedBuildings.GemWorkshop) != null && PlayerInfoMgr.data.bonusData.gemProvideCount > 0,
        Lesson.MoneyPile => World.mapData.GetCurMapBuildingData().lstMoneyItems.Exists(static pile => pile.money > 0),
        _ => false,
    };

    public override void SetParam(object?[] param) => m_Lesson = param.Enum<Lesson>(0);

    static bool IsOpen(FunctionType feature) => BotToggleHelper.GetFunctionUnlock(feature);
}
