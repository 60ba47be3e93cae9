using Tolvane;

namespace Quillmar.Game;

/// <summary>The player has a manager. Argument: which one; without it, any.</summary>
public sealed class ManagerUnlockTrigger() : NewsTrigger(EventID.OnMgrHire)
{
    int m_MgrIndex = -1;

    static CommonMgrData Managers => WorldInfoMgr.data.mapData.commonMgrData;

    public override bool isReady => m_MgrIndex > 0 ? Managers.GetMgrData(m_MgrIndex) != null : Managers.GetMgrDataDict().Count > 0;

    public override void SetParam(object?[] param) => m_MgrIndex = param.Int(0);
}
