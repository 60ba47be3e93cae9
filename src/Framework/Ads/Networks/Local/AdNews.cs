namespace Tolvane;

/// <summary>What becomes of an ad, as its network tells it.</summary>
public enum AdNews { Loaded, LoadFailed, Displayed, DisplayFailed, Clicked, Rewarded, RevenuePaid, Hidden }

/// <param name="error">With the two failures.</param>
public delegate void AdNewsListener(AdNews news, AdInfo ad, AdError? error);
