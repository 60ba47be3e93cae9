/*
 * Marks research as active and brings the researcher's figure into the current map.
 * CheckResearchOpen, which Init calls, does the marking once the feature is unlocked;
 * LoadResearcher does it again when the figure has come. m_ReseacrhLoaded is set before the load
 * starts, so a second call starts no second load, and CleanEmployeeCache clears it when the world
 * ends.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class EmployeeMgr
{
    const string Researcher = "Pre_ResearchMan_Test";

    /// <summary>He is here, or on his way.</summary>
    bool m_ReseacrhLoaded;

    public void CheckResearchOpen()
    {
        if (BotToggleHelper.GetFunctionUnlock(FunctionType.Research))
            Staff.SetResearchActive();
    }

    /// <summary>A factory works fast enough to be rebuilt.</summary>
    public bool IsResearchOpen()
    {
        var upgrades = WorldInfoMgr.data.mapData.GetCurMapUpgradeData();
        // An upgrade that the map does not have gives null, and null >= first.level is false, so
        // it counts as not reached.
        foreach (var id in TDProdSpdConfTable.GetConfDictByUpgradeId().Keys)
            if (TDResearchUpgradeConfTable.GetConfByProdSpdUpId(id, 1) is { } first
                && upgrades.GetUpgradeItem(id)?.GetCurrentLevel() >= first.level)
                return true;
        return false;
    }

    /// <param name="pos">Where he stays.</param>
    /// <param name="movePos">Where he shows himself.</param>
    public void LoadResearcher(Vector3 pos, Vector3 movePos)
    {
        if (m_ReseacrhLoaded)
        {
            EventSystem.S.Send(EventID.OnResearchLoaded);
            return;
        }
        m_ReseacrhLoaded = true;
        var arrive = InThisWorld<SceneObject?>(figure =>
        {
            // Who cannot come is asked again next time.
            if (figure == null || Put<EmpResearcherCtrller>(figure) is not { } researcher)
            {
                // InThisWorld drops a figure from a former world before this point, so a late
                // failure cannot clear the flag of the present world's load.
                m_ReseacrhLoaded = false;
                return;
            }
            Staff.SetResearchActive();
            researcher.SetPos(pos, movePos);
            EventSystem.S.Send(EventID.OnResearchLoaded);
            researcher.Register(false);
        });
        AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(Researcher, (figure, _) => arrive(figure), retry: true);
    }
}
