namespace Quillmar.Game;

/// <summary>A feature that a guide shows once.</summary>
public enum Lesson
{
    StarChest, Gift, Task, ManagerChest, Research, BeamResearch, MachineStar,
    GemWorkshop, Town, MoneyPile, NextMap, Dig, GatherStones, Battle, Scooter, Pass,
    Street, Review, Agreement, ThirdMap, FullYard,
}
