/*
 * Shows one ad handler as a row, with buttons to load and show its ad. DoInit gives the row its
 * handler and starts a load; the buttons read m_Handler at each click, so they follow a row that
 * is given another one. OnFrame keeps the state text current.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A unit in the list of <see cref="ADVideoPanel"/>.</summary>
public sealed class VideoItem : IUListItemView
{
    [Authored] public Button m_RequestButton = null!, m_ShowButton = null!;
    [Authored] public Label m_Platform = null!, m_State = null!;

    AdHandler? m_Handler;
    ADVideoPanel m_Panel = null!;

    protected override void OnCreated()
    {
        m_RequestButton.Clicked.Add(() => m_Handler?.PreLoadAd());
        m_ShowButton.Clicked.Add(DoShowAdButton);
    }

    public void DoInit(AdHandler handler, ADVideoPanel panel)
    {
        (m_Handler, m_Panel) = (handler, panel);
        m_Platform.Text = handler.adAdapter.adPlatform;
        handler.PreLoadAd();
    }

    void DoShowAdButton()
    {
        // Counts an ad only if ShowAd answers true; without a handler the comparison is false and
        // nothing happens.
        if (m_Handler?.ShowAd() == true)
            m_Panel.OnValueUpdate(m_Handler.adAdapter.adPlatform);
    }

    /// <summary>
    /// States other than Loading and Failed show whether an ad is ready, as True or False; before
    /// DoInit the text is empty.
    /// </summary>
    protected override void OnFrame() => m_State.Text = m_Handler?.adState switch
    {
        AdState.Loading => "AD Loading",
        AdState.Failed => "AD Load Failed",
        _ => $"{m_Handler?.isAdReady}",
    };
}
