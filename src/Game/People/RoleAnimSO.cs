using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The movements of one kind of character. The first event of a chopping clip is the hit.</summary>
public sealed class RoleAnimSO : IShared
{
    public List<Clip> idleClips = [];
    public Clip walkClip = null!, runClip = null!, jumpClip = null!,
        sitClip = null!, ridingIdleClip = null!, ridingClip = null!, thankClip = null!;
    public List<Clip> checkClips = [];
    public Clip customerCarryClip = null!, harvestClip = null!, fishingIdleClip = null!, chopWoodClip = null!, chopRockClip = null!;

    public Clip idleClip => idleClips[RandomHelper.Range(0, idleClips.Count)];
    public Clip checkClip => checkClips[RandomHelper.Range(0, checkClips.Count)];
}
