/*
 * JsonSerializer matches these names exactly, case included, so renaming a property leaves it
 * unfilled.
 */
namespace Tolvane;

/// <summary>What the configuration service answers.</summary>
public sealed class RemoteConfResponse
{
    public bool success { get; set; }
    public string? msg { get; set; }
    public RemoteConfData? data { get; set; }
}

public sealed class RemoteConfData
{
    public string? app { get; set; }
    public string? ns { get; set; }
    public string? k { get; set; }
    public string? v { get; set; }
}
