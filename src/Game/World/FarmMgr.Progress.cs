namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    public void InitMapExp() { }

    /// <summary>Counts anew how far all played maps are developed.</summary>
    public void LoadCurExp() { }

    /// <summary>Of the current map, as of the last load.</summary>
    public int CurExp(DevelopProgressType type) => 0;
    public int GetMapExp(int mapIndex, DevelopProgressType type) => 0;

    /// <summary>Gives a map experience for its stars; -1 is the current one.</summary>
    public void AddMapExp(int value, int mapIndex) { }
    public void AddMapExp(MapExpType type, int mapIndex) { }

    public int GetActiveUnlockBuildingCount() => 0;
    public int GetUpgradeCount() => 0;
    public void CompleteAllResearch() { }
}
