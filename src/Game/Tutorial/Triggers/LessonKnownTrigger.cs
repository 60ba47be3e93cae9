/*
 * Tells from traces in the saved data and preferences whether a feature was used, so it also holds
 * when the player found it without a guide. Each lesson has its own trace: a counter, a level
 * above its start, or a preference key. A lesson without a case here, such as MoneyPile or
 * FullYard, never counts as known.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player has used a feature, led there or by himself. Arguments: the <see cref="Lesson"/>, and for a star perhaps the machine.
/// </summary>
public sealed class LessonKnownTrigger : WatchTrigger
{
    Lesson m_Lesson;
    /// <summary>
    /// Zero stands for any machine.
    /// </summary>
    int m_Machine;

    static WorldData World => WorldInfoMgr.data;

    /// <summary>
    /// StarChest compares the unclaimed rewards with the levels gained: at star level 4 there are
    /// 3, so 3 unclaimed means false and 2 means true. BeamResearch counts from the moment the
    /// project is begun, not only when it is done. NextMap leaves out the furniture world, which is
    /// no further map, while ThirdMap is true only as long as the player is on the map with index
    /// 2.
    /// </summary>
    public override bool isReady => m_Lesson switch
    {
        Lesson.StarChest =>
            World.mapData.mapStarData.GetMapStarData(0) is var star && star.GetUnRewardedStarRewardCount() < star.starLevel - 1,
        Lesson.Gift => PlayerInfoMgr.data.signData.signIndex > 0,
        Lesson.Task => World.taskData.totalTaskCount > 0,
        Lesson.ManagerChest => PlayerInfoMgr.data.bonusData.hasFreeMgr != 0,
        Lesson.Research => World.researchData.itemData is { currentItem: > 0 } or { lstItems.Count: > 0 },
        Lesson.BeamResearch => World.researchData.itemData is var laboratory
            && (laboratory.currentItem == LessonDueTrigger.BeamProject || laboratory.IsResearchDone(LessonDueTrigger.BeamProject)),
        Lesson.MachineStar => World.researchData.lstUpData.Exists(machine =>
            (m_Machine == 0 || m_Machine == machine.id) && machine.GetCurLvl() > 0),
        Lesson.Town => Preferences.Has(FarmMgr.FurnitureVisited),
        Lesson.NextMap => World.mapData.curMapIndex is not (0 or MapData.FurnitureWorld),
        Lesson.Dig => Preferences.Has(DigGamingPanel.FirstPlay),
        Lesson.GatherStones =>
            PlayerInfoMgr.data.digData is { diggerMineCount: > 0 } or { diggerHeadLevel: > 1 } or { cleanerHeadLevel: > 1 },
        Lesson.Battle => BattleInfoMgr.data.battleLvl > 1,
        Lesson.Scooter => PlayerInfoMgr.data.bonusData is { firstBike: > 0 } or { hasBoughtBike: > 0 },
        Lesson.Pass => World.mapData.mapStarData.GetMapStarData(0).hasUsedPassport,
        Lesson.Street => World.furnitureTownData.level > 1,
        Lesson.Review => World.furnitureTownData.reviewLvl > 0,
        Lesson.Agreement => World.mapData.curAgreementIndex > 1,
        Lesson.ThirdMap => World.mapData.curMapIndex == 2,
        Lesson.Managers => Preferences.Has(MgrListPanel.FirstVisit),
        // The time of the next gem runs since the first were taken.
        Lesson.GemWorkshop => PlayerInfoMgr.data.bonusData.gemProvideTimeTick > 0,
        _ => false,
    };

    public override void SetParam(object?[] param) => (m_Lesson, m_Machine) = (param.Enum<Lesson>(0), param.Length > 1 ? param.Int(1) : 0);
}
