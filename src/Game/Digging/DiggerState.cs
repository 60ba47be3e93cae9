namespace Quillmar.Game;

/// <summary>The tool that the player uses underground.</summary>
public enum DiggerState { None, Dig, Cleaner }
