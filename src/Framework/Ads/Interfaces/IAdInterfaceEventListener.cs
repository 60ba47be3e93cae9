namespace Tolvane;

/// <summary>Whoever shows the ads of an interface at the moment. What he does not care for does nothing.</summary>
public interface IAdInterfaceEventListener
{
    void OnAdLoadEvent() { }
    void OnAdLoadFailedEvent() { }
    void OnAdRewardEvent() { }
    void OnAdCloseEvent() { }
    void OnAdDiplayError() { }
    void OnOffwallCloseEvent(string rewardID, double count) { }

    /// <summary>On the network's thread.</summary>
    void OnAdClickEvent() { }

    string adPlacementID { get; }
}
