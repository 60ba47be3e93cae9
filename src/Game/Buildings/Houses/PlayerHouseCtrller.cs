/*
 * Shows the cabin once it is unlocked and offers the upgrades named in the player's role
 * configuration. Register loads that configuration and adds its upgrades; the entry and the
 * upgrade reports then both use its list of offered ones. The house object stays hidden until
 * ShowFeature runs, which the unlock event triggers.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player's cabin, where he gets a bigger backpack, faster boots and a sharper axe.</summary>
public class PlayerHouseCtrller() : FeatureHouseCtrller(FunctionType.RoleHouse)
{
    [Authored] public SceneObject m_ObjHome = null!;

    TDRoleConf? m_Conf;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_ObjHome.SetActive(false);
        Listen(EventID.OnUnlockPlayerHouse, (_, _) => ShowFeature());
        // May be null: then no upgrades are added, the entry shows nothing and no upgrade is
        // reported.
        m_Conf = TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID);
        if (m_Conf != null)
            AddUpgrades(m_Conf.upgrades);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
    }

    protected override bool IsFeatureOpen() => Maps.mapStarData.unlockPlayerHouse;

    protected override void ShowFeature()
    {
        base.ShowFeature();
        Appear(m_ObjHome);
    }

    protected override void ShowEntry()
    {
        if (m_Conf != null)
            WorldNormalUIPanel.S.ShowUpgradeEntry(m_BuildingId, m_Conf.enterIcon, Transform.Position, m_Conf.offered);
    }

    protected override void HideEntry() => WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);

    void OnUpgradeInfo(int key, params object[] args)
    {
        if (m_Conf != null)
            BuildingReports.SendUpgrade(m_BuildingId, args, m_Conf.offered);
    }
}
