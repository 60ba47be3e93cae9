namespace Quillmar.Game;

/// <summary>A manager has the tickets for his next level.</summary>
public class RedpointListener_Manager() : RedpointListener(EventID.OnMgrHire, EventID.OnMgrUpgrade)
{
    public override bool IsReady() => Maps.commonMgrData.lstMgrData.Exists(static manager => manager.IsUpable());
}
