using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Accepts plants by their piece of land and leaves them as they stand. To bend them, use <see cref="GrassBendJobMgr"/>.</summary>
public sealed class GrassBendMgr : TMonoSingleton<GrassBendMgr>
{
    public List<Transform>? trsRoles => null;

    public void AddRole(Transform role) { }
    public void AddBendMono(int soilGroupId, SceneObject plant) { }
    public void SetBendStateById(int soilGroupId, bool state) { }
}

/// <summary>A scene's mark for <see cref="GrassBendMgr"/>.</summary>
public sealed class GrassBendMono : SceneComponent
{
    [Authored] public float lerpSpeed = 10, radius = 0.6f;
}
