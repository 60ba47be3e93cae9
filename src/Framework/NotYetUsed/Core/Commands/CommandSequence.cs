/*
 * Chains commands through their nextCommand links: Start runs the first, and each one's completion
 * runs its successor, until a null link finishes the sequence itself. An empty sequence is
 * therefore done at once.
 */
namespace Tolvane;

/// <summary>Runs its commands one after another.</summary>
public sealed class CommandSequence : CommandNode
{
    CommandNode? first, beforeLast, last;

    /// <summary>To run after all before it.</summary>
    public CommandSequence Append(CommandNode command)
    {
        command.SetCommandNodeEventListener(OnCommandComplate);
        if (last == null)
            first = command;
        else
            last.nextCommand = command;
        (beforeLast, last) = (last, command);
        return this;
    }

    /// <summary>To run together with the last one.</summary>
    public CommandSequence Join(CommandNode command)
    {
        if (last is not CommandGroup group)
        {
            group = new();
            ReplaceLast(group);
        }
        group.Add(command);
        return this;
    }

    /// <summary>
    /// The group takes the last place, so beforeLast stays as it is: after Append(a), Append(b),
    /// Join(c), a leads to a group of b and c.
    /// </summary>
    void ReplaceLast(CommandGroup group)
    {
        group.SetCommandNodeEventListener(OnCommandComplate);
        // When the group starts, it replaces this command's listener, so the command reports to
        // the group.
        if (last != null)
            group.Add(last);
        if (beforeLast == null)
            first = group;
        else
            beforeLast.nextCommand = group;
        last = group;
    }

    public override void Start() => Run(first);

    void OnCommandComplate(CommandNode command) => Run(command.nextCommand);

    void Run(CommandNode? command)
    {
        if (command == null)
            FinishCommand();
        else
            command.Start();
    }
}
