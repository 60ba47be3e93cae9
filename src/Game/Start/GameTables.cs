using Tolvane;

namespace Quillmar.Game;

/// <summary>The tables that the game reads before anything else, in this order.</summary>
public static class GameTables
{
    /// <summary>With the texts of the language that is chosen now.</summary>
    public static TDTableMetaData[] PreLoaded =>
    [
        TDConstTable.metaData, TDLanguageTable.GetLanguageMetaData(),
        TDGuideTable.metaData, TDGuideStepTable.metaData, TDSocialAdapterTable.metaData,
        TDAdConfigTable.metaData, TDAdPlacementTable.metaData, TDAdNativeViewTable.metaData, TDAdSceneConfigTable.metaData,
        TDAppConfigTable.metaData, TDRemoteConfigTable.metaData, TDAdjustEvtTokenTable.metaData,
        TDBackpackConfTable.metaData, TDFactoryConfTable.metaData, TDItemConfTable.metaData, TDItemPriceUpgradeConfTable.metaData,
        TDMissionConfTable.metaData, TDMoveSpdConfTable.metaData, TDProdSpdConfTable.metaData, TDRoleWorkerConfTable.metaData,
        TDTruckIncomeConfTable.metaData, TDProdIncomeConfTable.metaData, TDRoleConfTable.metaData, TDUpgradeConfTable.metaData,
        TDWarehouseConfTable.metaData, TDSoilConfTable.metaData, TDWorkerToolConfTable.metaData, TDWorkerCountConfTable.metaData,
        TDVehicleConfTable.metaData, TDManagerConfTable.metaData, TDResearchConfTable.metaData, TDResearchUpgradeConfTable.metaData,
        TDBattleChestConfTable.metaData, TDBattleLevelConfTable.metaData,
        TDBattleEquipUnlockConfTable.metaData, TDBattleEquipQualityConfTable.metaData,
        TDBattleEquipAttrConfTable.metaData, TDBattlePlayerExpConfTable.metaData,
        TDBattleRankRewardConfTable.metaData, TDBattleRankLstConfTable.metaData,
        TDRailwayLevelConfTable.metaData, TDRailwayManagerConfTable.metaData,
        TDRailwayMineConfTable.metaData, TDRailwayUpgradeConfTable.metaData, TDRailwayWagonConfTable.metaData,
        TDFurnitureSupplyTable.metaData, TDFurnitureReviewConfTable.metaData,
        TDTownTable.metaData, TDDigLevelInfoTable.metaData, TDDigUpgradeInfoTable.metaData,
        TDMapStarConstTable.metaData, TDMapStarLevelTable.metaData, TDMapStarLevelRewardTable.metaData,
    ];
}
