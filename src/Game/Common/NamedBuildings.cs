namespace Quillmar.Game;

/// <summary>The buildings of config/worlds that rules ask for by number. All maps but the furniture town have the same.</summary>
public static class NamedBuildings
{
    public const int FirstForest = 1, FirstLogYard = 101, SecondLogYard = 201;
    public const int FirstDebarker = 1001, SecondDebarker = 1101, ThirdDebarker = 1201, FirstBeamSaw = 2001, FirstDock = 5001;
    public const int ResearchHouse = 10001, GemWorkshop = 10004, NewLand = 10011;
    public const int ChairMaker = 8801, ChairShop = 8881;

    public static bool IsInTown(int id) => id is > 8000 and < 10000;
}
