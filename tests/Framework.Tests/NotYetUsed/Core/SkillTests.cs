/*
 * Follows one skill through a skill system: release, updates, its own stop, a second release and a
 * refusal by a filter. Skill and Filter write each call into a shared list, which the test
 * compares with the expected order.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Tests;

public class SkillTests : GameTest
{
    sealed class System : AbstractSkillSystem;

    sealed class Skill(List<string> heard) : AbstractSkill
    {
        protected override void OnSkillRelease() => heard.Add("release");
        protected override void OnSkillRemove() => heard.Add("remove");
        protected override void OnSkillUpdate(float deltaTime)
        {
            heard.Add("run");
            // runTime already includes the current update, so with steps of 1 the second run is
            // the last.
            if (runTime >= 2)
                StopSelf();
        }
    }

    sealed class Filter(bool allows, List<string> heard) : ISkillReleaseFilter
    {
        public int filterSort => 0;
        public bool CheckSkillReleaseAble(ISkill skill, ISkillReleaser? releaser)
        {
            heard.Add("filter " + allows);
            return allows;
        }
    }

    [Fact]
    public void A_skill_runs_until_it_stops_itself()
    {
        var heard = new List<string>();
        var system = new System();
        var skill = new Skill(heard);
        Assert.True(system.ReleaseSkill(skill, null));
        Assert.False(system.ReleaseSkill(skill, null));
        ExpectLog("Skill Already Release.");
        system.isPause = true;
        // Were these 5 counted despite the pause, the skill would stop after a single run.
        system.Update(5);
        system.isPause = false;
        for (var i = 0; i < 4; i++)
            system.Update(1);
        Assert.Equal(["release", "run", "run", "remove"], heard);
        Assert.Equal(1, ObjectPool<SkillInfo>.S.currentCount);
        Assert.True(system.ReleaseSkill(skill, null));
        // The refused release used up no number, so this one gets 2.
        Assert.Equal(2, skill.skillInfo!.skillID);

        // The skill is running again and would be refused for that reason alone, without any
        // filter being asked.
        system.RemoveAllSkill();
        heard.Clear();
        system.RegisterSkillFilter(new Filter(true, heard));
        system.RegisterSkillFilter(new Filter(false, heard));
        Assert.False(system.ReleaseSkill(skill, null));
        // With equal filterSort the filter registered last is asked first, and its refusal ends
        // the round.
        Assert.Equal(["filter False"], heard);
    }
}
