using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Game;

/// <summary>Counts the tickets that the player gets for managers.</summary>
public class HireMgrTaskHandler() : AbstractTaskHandler(EventID.OnMgrHire)
{
    public override void TriggerTaskProgress(object[] args)
    {
        if (args is [Dictionary<int, int> tickets, ..])
            m_Recorder?.AddCurrent(tickets.Values.Sum());
    }
}
