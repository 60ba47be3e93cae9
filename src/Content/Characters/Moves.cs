using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Which movements belong to whom. Everybody swings the axe at a pace of his own.</summary>
static class Moves
{
    [Asset("Moves_Player")]
    static RoleAnimSO Player() => Make(Clips.Walk, Clips.Carry, chop: 0.7f);

    [Asset("Moves_Staff")]
    static RoleAnimSO Staff() => Make(Clips.Stride, Clips.Carry, chop: 1.1f);

    /// <summary>Managers, customers and all others who have time.</summary>
    [Asset("Moves_Stroller")]
    static RoleAnimSO Stroller() => Make(Clips.Walk, Clips.Hold, chop: 1.1f);

    static RoleAnimSO Make(Clip walk, Clip carry, float chop) => new()
    {
        idleClips = [Clips.Idle, Clips.Idle, Clips.Look, Clips.Wipe],
        walkClip = walk, runClip = Clips.Run, jumpClip = Clips.Cheer, sitClip = Clips.Sit,
        ridingIdleClip = Clips.Ride, ridingClip = Clips.Ride,
        thankClip = Clips.Cheer, checkClips = [Clips.Check], customerCarryClip = carry,
        harvestClip = Clips.Harvest, fishingIdleClip = Clips.Sit,
        chopWoodClip = Clips.Chop with { Seconds = chop }, chopRockClip = Clips.ChopLow with { Seconds = chop },
    };
}
