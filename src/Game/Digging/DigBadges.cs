namespace Quillmar.Game;

/// <summary>The digger's tank is full.</summary>
public class RedpointListener_Dig() : RedpointListener(DigEvt.OnDigEnergyTick, DigEvt.OnDigEnergyForceUpdate)
{
    public override bool IsReady() => PlayerInfoMgr.data.digData.diggerEnergy >= DigDefine.MAX_ENERGY;
}

/// <summary>There are enough stones for a better tool.</summary>
public class RedpointListener_DigTool() : RedpointListener(DigEvt.OnDigMineUpdate)
{
    public override bool IsReady() => DigUpgradePanel.CanBuy();
}
