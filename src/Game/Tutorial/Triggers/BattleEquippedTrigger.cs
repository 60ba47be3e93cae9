namespace Quillmar.Game;

/// <summary>The player wears something for the lumber battle.</summary>
public sealed class BattleEquippedTrigger() : NewsTrigger(EventID.OnBattleEquipChanged)
{
    public override bool isReady => BattleInfoMgr.data.equipmentData.lstEquipments.Count > 0;
}
