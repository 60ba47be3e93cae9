namespace Quillmar.Game;

/// <summary>The features that open one after the other.</summary>
public enum FunctionType { Town, Sign, Task, RoleHouse, Shop, Battle, Research, Manager, Railway, DiamondWorkshop, Business }
