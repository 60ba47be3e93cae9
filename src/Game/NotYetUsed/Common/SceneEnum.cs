namespace Quillmar.Game;

/// <summary>The scenes that <see cref="SceneLogicMgr"/> can enter. They bear these names.</summary>
public enum SceneEnum { BootStrap, Home, GameLudo, GameDomino }
