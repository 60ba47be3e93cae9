namespace Quillmar.Game;

/// <summary>What is worn in duels. Pictures bear these names.</summary>
public enum BattleEquipmentType { Axe = 1, Shirt, Trousers, Belt, Shoes, Coat, Cap, Glove, Glass, Knee, Elbow, Bag, Max }
