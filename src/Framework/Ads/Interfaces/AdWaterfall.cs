using System.Collections.Generic;

namespace Tolvane;

/// <summary>Has a network load ads for an interface: one at a time, from the best paid unit downwards until one is there.</summary>
public sealed class AdWaterfall(AdFullScreenInterface adInterface, IAdAdapter adapter)
{
    readonly List<AdHandler> m_AdHandler = [];
    int m_ReloadTimer = -1;

    public IAdAdapter adAdapter => adapter;

    public void AddAdHandler(AdHandler handler) => m_AdHandler.Add(handler);
    public void Rebuild() => AdInterface.SortByPay(m_AdHandler);

    /// <summary>Begins to ask, and goes on for ever.</summary>
    public void PreLoadAd()
    {
        if (m_ReloadTimer < 0)
            m_ReloadTimer = Timer.S.Post2Really(_ => DoPreLoadWork(), AdInterface.FULLSCREEN_AD_LOAD_OFFSET, -1);
    }

    public void DoPreLoadWork()
    {
        if (m_AdHandler.Count == 0 || adInterface.GetAlreadyLoadCount() >= AdInterface.MAX_LOADED_AD_COUNT)
            return;
        adInterface.CheckAdState();
        var next = m_AdHandler.Find(static handler => handler.isAdHandleEnable && handler.adState is (AdState.NONE or AdState.Loaded));
        // Two better ones are enough, whoever has them.
        if (next is { adState: AdState.NONE } && adInterface.CalcualteHandlerSortInLoadedAd(next.ecpm) <= 1)
            next.PreLoadAd();
    }
}
