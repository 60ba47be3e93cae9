/*
 * Lets a report through to the base trigger only while FarmMgr finds no sub UI opened.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>No panel covers the world.</summary>
public sealed class SubUIClosedTrigger : PanelTrigger
{
    public override bool isReady => !FarmMgr.S.IsSubUIOpened();

    protected override void Report()
    {
        if (isReady)
            base.Report();
    }
}
