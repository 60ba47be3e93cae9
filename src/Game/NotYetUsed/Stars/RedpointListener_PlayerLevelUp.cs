namespace Quillmar.Game;

/// <summary>A star level of this map has a reward that was not taken yet.</summary>
public class RedpointListener_PlayerLevelUp() : RedpointListener(EventID.OnMapStarLevelUp,
    EventID.OnMapStarRewardGet, EventID.OnSceneLoaded)
{
    public override bool IsReady() => Maps.mapStarData.GetCurMapStarData().GetUnRewardedStarRewardCount() > 0;
}
