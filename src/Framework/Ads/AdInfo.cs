namespace Tolvane;

/// <summary>What a network says of an ad that it has shown.</summary>
/// <param name="NetworkName">Who filled it: a network often sells the place to another one.</param>
/// <param name="AdFormat">The kind of ad in the network's words.</param>
/// <param name="Revenue">In dollars.</param>
public sealed record AdInfo(
    string AdUnitId, string NetworkName, string Placement = "", string NetworkPlacement = "", string CreativeId = "", string AdFormat = "",
    double Revenue = -1);

public enum AdErrorCode { Unspecified, NoFill, NetworkError, DisplayFailed }

/// <summary>Why an ad was not loaded or not shown.</summary>
/// <param name="LoadInfo">What became of the load, source by source.</param>
public sealed record AdError(AdErrorCode Code, string Message, string LoadInfo = "");
