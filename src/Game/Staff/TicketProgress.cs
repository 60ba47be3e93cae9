using Tolvane;

namespace Quillmar.Game;

static class TicketProgress
{
    /// <summary>How far a manager's tickets lead to his next level: as a text, and as a share for a bar.</summary>
    public static (string Text, float Share) GetProgress(this ManagerInfoRecorder manager)
    {
        if (manager.IsLevelMax())
            return (TDLanguageTable.Get("Tips_max"), 1);
        var need = Define.MGR_TICKET_EXPS[manager.lvl];
        return ($"{manager.ticket}/{need}", (float)manager.ticket / need);
    }
}
