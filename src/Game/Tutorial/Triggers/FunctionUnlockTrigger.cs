/*
 * Looks at the feature when started and at each new star level until it is open, then reports
 * once.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>A feature is open. Argument: which one, see <see cref="FunctionType"/>.</summary>
public sealed class FunctionUnlockTrigger() : NewsTrigger(EventID.OnMapStarLevelUp)
{
    FunctionType m_Type;

    public override bool isReady => BotToggleHelper.GetFunctionUnlock(m_Type);

    public override void SetParam(object?[] param) => m_Type = param.Enum<FunctionType>(0);

    /// <summary>
    /// The entrance is announced before the listener hears, so a guide that begins now finds the
    /// preference set.
    /// </summary>
    protected override void Report()
    {
        if (m_Type == FunctionType.Battle)
            ShowEntrance(Define.KEY_SHOW_BATTLE_ENTRANCE, EventID.OnBattleEntranceCanShow);
        base.Report();
    }
}
