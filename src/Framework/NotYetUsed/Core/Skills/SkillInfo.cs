/*
 * Ties a released skill to a number and a state. Records come from a shared pool through Allocate
 * and go back through Recycle2Cache.
 */
using Quillmar.Engine;

namespace Tolvane;

public enum SkillState { kUnInit = 0, kReleased = 1, kRunning = 2, kRemove = 4 }

/// <summary>A skill system's record of a released skill.</summary>
public sealed class SkillInfo : ICacheAble, ICacheType
{
    static int s_NextSkillID;

    static SkillInfo() => Statics.OnReset(ResetSkillID);

    /// <summary>-1 while it lies in the pool.</summary>
    public int skillID { get; private set; } = -1;
    public ISkill? skill { get; set; }
    public SkillState skillState { get; set; }
    public bool cacheFlag { get; set; }

    public static SkillInfo Allocate()
    {
        var info = ObjectPool<SkillInfo>.S.Allocate();
        // Counted up before use, so the first number after a reset is 1.
        info.skillID = ++s_NextSkillID;
        return info;
    }

    public static void ResetSkillID() => s_NextSkillID = 0;

    public void Recycle2Cache() => ObjectPool<SkillInfo>.S.Recycle(this);

    /// <summary>
    /// Letting go of the skill matters, as a pooled record would otherwise keep it in memory.
    /// </summary>
    public void OnCacheReset() => (skillID, skill, skillState) = (-1, null, SkillState.kUnInit);
}
