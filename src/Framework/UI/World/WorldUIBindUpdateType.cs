namespace Tolvane;

/// <summary>When something over the world is placed.</summary>
public enum WorldUIBindUpdateType { LateUpdate, FixedUpdate }
