using Tolvane;

namespace Quillmar.Game;

/// <summary>Another trigger is not ready. Arguments: its name, then its own arguments.</summary>
public sealed class NotTrigger : WatchTrigger
{
    ITrigger? m_Other;

    public override bool isReady => m_Other is { isReady: false };

    public override void SetParam(object?[] param)
    {
        m_Other = GuideTriggerFactory.S.Create(param.Text(0));
        if (m_Other == null)
            Log.e("Create Trigger Failed:" + param[0]);
        else if (param.Length > 1)
            m_Other.SetParam(param[1..]);
    }
}
