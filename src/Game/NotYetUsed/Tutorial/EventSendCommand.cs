using Tolvane;

namespace Quillmar.Game;

/// <summary>Sends an event and ends the step. Argument: its name.</summary>
public sealed class EventSendCommand : AbstractGuideCommand
{
    EventID m_Evt;

    public override void SetParam(object?[] param) => m_Evt = param.Enum<EventID>(0);

    protected override void OnStart()
    {
        EventSystem.S.Send(m_Evt);
        FinishStep();
    }
}
