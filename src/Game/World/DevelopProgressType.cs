namespace Quillmar.Game;

/// <summary>The directions in which a map is developed.</summary>
public enum DevelopProgressType { Machines, Workers, Managers }
