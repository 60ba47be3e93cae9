namespace Quillmar.Game;

/// <summary>What an ad pays underground: the gold of a vein, or a full tank.</summary>
public enum LackType { Mine, Oil }
