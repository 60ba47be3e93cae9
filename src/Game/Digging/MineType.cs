namespace Quillmar.Game;

/// <summary>What lies in the floors: crystals hold gems, a super mine is a vein of gold.</summary>
public enum MineType { Crystal, SuperMine }
