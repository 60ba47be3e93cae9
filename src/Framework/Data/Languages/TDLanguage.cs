namespace Tolvane;

/// <summary>A text and the key it is found by.</summary>
public sealed record TDLanguage(string id, string value);
