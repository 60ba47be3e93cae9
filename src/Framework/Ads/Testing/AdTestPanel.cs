/*
 * Lets a tester load, show and hide ads by placement name, and watch the state of one network's
 * units. OnUIInit fills in default names, wires the buttons and binds one toggle to each adapter.
 * The chosen toggle sets m_SelectAdapterIndex, from which m_AdsAdapter follows. OnFrame uses that
 * adapter to find the unit for each of the three written placements. The choice affects these
 * labels alone: the buttons go through AdsMgr or AdDisplayer without it.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>For those who make the game: shows the ads of any placement, whose name can be written.</summary>
public sealed class AdTestPanel : AbstractPanel
{
    const string Tag = "AdTest";

    [Authored] public Button m_CloseButton = null!, m_OpenNativeBannerTestButton = null!;
    [Authored] public Toggle[] m_AdapterToggles = null!;
    [Authored] public InputField m_BannerInputField = null!, m_InterstitialAdInputField = null!, m_RewardVideoAdInputField = null!;
    [Authored] public Button m_ShowBannerButton = null!, m_HideBannerButton = null!;
    [Authored] public Button m_ShowInterstitialAdButton = null!, m_LoadInterstitialAdButton = null!;
    [Authored] public Button m_ShowRewardVideoAdButton = null!, m_LoadRewardVideoAdButton = null!;
    [Authored] public Label m_BannerStateLabel = null!, m_InterstitialStateLabel = null!, m_RewardStateLabel = null!;
    [Authored] public Label m_BannerDataLabel = null!, m_InterstitialDataLabel = null!, m_RewardVideoDataLabel = null!;

    /// <summary>
    /// Copied when the panel object is made, so adapters added to AdsMgr later do not appear. An
    /// index in it is also the index of the adapter's toggle.
    /// </summary>
    readonly List<IAdAdapter> m_AllAdsAdapter = [.. AdsMgr.S.adapters];
    /// <summary>
    /// -1 stands for no choice and makes m_AdsAdapter null. It also lets the first
    /// SwitchAdapterAsIndex(0) get past its check for an unchanged index.
    /// </summary>
    int m_SelectAdapterIndex = -1;

    IAdAdapter? m_AdsAdapter => m_SelectAdapterIndex < 0 ? null : m_AllAdsAdapter[m_SelectAdapterIndex];

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_CloseButton.Clicked.Add(CloseSelfPanel);
        m_OpenNativeBannerTestButton.Clicked.Add(static () => UIMgr.S.OpenPanel(SDKUI.NativeBannerTestPanel));
        m_BannerInputField.Text = "MainBanner";
        m_InterstitialAdInputField.Text = "MainInternitial";
        m_RewardVideoAdInputField.Text = "MainRewardVideo";
        // The name is read at each click and not when the button is wired, so a name written later
        // is used.
        m_ShowBannerButton.Clicked.Add(() =>
            AdsMgr.S.ShowBannerAd(m_BannerInputField.Text, AdSize.Banner, AdPosition.Bottom, 0, 0, force: true));
        m_HideBannerButton.Clicked.Add(() => AdsMgr.S.HideBannerAd(m_BannerInputField.Text));
        BindFullScreen(m_InterstitialAdInputField, m_ShowInterstitialAdButton, m_LoadInterstitialAdButton);
        BindFullScreen(m_RewardVideoAdInputField, m_ShowRewardVideoAdButton, m_LoadRewardVideoAdButton);
        for (var i = 0; i < m_AdapterToggles.Length; i++)
            BindToggle(i);
        // Without adapters the index has to stay at -1, because 0 would make m_AdsAdapter read
        // past the end of the list.
        if (m_AllAdsAdapter.Count > 0)
            SwitchAdapterAsIndex(0);
    }

    static void BindFullScreen(InputField placement, Button show, Button load)
    {
        show.Clicked.Add(() => Show(placement.Text));
        // Loads without showing. A placement for which no interface is found does nothing.
        load.Clicked.Add(() => AdsMgr.S.GetAdInterfaceByPlacementID(placement.Text, 0)?.PreLoadAd());
    }

    /// <summary>Even if the last one was a moment ago.</summary>
    internal static void Show(string placement) => AdDisplayer.Builder().SetPlacementID(placement).SetForceShow(true)
        .SetOnAdShowResultCallback(static (isShown, isRewarded, isClicked, _) =>
            FloatMessage.S.ShowMsg($"Shown {isShown}, rewarded {isRewarded}, clicked {isClicked}")).Show(Tag);

    void BindToggle(int index)
    {
        var toggle = m_AdapterToggles[index];
        // With three toggles and two adapters, the toggle at index 2 is hidden and gets no
        // listener. Adapters beyond the number of toggles cannot be chosen.
        if (index >= m_AllAdsAdapter.Count)
        {
            toggle.Object.SetActive(false);
            return;
        }
        toggle.Object.GetBelow<Label>()?.Text = m_AllAdsAdapter[index].GetType().Name;
        toggle.Changed.Add(isOn =>
        {
            // A change to off leaves the choice as it is; another adapter is chosen by switching
            // its toggle on.
            if (isOn)
                SwitchAdapterAsIndex(index);
        });
    }

    public void SwitchAdapterAsIndex(int index)
    {
        if (m_SelectAdapterIndex == index)
            return;
        m_SelectAdapterIndex = index;
        // Keeps a single toggle on: for index 1 of three they become off, on, off.
        for (var i = 0; i < m_AdapterToggles.Length; i++)
            m_AdapterToggles[i].SetSilently(i == index);
    }

    /// <summary>Of the best paid unit that the chosen network has for each placement.</summary>
    protected override void OnFrame()
    {
        // Read anew each frame, so an edited name, another toggle or a changed state shows without
        // any event.
        Show(m_BannerStateLabel, m_BannerDataLabel, m_BannerInputField);
        Show(m_InterstitialStateLabel, m_InterstitialDataLabel, m_InterstitialAdInputField);
        Show(m_RewardStateLabel, m_RewardVideoDataLabel, m_RewardVideoAdInputField);
    }

    void Show(Label state, Label data, InputField placement)
    {
        var name = AdsMgr.S.GetAdPlacement(placement.Text)?.data.adInterface0 ?? "";
        // If the interface is missing or has no handler of the chosen adapter, unit is null and
        // both labels are emptied.
        var unit = AdsMgr.S.GetAdInterface(name)?.GetHandlerList().Find(handler => handler.adAdapter == m_AdsAdapter);
        (state.Text, data.Text) = (unit == null ? "" : AdState2Name(unit.adState), unit?.adConfig.id ?? "");
    }

    /// <summary>
    /// Failed gives an empty text, just as a missing unit does; the unit's id in the data label
    /// tells the two apart. Other states give their own name, such as "Loading".
    /// </summary>
    public static string AdState2Name(AdState state) => state == AdState.Failed ? "" : $"{state}";

    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
