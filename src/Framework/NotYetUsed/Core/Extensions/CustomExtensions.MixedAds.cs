/*
 * Answers from the ad manager's state and stores the shared reward callback.
 */
using System;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>
    /// The placement is asked only after a ready ad was found for the same ID.
    /// </summary>
    public static bool IsMixViewAdReady(string placementId) =>
        AdsMgr.S.GetAdInterfaceByPlacementID(placementId, 0) is { isAdReady: true }
            && AdsMgr.S.GetAdPlacement(placementId)!.IsTimeShowAble();

    /// <summary>Called after every ad that has earned its reward.</summary>
    public static void SetAdCommonCallback(Action? callback) => m_AdShowCommonCallback = callback;

    public static string GetSDKChannel() => "googleplay";
}
