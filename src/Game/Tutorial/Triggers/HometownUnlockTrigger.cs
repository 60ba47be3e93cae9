namespace Quillmar.Game;

/// <summary>A building of the hometown stands.</summary>
public sealed class HometownUnlockTrigger() : NewsTrigger(EventID.OnHometownBuildingUnlock)
{
    public override bool isReady => HometownInfoMgr.data?.buildData.IsBuildUnlocked() == true;
}
