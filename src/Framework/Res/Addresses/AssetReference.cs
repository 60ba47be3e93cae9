namespace Tolvane;

/// <summary>The address of an asset, as a layout or a world names it for later.</summary>
public sealed record AssetReference(string Address);
