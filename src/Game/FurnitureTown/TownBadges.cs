namespace Quillmar.Game;

/// <summary>The next agreement about timber can be signed.</summary>
public class RedpointListener_Agreement() : RedpointListener(EventID.OnUnlockAgreement,
    EventID.OnGameProgressChanged, EventID.OnGameModeChanged)
{
    public override bool IsReady() => CanSign();

    internal static bool CanSign() => TDFurnitureSupplyTable.Find(Maps.curAgreementIndex) is { } terms && Maps.IsMapUnlocked(terms.level)
        && IsReached(terms.level, DevelopProgressType.Machines, terms.machineProgress)
        && IsReached(terms.level, DevelopProgressType.Workers, terms.workerProgress)
        && IsReached(terms.level, DevelopProgressType.Managers, terms.mgrProgress);

    static bool IsReached(int map, DevelopProgressType type, int need) => FarmMgr.S.GetMapExp(map, type) >= need;
}
