using Tolvane;

namespace Quillmar.Game;

/// <summary>The player is digging, and nothing covers his pit. Argument: so many stones lie in it at least.</summary>
public sealed class DigTrigger : WatchTrigger
{
    int m_Stones;

    public override bool isReady => FarmMgr.S.gameMode == RavazeRoveZide.LittleGame && FrontPanelTrigger.IsInFront(UIID.DigGamingPanel)
        && DigGameMgr.here is { diggerHead.state: DiggerState.Dig } visit && visit.heap.Pieces.Count >= m_Stones;

    public override void SetParam(object?[] param) => m_Stones = param.Int(0);
}
