namespace Quillmar.Game;

/// <summary>Which features and maps are open. Features follow the stars of the first map, whatever map is played.</summary>
public static class BotToggleHelper
{
    public static bool GetFunctionUnlock(FunctionType functionType) =>
        GetFunctionUnlockLevel(functionType) is > 0 and var level && WorldInfoMgr.data.mapData.GetMapStarLevel(0) >= level;

    /// <summary>0 if there is no such feature.</summary>
    public static int GetFunctionUnlockLevel(FunctionType functionType) => functionType switch
    {
        FunctionType.RoleHouse => 1,
        FunctionType.Sign or FunctionType.Task or FunctionType.Shop or FunctionType.Manager => 2,
        FunctionType.Research => 3,
        FunctionType.Town => 4,
        FunctionType.Battle => 5,
        FunctionType.DiamondWorkshop or FunctionType.Business => 6,
        FunctionType.Railway => 7,
        _ => 0,
    };

    /// <summary>The stars that open a map, and the map where they are earned.</summary>
    public static int GetMapUnlockLevel(int mapIndex, out int needMapIndex)
    {
        (var level, needMapIndex) = mapIndex switch
        {
            1 => (8, 0),
            2 => (10, 1),
            MapData.FurnitureWorld => (6, 0),
            _ => (0, 0),
        };
        return level;
    }

    public static bool GetUnlock(BottomMenuType bottomMenuType) => bottomMenuType switch
    {
        BottomMenuType.Manager => GetFunctionUnlock(FunctionType.Manager),
        BottomMenuType.Research => GetFunctionUnlock(FunctionType.Research),
        BottomMenuType.Shop => GetFunctionUnlock(FunctionType.Shop),
        BottomMenuType.Stage or BottomMenuType.Map => true,
        _ => false,
    };
}

/// <summary>The features that open one after the other.</summary>
public enum FunctionType { Town, Sign, Task, RoleHouse, Shop, Battle, Research, Manager, Railway, DiamondWorkshop, Business }
