namespace Tolvane;

/// <summary>Something that takes its time: it calls <see cref="FinishCommand"/> when it is done, at once or later.</summary>
public class CommandNode
{
    public delegate void CommandNodeEvent(CommandNode node);

    CommandNodeEvent? m_OnCommandComplate;

    /// <summary>The one after it in a sequence.</summary>
    public CommandNode? nextCommand { get; set; }

    public void SetCommandNodeEventListener(CommandNodeEvent? listener) => m_OnCommandComplate = listener;

    public virtual void Start() { }
    protected virtual void FinishCommand() => m_OnCommandComplate?.Invoke(this);
}
