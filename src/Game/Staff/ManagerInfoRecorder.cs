using Tolvane;

namespace Quillmar.Game;

public sealed class ManagerInfoRecorder : DataDirtyHandler
{
    /// <summary>The manager's id.</summary>
    public int index;
    public int ticket;
    /// <summary>From 1 once hired.</summary>
    [Reach(0, nameof(TopLevel))]
    public int lvl;

    /// <summary>One of the tickets hires the manager.</summary>
    public void Unlock(int tickets)
    {
        (lvl, ticket) = (1, tickets - Define.MGR_TICKET_EXPS[0]);
        SetDataDirty();
    }

    public void AddTickets(int tickets)
    {
        ticket += tickets;
        SetDataDirty();
    }

    public static int TopLevel => Define.MGR_TICKET_EXPS.Length;
    public bool IsLevelMax() => lvl >= TopLevel;
    public bool IsUpable() => !IsLevelMax() && ticket >= Define.MGR_TICKET_EXPS[lvl];

    /// <summary>As many levels as the tickets pay for.</summary>
    public void Upgrade()
    {
        while (IsUpable())
            ticket -= Define.MGR_TICKET_EXPS[lvl++];
        SetDataDirty();
        EventSystem.S.Send(EventID.OnMgrUpgrade, index);
    }
}
