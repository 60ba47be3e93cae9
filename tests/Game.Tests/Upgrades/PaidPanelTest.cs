using Quillmar.Engine;

namespace Quillmar.Game.Tests;

/// <summary>Panels in which the player pays for something.</summary>
public abstract class PaidPanelTest : PageTest
{
    protected static long Has(ItemTypeEnum type) => PackMgr.S.GetPlayerPackItemCurrent(type);
    protected static void Give(long amount, ItemTypeEnum type) => PackMgr.S.AddPlayerItem(amount - Has(type), type);

    /// <summary>The player owns all this, and can touch what he sees.</summary>
    protected static void Own(params int[] buildings)
    {
        RestartWith(buildings);
        for (var i = 0; i < 300 && IsOpen(UIID.LogoPanel); i++)
            Frames(1);
    }
}
