/*
 * Holds the state, goods type and board flags of one piece of soil. UpdateState also marks the
 * data dirty; writing the fields directly doesn't.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>The values stand in save files.</summary>
public enum SoilState { CanSeed, CanWater, Growing, Growned, Waiting, None }

public sealed class SoilPieceData : DataDirtyHandler
{
    public string index = "";
    public SoilState soilState;
    public bool isBoardUp;
    public bool isBoardDown;
    public bool isBoardRight;
    public bool isBoardLeft;
    public ItemTypeEnum type;

    public void UpdateState(SoilState state)
    {
        soilState = state;
        SetDataDirty();
    }
}
