namespace Quillmar.Engine;

/// <summary>The points to walk along, from where one stands to the goal. Shared: never change them.</summary>
public sealed record Route(Vector3[] Points);
