using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// An upgrade has come so far that research can take the machine further. Argument: part of the class name of such upgrades.
/// </summary>
public sealed class ResearchUpgradeTrigger() : NewsTrigger(EventID.OnUpgradeInfo, EventID.OnResearchUpdateTrigger)
{
    string m_FocusUpgradeType = "";
    bool m_IsReady;

    public override bool isReady => m_IsReady;

    public override void SetParam(object?[] param) => m_FocusUpgradeType = param.Text(0);

    protected override void OnStart() => m_IsReady = false;

    protected override void OnNews(int key, params object[] args)
    {
        if (key == (int)EventID.OnResearchUpdateTrigger)
            m_IsReady = true;
        else if (args.Length > 2 && args.Text(2).Contains(m_FocusUpgradeType)
            && WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(args.Int(0)) is { } upgrade)
            m_IsReady = TDResearchUpgradeConfTable.GetConfById(args.Int(0), upgrade.GetCurrentLevel()) != null;
        base.OnNews(key, args);
    }
}

/// <summary>Something has been researched.</summary>
public sealed class ResearchLvlTrigger() : NewsTrigger(EventID.OnResearchFinish)
{
    public override bool isReady => WorldInfoMgr.data.researchData.itemData.lstItems.Count > 0;

    protected override void OnStart() { }

    protected override void OnNews(int key, params object[] args) => Report();
}
