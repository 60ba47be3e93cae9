namespace Quillmar.Game;

/// <summary>The digger's tank is full.</summary>
public class RedpointListener_Dig() : RedpointListener(DigEvt.OnDigEnergyTick, DigEvt.OnDigEnergyForceUpdate)
{
    public override bool IsReady() => PlayerInfoMgr.data.digData.diggerEnergy >= DigDefine.MAX_ENERGY;
}
