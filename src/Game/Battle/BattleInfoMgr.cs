using Tolvane;

namespace Quillmar.Game;

/// <summary>Owns what is saved of the chopping duels.</summary>
public sealed class BattleInfoMgr : DataClassHandler<BattleData>
{
    public BattleInfoMgr()
    {
        Load();
        EnableAutoSave();
    }
}
