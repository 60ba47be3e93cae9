using Tolvane;

namespace Quillmar.Game;

/// <summary>An ad for the moment in which the game opens. It behaves and reports like one between two tasks.</summary>
public sealed class MaxAppOpenHandler() : MaxInterstitialHandler(MaxNetwork.S.AppOpenAds);
