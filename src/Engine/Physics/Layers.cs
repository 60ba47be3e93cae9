using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Every object stands on one of 32 layers. They say whom solids stop, whom triggers notice, what a ray can hit and
/// what a camera draws.
/// </summary>
public static class Layers
{
    public const int Default = 0, UI = 5, Floor = 8, AvatarShow = 9, HiddenUI = 10,
    Npc = 11, Player = 12, Staff = 13, Building = 14, Fence = 15, Edge = 16,
        Tree = 17, Ground = 18, Vehicle = 19, AR = 20, Reach = 21;

    static readonly Dictionary<string, int> numbers = new()
    {
        ["Default"] = Default, ["UI"] = UI, ["FLOOR"] = Floor, ["AVATAR_SHOW"] = AvatarShow,
        ["HIDE_UI"] = HiddenUI, ["NPC"] = Npc, ["Player"] = Player, ["Emp"] = Staff,
        ["Building"] = Building, ["Fence"] = Fence, ["Edge"] = Edge, ["Tree"] = Tree,
        ["Ground"] = Ground, ["AutonomousVehicle"] = Vehicle, ["AR"] = AR, ["Reach"] = Reach,
    };

    /// <summary>The layers whose solids stop a body of this layer. Staff and customers pass through each other and all else.</summary>
    internal static int StoppedBy(int layer) => layer switch
    {
        Player => 1 << Building | 1 << Fence | 1 << Edge | 1 << Ground,
        Default or Staff or Vehicle => 1 << Ground,
        _ => 0,
    };

    /// <summary>
    /// The layers whose triggers notice a collider of this layer: the areas of buildings see the player
    /// alone, the reach of an axe sees trees alone.
    /// </summary>
    internal static int NoticedBy(int layer) => layer switch
    {
        Player => 1 << Building | 1 << Default,
        Tree => 1 << Reach,
        Default or Vehicle => 1 << Default,
        _ => 0,
    };

    internal static bool Has(int mask, int layer) => (mask >> layer & 1) != 0;

    /// <summary>-1 if no layer has the name.</summary>
    public static int Number(string name) => numbers.GetValueOrDefault(name, -1);

    /// <summary>The bits of all layers named; unknown names are left out.</summary>
    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names)
            if (Number(name) is >= 0 and var number)
                mask |= 1 << number;
        return mask;
    }
}
