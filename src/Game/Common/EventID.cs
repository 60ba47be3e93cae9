namespace Quillmar.Game;

/// <summary>
/// The game's keys on the event bus. The line on each says what it carries, in the order of the arguments and with their types
/// ("?" if it may be missing), and who sends it; a test in which something else is sent fails. Keys without a line are not used.
/// The numbering is positional: tables and guides know these values, so no member may move.
/// </summary>
public enum EventID
{
    // 0
    None,
    /// <summary>From FarmMgr: the player can play.</summary>
    OnHideLogoPanel,
    /// <summary>The phase that begins (int). From FarmMgr.</summary>
    OnLoadPhaseUpdated,
    OnLoadGameRes,
    /// <summary>From WorldAsyncLoadCtrller: the land is there, what stands on it comes next.</summary>
    OnLoadWorldDetail,
    /// <summary>From IapRewardMgr: the player has bought something.</summary>
    OnUpdateSubscribe,
    /// <summary>Whether it is on (bool). From BonusMgr.</summary>
    OnBoostStateChange,
    OnTableReloaded,
    /// <summary>From FarmMgr: a world begins to load.</summary>
    OnWorldLoaded,
    OnUpdateGameCoin, OnUpdateGameRp,
    /// <summary>From the railway's bar, which is not used yet.</summary>
    Back2Stage,
    /// <summary>From the railway's panels that close.</summary>
    ResetBottom2Stage,
    OnTokenFlyOver, OnCoinAdd, OnGemAdd, OnMudAdd, OnExpAdd, OnExpAddAnim, OnLevelAdd,
    // 20
    OnLevelAddAnim, OnLevelUpRewards,
    /// <summary>From WorldData.</summary>
    OnNewDay,
    OnWarehouseSupply, OnWarehouseFull, OnWarehouseCanTakeout,
    /// <summary>Id of the person who gets it (int), its model (SceneObject), the piece (UnstackableItemData). From ItemPile.</summary>
    OnWarehouseObj2Entity,
    /// <summary>From the building that sends the truck off.</summary>
    OnVehicleGo,
    OnVehicleGoOver,
    /// <summary>Building id (int), truck (VehicleCtrller). From VehicleMgr.</summary>
    OnVehicleReached,
    /// <summary>Customer (CustomerCtrller), building id (int). From the customer.</summary>
    OnCustomerRequire,
    OnCustomerRequireComplete,
    /// <summary>Text (string), place on the screen (Vector3). From ShopItem_Exchange.</summary>
    OnClickExchangeItemHint,
    /// <summary>Product id (string). From IapRewardMgr.</summary>
    OnGiftBagPurchased,
    /// <summary>Building id (int), upgrade id (int), how many (int). From WorkerCountUpHandler.</summary>
    OnBuildingHireNewWorker,
    /// <summary>Building id (int), worker (RoleWorkerCtrller). From EmployeeMgr.</summary>
    OnBuildingEmpLoaded,
    /// <summary>Building id (int), worker (RoleWorkerCtrller). From the worker, to the building he works for.</summary>
    OnEmpRequestToWork,
    OnEmpGoToExit,
    /// <summary>Worker (RoleWorkerCtrller), building id (int). From the worker who brings goods.</summary>
    OnEmpCarryIn,
    /// <summary>
    /// Worker (RoleWorkerCtrller), building id (int). From the building he works for, to him and to the one where he gets goods.
    /// </summary>
    OnEmpCarryOut,
    // 40
    /// <summary>Building id (int), piece (UnstackableItemData). From BuildingItemEntranceComponent.</summary>
    OnItemToWarehouse,
    /// <summary>Building id (int), kind (ItemTypeEnum), id of the person who gets it (int). From BuildingExitsComponent.</summary>
    RequestItemFromWarehouse,
    /// <summary>From UpgradeRetrofitPanel: the player has to see the research house first.</summary>
    OnResearchUpdateTrigger,
    /// <summary>From nobody yet.</summary>
    OnResearchActive,
    /// <summary>From EmployeeMgr: the researcher is there.</summary>
    OnResearchLoaded,
    /// <summary>From BonusData and from whoever changes the gifts of the day.</summary>
    OnDailyBonusUpdate,
    OnDailyBonusGet, OnDailyBonusTick,
    /// <summary>From GameData: an ad was watched to its end.</summary>
    OnAdPlayed,
    OnPanelClose,
    /// <summary>From whoever has led the player to another place: the curtain can open.</summary>
    OnSceneLoaded,
    /// <summary>From LoadingPanel.</summary>
    OnStartLoading,
    /// <summary>From LoadingPanel.</summary>
    OnEndLoading,
    /// <summary>From ChestRewardPanel.</summary>
    OnShopRewardOver,
    /// <summary>Whether ads have to wait (bool). From AdsPlayMgr.</summary>
    OnFreqAdLocked,
    /// <summary>From BonusData and the shop's free offers.</summary>
    OnUpdateShopFree,
    /// <summary>Research id (int). From ResearchPanelItem.</summary>
    OnClickResearchItem,
    /// <summary>From PromotionMgr: the boost is offered.</summary>
    OnPromoAdSpd,
    OnPromoAdChop, OnPromoAdBag,
    // 60
    OnTaskTrigger,
    /// <summary>Task (TaskInfoRecorder). From AbstractTaskHandler: its count has changed.</summary>
    OnTaskHandled,
    OnTaskRewardRequested,
    /// <summary>Task id (int). From TaskInfoRecorder.</summary>
    OnTaskRewarded,
    /// <summary>Always true (bool). From TaskInfoRecorder.</summary>
    OnTaskCanReward,
    /// <summary>From whoever has greeted the player: the sign-in panel may open.</summary>
    CheckSignable,
    /// <summary>From SignData.</summary>
    OnSignReset,
    /// <summary>From SignData.</summary>
    OnDoSign,
    /// <summary>Day (int). From SignPanel.</summary>
    OnDoSignAgain,
    /// <summary>Map id (int). From FarmMgr: the player leaves for it.</summary>
    OnMapBtnClick,
    /// <summary>Map id (int). From FarmMgr.</summary>
    OnMapExpUpdated,
    OnLandUnlock, OnLandUnlockUI,
    /// <summary>From BonusData.</summary>
    OnGemProvideStartTick,
    /// <summary>From nobody yet.</summary>
    OnGemProviderActive,
    OnGemProviderLoaded,
    /// <summary>From BonusMgr.</summary>
    OnGemProvidedTaken,
    UpdateSoilGroupState, OnSoilInteractive, OnFarmerHarvest,
    // 80
    /// <summary>Id of the person (int). From RoleChopTriggerComponent.</summary>
    OnNothingToChop,
    /// <summary>Entity id of the building, not its building id (int). From BuildingLockComponent.</summary>
    OnBuildingUnlock,
    OnBuildingActivate, OnShakeApple, OnZooFollowCamState, OnWarehouseShow,
    /// <summary>Building id (int). From BuildingMoneyItem.</summary>
    OnUpdateBuildingMoney,
    /// <summary>From BuildingMoneyItem: the player has taken it.</summary>
    OnGuideGetBuildingMoney,
    /// <summary>Building id (int). From FactoryBuildingCtrller: the player stands at the machine.</summary>
    OnFactoryTriggerShow,
    /// <summary>Upgrade id (int), what the player paid last (long), class of the upgrade (string). From AbstractUpgradeHandler.</summary>
    OnUpgradeInfo,
    /// <summary>
    /// Building id (int), piece (UnstackableItemData?), whether it came in (bool?), who got it if it went (int?). From WarehouseItemData;
    /// the building alone if the room has changed.
    /// </summary>
    OnWarehouseDataUpdated,
    /// <summary>Building id (int). From WarehouseData: the building stores another kind.</summary>
    OnWarehouseChange,
    UpdateZooCollectState,
    /// <summary>Upgrade id (int). From UpgradeData.</summary>
    OnAddedUpgradeItem,
    /// <summary>Pack (int), kind (ItemTypeEnum), change asked for (long). From PackItemData, and from FarmMgr in a new world.</summary>
    OnPackItemStack,
    /// <summary>Pack (int), 1 or -1 (int), the place it had if it went (int?). From PackItemData.</summary>
    OnPackItemAdd,
    /// <summary>Pack (int). From PackItemData.</summary>
    OnPackMaxAdd,
    UnlockNewEmp, UpdateEmpPlace, OnEmpHired,
    // 100
    EmpPowerRecoverState, UpdatePowerValue, RecylePlayerPack, GetSellCoins, GetPackFromStore, OnFlyCoinToPos,
    /// <summary>From IapRewardMgr.</summary>
    OnPlayerBoughtBike,
    /// <summary>From GamingPanel.</summary>
    OnPlayerToggleBike,
    /// <summary>Whether he may ride (bool). From BonusMgr and BonusData.</summary>
    OnPlayerRide,
    /// <summary>Tickets won, by the manager's id (Dictionary). From EmployeeMgr.</summary>
    OnMgrHire,
    /// <summary>Manager id (int). From ManagerInfoRecorder.</summary>
    OnMgrUpgrade,
    /// <summary>Worker id (int). From the building that took his goods.</summary>
    OnRolePackEmpty,
    /// <summary>Worker id (int). From BuildingExitsComponent.</summary>
    OnRolePackFull,
    /// <summary>Id of the person (int). From RoleState_Chopping.</summary>
    OnRoleChopHit,
    /// <summary>
    /// Id of the person (int), the whole body or its upper half (bool), state (RoleStateEnum). From RoleChopTriggerComponent.
    /// </summary>
    OnRoleChangeState,
    /// <summary>Id of the person (int), whether he chops (bool). From EmpTimberCtrller.</summary>
    OnRoleTriggerSet,
    /// <summary>Id of the person (int), state (RoleStateEnum). From RoleFSMState.</summary>
    OnRoleEnterWorkState,
    OnRoleExitState, OnRoleStartPath,
    /// <summary>Height of the top (float), way to the other side (Vector3). From WallInteractionCtrller, which is not used yet.</summary>
    OnRoleJump,
    // 120
    /// <summary>Id of the person (int), whether he rides (bool). From RoleToolbagComponent: the scooter is under him, or gone.</summary>
    OnRoleRide,
    /// <summary>
    /// Seat (Transform), whether something stands there to be used (bool?), that thing (SceneObject?). From SitInteractionCtrller.
    /// </summary>
    OnRoleSit,
    /// <summary>Person (Transform). From RoleSitComponent.</summary>
    OnRoleStandUp,
    /// <summary>Id of the person (int). From RoleState_Checking.</summary>
    OnRoleCheckOver,
    OnClick2Seed, OnClick2Water, OnClick2Harvest, OnClick2Idle, OnClick2Collect,
    /// <summary>Id of the person (int), whether he rides (bool). From PlayerCtrller.</summary>
    OnRoleActiveRide,
    OnOrderManActive, OnOrderManRequest, OnOrderBoatLocated, OnOrderPicked, OnOrderSell, OnOrderDelete, OnOrderUpdate, OnOrderManSell,
    OnOrderManClear, OnOrderManClosePanel,
    // 140
    OnOrderManHintClicked, OnOrderBoardPicked, OnOrderBoardUpdate, OnOrderBoardSell, OnOrderBoardComplete, OnOrderBoardHintClicked,
    /// <summary>Kind (ItemTypeEnum). From FactoryRenderComponent.</summary>
    OnFactoryProd,
    /// <summary>Research id (int). From ResearchItemRecorder.</summary>
    OnResearchStart,
    /// <summary>Research id (int). From ResearchItemRecorder.</summary>
    OnResearchFinish,
    /// <summary>Building id (int), level (int). From ResearchUpgadeRecorder.</summary>
    OnBuildingRetrofit,
    /// <summary>From HometownResTrigger.</summary>
    OnHometownCanShow,
    /// <summary>Kind (ItemTypeEnum). From HometownResData.</summary>
    OnHometownResUpdated,
    /// <summary>Hometown building id (int). From HometownMgr and HometownBuildingInfoRecorder.</summary>
    OnHometownBuildingProd,
    /// <summary>Hometown building id (int). From HometownMgr.</summary>
    OnHometownBuildingUnlock,
    /// <summary>Hometown building id (int). From HometownMgr.</summary>
    OnHometownBuildingTakeReward,
    /// <summary>Hometown building id (int). From HometownBuildingItem.</summary>
    OnHometownBuildClick,
    /// <summary>From FarmMgr.</summary>
    OnFirstPlayGame,
    OnCheckSceneGuideStepFinish,
    /// <summary>What was done, see FarmGuideTriggerType (int), land or goods (int?), count (int?). From nobody yet.</summary>
    OnCheckFarmGuideStepFinish,
    /// <summary>Control (Transform). From nobody yet.</summary>
    OnSetHighlightUI,
    // 160
    /// <summary>Control (Transform). From nobody yet.</summary>
    OnSetGuideButton,
    /// <summary>From GuideTalkPanel.</summary>
    OnClickGuideBtn,
    /// <summary>Step id (int). From EventTransceiverCommand.</summary>
    OnGuideCommandStart,
    /// <summary>Step id (int). From FarmGuideMgr.</summary>
    OnGuideCommandEnd,
    /// <summary>From TreeCtrller: it has fallen.</summary>
    OnGuideChopDown,
    /// <summary>From TreeCtrller: its trunk is used up.</summary>
    OnGuideChopOver,
    OnUpdateEquip, OnUnlockEquip, OnUpdateBuffTime, OnUpdateBuffState, OnUpdateBagExtraChance, OnUpdateBagDailyChance,
    OnUpdateBagRecoverTime, OnUpdateDecoPiece, OnUpdateDecoLevel, OnUpdateAdTickets, OnUpdateMissionVal, OnUpdateMissionId,
    OnUpgradeBigHouse, OnCompleteOrderBoat,
    // 180
    OnGetAllZooCollect, OnCompleteChristmas, UnlockNewSoilLand, OnRenderRole, OnQuestionIndexUpdate, OnCheckShopCanClose, OnUnlockSale,
    OnUnlockCity, OnUnlockHatBuilding, OnUnlockHandBook, OnSellPropCount, OnDoMapTeleport, OnUpdateChopItemState, OnUpdateChopItemChopCount,
    OnAddNewHandBook, OnUpdateHandBookVal, OnRainForceGrow, OnGetSupply, GetExtraBag, OnUpdateExchangeTime,
    // 200
    OnUpdateExchangeItem, OnUnlockPet, OnUnlockExchange, OnDoExchange, OnUnlockParkItem, OnLockedTrigger,
    /// <summary>From BattleData.</summary>
    OnBattlePlayerLvlUp,
    /// <summary>Id of the person (int). From BattleRoleState.</summary>
    OnBattleChopHit,
    /// <summary>From the guide triggers that open the battle.</summary>
    OnBattleEntranceCanShow,
    /// <summary>From BattleStartTrigger.</summary>
    OnBattleStartCanShow,
    /// <summary>From nobody yet.</summary>
    OnBattleChestLvlUpdate,
    /// <summary>From BattleChestData.</summary>
    OnBattleChestCountUpdate,
    /// <summary>From BattleChestData.</summary>
    OnBattleChestTokenUpdate,
    /// <summary>From BattleRoleRenderComponent.</summary>
    OnBattleRoleLoaded,
    /// <summary>Id of the person (int). From BattleRoleCtrller and BattleRoleState.</summary>
    OnBattleRoleActioned,
    /// <summary>From BattleStartPanel.</summary>
    OnBattleStartConfirm,
    /// <summary>From LumberBattleMgr.</summary>
    OnBattleEquipChanged,
    /// <summary>From LumberBattleMgr.</summary>
    OnBattleEquipDestroyed,
    /// <summary>Part id (int). From BattleInventoryItem.</summary>
    OnClickBattleEquipItem,
    ExitBattle,
    // 220
    /// <summary>From BattleData.</summary>
    OnBattleRankUpdate,
    OnClickSkinTag, OnnUnlockCondTriggered, OnPlayerSkinChanged, OnMountSkinChanged, OnUnlockInfoTriggered,
    /// <summary>From RailwayData.</summary>
    OnRailwayUnlocked,
    /// <summary>Mine id (int). From RailwayMgr.</summary>
    OnRailwayMineStartUpgrade,
    /// <summary>Mine id (int), whether it is done (bool). From RailwayMgr.</summary>
    OnRailwayMineBoost,
    /// <summary>Mine id (int). From RailwayMgr.</summary>
    OnRailwayMineLvlUp,
    /// <summary>From RailwayData.</summary>
    OnFuelUpdate,
    /// <summary>From RailwayData.</summary>
    OnRailwayLvlUp,
    /// <summary>Upgrade's type id (int). From RailwayUpgradeInfoRecorder.</summary>
    OnRailwayItemLvlUp,
    /// <summary>Manager id (int). From RailwaySettleMgrIdleItem.</summary>
    OnRailwayMgrPick,
    /// <summary>Wagon (int). From RailwaySettleMgrWagonItem.</summary>
    OnRailwayMgrRest,
    /// <summary>From RailWagonInfoRecorder.</summary>
    OnRailwayWagonMgrSettled,
    /// <summary>From RailwayMgr.</summary>
    OnRailwayAllItemsFinished,
    /// <summary>From RailwayMgr.</summary>
    OnRailwayNewMapLvlStarted,
    OnGuideMgrSettle,
    /// <summary>From FurnitureTownData.</summary>
    OnFurnitureReviewExp,
    // 240
    /// <summary>From FarmMgr: the town begins to load.</summary>
    OnFurnitureWorldLoaded,
    /// <summary>Customer (CustomerCtrller), building id (int). From SalesCounterCtrller.</summary>
    OnCustomerArrived,
    /// <summary>From FurnitureTownData.</summary>
    OnFurnitureTownLevelUp,
    /// <summary>From nobody yet.</summary>
    OnFurnitureSupplyLevelUp,
    /// <summary>Mode (RavazeRoveZide). From FarmMgr.</summary>
    OnGameModeChanged,
    /// <summary>Agreement id (int). From MapData.</summary>
    OnUnlockAgreement,
    /// <summary>From FarmMgr.</summary>
    OnGameProgressChanged,
    /// <summary>From StackableItemData.</summary>
    OnAddCrystal,
    /// <summary>Always 1001 (int). From CustomerCtrller.</summary>
    OnCustomerGetProduct,
    /// <summary>From FarmMgr: the player is in the furniture town.</summary>
    OnFurnitureLoadFinish,
    /// <summary>From FarmMgr.</summary>
    OnLittleGameLoadFinish,
    /// <summary>From FarmMgr.</summary>
    OnLittleGameLoaded,
    /// <summary>From DigGameMgr.</summary>
    OnFirstPlayDigGame,
    /// <summary>Tab (BottomMenuType). From the buttons of the bar, and from whoever presses them for the player.</summary>
    OnClickMenu,
    /// <summary>What the player wants to buy (ItemTypeEnum). From whatever he is short of.</summary>
    OnOpenShopPage,
    /// <summary>Tab (BottomMenuType). From whoever leads the player there.</summary>
    OnJump2Menu,
    /// <summary>Reward (BFRewardItem), whether it tells of itself (bool). From the reward.</summary>
    OnBFRewardItemClick,
    /// <summary>Map id (int). From MapStarItemData.</summary>
    OnMapStarLevelUp,
    /// <summary>Map id (int). From MapStarItemData.</summary>
    OnMapStarExpChange,
    /// <summary>Map id (int). From MapStarItemData.</summary>
    OnMapStarRewardGet,
    // 260
    /// <summary>From MapStarData.</summary>
    OnMapStarPassportBuy,
    /// <summary>From MapStarItemData.</summary>
    OnPassportRewardGet,
    /// <summary>From MapStarData.</summary>
    OnUnlockPlayerHouse,
    /// <summary>From WorldTopUIPanel and StarFeast, for each star that lands.</summary>
    OnFlyExpAnimEnd,
}
