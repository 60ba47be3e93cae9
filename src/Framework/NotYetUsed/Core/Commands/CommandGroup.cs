using System.Collections.Generic;

namespace Tolvane;

/// <summary>Runs all its commands at once and is done when all of them are.</summary>
public sealed class CommandGroup : CommandNode
{
    readonly List<CommandNode> members = [];
    int running;

    public void Add(CommandNode command) => members.Add(command);

    public override void Start()
    {
        if (members.Count == 0)
        {
            FinishCommand();
            return;
        }
        // All are counted before the first starts, since it may be done at once.
        running = members.Count;
        foreach (var member in members)
        {
            member.SetCommandNodeEventListener(OnMemberComplate);
            member.Start();
        }
    }

    void OnMemberComplate(CommandNode member)
    {
        if (--running == 0)
            FinishCommand();
    }
}
