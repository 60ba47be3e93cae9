namespace Quillmar.Game;

/// <summary>The tabs of the bottom bar.</summary>
public enum BottomMenuType { Manager, Research, Stage, Map, Shop }
