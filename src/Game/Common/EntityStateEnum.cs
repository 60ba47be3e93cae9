namespace Quillmar.Game;

/// <summary>The life of an entity, from its registration to its end.</summary>
public enum EntityStateEnum { None, BeforeStart, WaitingActive, Active, WaitingDestory, Destroyed }
