namespace Tolvane;

/// <summary>An effect that lasts for a while in a skill system.</summary>
public interface ISkill
{
    SkillInfo? skillInfo { get; set; }
    AbstractSkillSystem? skillSystem { get; }
    ISkillReleaser? skillReleaser { get; }

    void DoSkillRelease(AbstractSkillSystem system, ISkillReleaser? releaser);
    void DoSkillRemove();
    void DoSkillUpdate(float deltaTime);
}

/// <summary>Whoever lets skills loose.</summary>
public interface ISkillReleaser
{
    void OnSkillRelease(ISkill skill);
    void OnSkillRemove(ISkill skill);
}

/// <summary>Can forbid a release.</summary>
public interface ISkillReleaseFilter
{
    int filterSort { get; }
    bool CheckSkillReleaseAble(ISkill skill, ISkillReleaser? releaser);
}
