/*
 * Turns a skill system's calls into hooks for subclasses. DoSkillRelease starts the clock and sets
 * the links, DoSkillUpdate advances it, and DoSkillRemove ends the run.
 */
namespace Tolvane;

public abstract class AbstractSkill : ISkill
{
    /// <summary>Seconds since the release.</summary>
    public float runTime { get; private set; }

    public virtual SkillInfo? skillInfo { get; set; }
    public virtual AbstractSkillSystem? skillSystem { get; private set; }
    public virtual ISkillReleaser? skillReleaser { get; private set; }

    public virtual void DoSkillRelease(AbstractSkillSystem system, ISkillReleaser? releaser)
    {
        (runTime, skillSystem, skillReleaser) = (0, system, releaser);
        OnSkillRelease();
        releaser?.OnSkillRelease(this);
    }

    public virtual void DoSkillUpdate(float deltaTime)
    {
        runTime += deltaTime;
        OnSkillUpdate(deltaTime);
    }

    public virtual void DoSkillRemove()
    {
        // The hook and the releaser still see the links, which are cleared only afterwards.
        OnSkillRemove();
        skillReleaser?.OnSkillRemove(this);
        (skillReleaser, skillSystem, skillInfo) = (null, null, null);
    }

    /// <summary>
    /// Does nothing while the skill is not released, as there is no system then.
    /// </summary>
    public void StopSelf() => skillSystem?.RemoveSkill(this);

    protected virtual void OnSkillUpdate(float deltaTime) { }
    protected virtual void OnSkillRelease() { }
    protected virtual void OnSkillRemove() { }
}
