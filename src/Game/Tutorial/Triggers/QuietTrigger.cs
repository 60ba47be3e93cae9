using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player has been in the world for a while without any guide showing him something, and without a new star or building to
/// enjoy: guides that begin with it take turns.
/// Arguments: the seconds, and the map unless it is the first one.
/// </summary>
public sealed class QuietTrigger : InWorldTrigger
{
    float m_Pause, quiet;
    double moment;

    static bool IsGuided => GuideMgr.S.runningSteps.Count > 0;

    public override bool isReady => quiet >= m_Pause && moment == PromotionMgr.S.lastMoment && !IsGuided && base.isReady;

    public override void SetParam(object?[] param)
    {
        m_Pause = param.Float(0);
        base.SetParam(param[1..]);
    }

    protected override void OnTimerTick(int count)
    {
        if (IsGuided || moment != PromotionMgr.S.lastMoment)
            (quiet, moment) = (0, PromotionMgr.S.lastMoment);
        else if (quiet < m_Pause && base.isReady)
            quiet += Seconds;
        base.OnTimerTick(count);
    }
}
