using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Ads that are put together from words and pictures, in a layout of the table.</summary>
public sealed class AdMixAdInterface : AdFullScreenInterface
{
    /// <summary>The network's number for a place: -1 an absolute one, else an anchor as in <see cref="AdPosition"/>.</summary>
    public int adMixPos { get; set; }
    public string adStyle { get; private set; } = "";
    public List<string> adInteractAreas { get; private set; } = [];
    /// <summary>In pixels; 0 leaves it to the network.</summary>
    public int width { get; private set; }
    public int height { get; private set; }

    protected override void InitInterfaceView()
    {
        if (TDAdNativeViewTable.Find(adInterfaceName) is not { } view)
            return;
        var screen = App.Device.Screen;
        width = Measure(view.widthType, view.width, screen.Width);
        height = Measure(view.heightType, view.height, screen.Height);
        (adStyle, adInteractAreas) = (view.layoutName, Helper.String2ListString(view.interactiveArea, "|"));
    }

    static int Measure(string type, float value, int screen) => type switch
    {
        "Pixel" => (int)value,
        "Ratio" => (int)(value * screen),
        _ => 0,
    };

    public override void HideAd()
    {
        if (!m_IsShowing)
            return;
        m_IsShowing = false;
        // Nobody reports the end of an ad that the game takes away itself.
        OnAdCloseInner();
        foreach (var handler in GetHandlerList())
        {
            handler.HideAd();
            CheckAdState();
        }
    }

    public override void SyncAdPosition()
    {
        if (m_IsShowing)
            GetHandlerList().ForEach(static handler => handler.SyncAdPosition());
    }
}
