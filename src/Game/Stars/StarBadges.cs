/*
 * Lights the badge of the star pass by looking through the reached levels for an untaken gift,
 * anew at each call.
 */
namespace Quillmar.Game;

/// <summary>The star pass has a reward that the player can take for nothing more.</summary>
public class RedpointListener_Passport() : RedpointListener(EventID.OnMapStarLevelUp,
    EventID.OnPassportRewardGet, EventID.OnMapStarPassportBuy, EventID.OnSceneLoaded)
{
    public override bool IsReady()
    {
        // Stops at the reached level, as higher ones are locked; golden gifts count only once the
        // pass is bought.
        for (var level = MapStarItemData.FirstRewardedLevel; level <= Maps.mapStarData.GetCurMapStarData().starLevel; level++)
            if (Waits(level, PassportType.Free) || Maps.mapStarData.isBuyPassport && Waits(level, PassportType.Iap))
                return true;
        return false;
    }

    static bool Waits(int level, PassportType track) =>
        Maps.mapStarData.GetCurMapStarData().GetPassportRewardState(level, track) == MapStarRewardState.CanGet;
}
