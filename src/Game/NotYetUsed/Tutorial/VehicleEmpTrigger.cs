/*
 * Tells the tutorial whether a dock has at least one employee, by looking up the dock's
 * configuration and then the current map's employee data.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Somebody loads trucks at a dock. Argument: the dock.</summary>
public sealed class VehicleEmpTrigger() : NewsTrigger(EventID.OnBuildingEmpLoaded)
{
    TDVehicleConf? m_Conf;

    /// <summary>
    /// A missing employee record gives null, and null &gt; 0 is false.
    /// </summary>
    public override bool isReady =>
        m_Conf != null && WorldInfoMgr.data.mapData.GetCurMapEmpData().GetBuildingEmpDataById(m_Conf.countUpId)?.empCount > 0;

    public override void SetParam(object?[] param) => m_Conf = TDVehicleConfTable.GetData(param.Int(0));
}
