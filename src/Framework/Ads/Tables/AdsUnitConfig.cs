namespace Tolvane;

/// <summary>An ad unit that does not come from the table's file.</summary>
public sealed record AdsUnitConfig(string Id, int AdType, string AdInterface,
    string AdPlatform, int Ecpm, string UnitIDAndroid, string UnitIDIos);
