namespace Quillmar.Game;

/// <summary>A forest: a piece of land with trees of one kind.</summary>
public class ForestAreaCtrller : BuildingCtrller;
