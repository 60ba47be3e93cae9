using Tolvane;

namespace Quillmar.Game;

/// <summary>An ad for the moment in which the game opens. It behaves like one between two tasks, and reports under the same names.</summary>
public sealed class MaxAppOpenHandler() : MaxInterstitialHandler(MaxNetwork.S.AppOpenAds);
