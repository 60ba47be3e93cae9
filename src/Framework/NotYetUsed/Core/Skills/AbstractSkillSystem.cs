/*
 * Lets skills through its filters, ticks them and removes them. A released skill and its pooled
 * SkillInfo point at each other, and a skill whose skillInfo is set counts as released. Removal
 * cuts that link at once, but the record stays listed without a skill until Update drops and
 * recycles it. Skills can therefore remove themselves or others during a tick.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Ticks released skills until they are removed.</summary>
public abstract class AbstractSkillSystem
{
    readonly List<ISkillReleaseFilter> m_SkillFilterList = [];
    readonly List<SkillInfo> m_SkillInfoList = [];

    public bool isPause { get; set; }

    public void RegisterSkillFilter(ISkillReleaseFilter filter)
    {
        if (!m_SkillFilterList.Contains(filter))
            m_SkillFilterList.Add(filter);
    }

    public void UnRegisterSkillFilter(ISkillReleaseFilter filter) => m_SkillFilterList.Remove(filter);

    /// <summary>False if a filter forbids it, or if the skill is released already.</summary>
    public bool ReleaseSkill(ISkill? skill, ISkillReleaser? releaser)
    {
        if (skill == null)
            return false;
        if (skill.skillInfo != null)
        {
            Log.w("Skill Already Release.");
            return false;
        }
        // The filter registered last is asked first, and filterSort plays no part. A refusal comes
        // before any record is taken from the pool.
        for (var i = m_SkillFilterList.Count - 1; i >= 0; i--)
            if (!m_SkillFilterList[i].CheckSkillReleaseAble(skill, releaser))
                return false;
        var info = SkillInfo.Allocate();
        (info.skill, skill.skillInfo) = (skill, info);
        // Listed and linked before the release call, so a skill can already stop itself in its
        // release hook.
        m_SkillInfoList.Add(info);
        skill.DoSkillRelease(this, releaser);
        return true;
    }

    public void RemoveSkill(ISkill? skill) => DoSkillRemove(skill?.skillInfo);

    public void RemoveSkillByReleaser(ISkillReleaser? releaser)
    {
        // Null matches nothing, so skills released without a releaser are left alone.
        for (var i = m_SkillInfoList.Count - 1; i >= 0 && releaser != null; i--)
            if (m_SkillInfoList[i].skill?.skillReleaser == releaser)
                DoSkillRemove(m_SkillInfoList[i]);
    }

    public void RemoveAllSkill()
    {
        for (var i = m_SkillInfoList.Count - 1; i >= 0; i--)
            DoSkillRemove(m_SkillInfoList[i]);
    }

    /// <summary>The record stays until the next update, which may be going on.</summary>
    static void DoSkillRemove(SkillInfo? info)
    {
        if (info == null)
            return;
        info.skillState = SkillState.kRemove;
        if (info.skill is not { } skill)
            return;
        // Forgotten first: what the removal calls may ask for it again.
        info.skill = null;
        skill.DoSkillRemove();
        // An ISkill need not clear this itself, and left set it would block the next release.
        skill.skillInfo = null;
    }

    public void Update(float time)
    {
        if (isPause)
            return;
        // Backwards, so RemoveAt shifts only records already dealt with. Skills released during
        // the loop are added behind it and get their first tick in the next update.
        for (var i = m_SkillInfoList.Count - 1; i >= 0; i--)
        {
            var info = m_SkillInfoList[i];
            if (info.skill is { } skill)
            {
                skill.DoSkillUpdate(time);
                continue;
            }
            m_SkillInfoList.RemoveAt(i);
            info.Recycle2Cache();
        }
    }
}
