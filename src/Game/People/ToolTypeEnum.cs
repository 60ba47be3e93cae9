namespace Quillmar.Game;

/// <summary>Tools are found by these names.</summary>
public enum ToolTypeEnum { None, Tool_Rake, Tool_Pickaxe, Tool_Axe, Tool_Sickle, Tool_SeedBag, Tool_WaterCan, Tool_FishPole }
