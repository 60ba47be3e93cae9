namespace Quillmar.Game;

/// <summary>There are enough stones for a better tool.</summary>
public class RedpointListener_DigTool() : RedpointListener(DigEvt.OnDigMineUpdate)
{
    public override bool IsReady() => DigUpgradePanel.CanBuy();
}
