namespace Quillmar.Game;

/// <summary>The player sees himself in the world and can walk. Argument: the map; without it, the first one.</summary>
public class InWorldTrigger : OnMapTrigger
{
    public override bool isReady => base.isReady && !GameCamMgr.S.m_IsCamMove;
}
