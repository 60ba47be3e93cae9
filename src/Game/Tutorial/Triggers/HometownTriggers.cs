namespace Quillmar.Game;

/// <summary>The player has what the first building of the hometown costs.</summary>
public sealed class HometownResTrigger() : NewsTrigger(EventID.OnHometownResUpdated)
{
    public override bool isReady =>
        HometownMgr.S.dataSO?.buildConfs is [{ unlockNeeds: [var need, ..] }, ..]
            && HometownInfoMgr.data?.resData.GetItemCount((int)need.m_Type) >= need.m_Need;

    protected override void Report()
    {
        ShowEntrance(Define.KEY_SHOW_HOMETOWN, EventID.OnHometownCanShow);
        base.Report();
    }
}

/// <summary>A building of the hometown stands.</summary>
public sealed class HometownUnlockTrigger() : NewsTrigger(EventID.OnHometownBuildingUnlock)
{
    public override bool isReady => HometownInfoMgr.data?.buildData.IsBuildUnlocked() == true;
}
