using System.Collections.Generic;
using System.Threading.Tasks;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Turns plants that are objects of their own away from the characters who walk through them. Workers do it while the frame goes on.
/// </summary>
public sealed class GrassBendJobMgr : TMonoSingleton<GrassBendJobMgr>
{
    [Authored] public float lerpSpd = 3.5f;
    /// <summary>Those that come later stand still.</summary>
    [Authored] public int limitOfPlants = 5000;

    readonly List<Transform> m_TrsRoles = [], m_TrsCachedGrass = [], m_TransformAccessArray = [];
    readonly HashSet<Transform> m_TrsGrass = [];
    BendJob m_BendJob = null!;
    Task? m_JobHandle;

    /// <summary>Once, before anything is added.</summary>
    public void Init() => m_BendJob = new(limitOfPlants);

    public void AddRole(Transform role)
    {
        if (!m_TrsRoles.Contains(role))
            m_TrsRoles.Add(role);
    }

    /// <summary>It joins with the next frame, and always returns to how it stands then.</summary>
    public void AddGrass(Transform grass)
    {
        if (m_TrsGrass.Count < limitOfPlants && m_TrsGrass.Add(grass))
            m_TrsCachedGrass.Add(grass);
    }

    protected override void OnFrame()
    {
        var count = m_TransformAccessArray.Count;
        if (count == 0)
            return;
        m_TrsRoles.RemoveAll(static role => !role.Exists());
        m_BendJob.rolePositions = [.. m_TrsRoles.ConvertAll(static role => role.Position)];
        (m_BendJob.jobDeltaTime, m_BendJob.turnSpeed) = (Clock.Delta, lerpSpd);
        for (var i = 0; i < count; i++)
            m_BendJob.blades[i] = (m_TransformAccessArray[i].Position, m_TransformAccessArray[i].Rotation);
        m_JobHandle = Task.Run(() => Parallel.For(0, count, m_BendJob.Execute));
    }

    protected override void OnLateFrame()
    {
        Complete();
        foreach (var grass in m_TrsCachedGrass)
        {
            m_BendJob.objRotations[m_TransformAccessArray.Count] = grass.Rotation;
            m_TransformAccessArray.Add(grass);
        }
        m_TrsCachedGrass.Clear();
    }

    void Complete()
    {
        if (m_JobHandle == null)
            return;
        m_JobHandle.Wait();
        m_JobHandle = null;
        for (var i = 0; i < m_TransformAccessArray.Count; i++)
            if (m_TransformAccessArray[i].Exists())
                m_TransformAccessArray[i].Rotation = m_BendJob.blades[i].Rotation;
    }
}
