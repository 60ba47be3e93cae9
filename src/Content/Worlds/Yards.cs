/*
 * Translates the names in a world file into models, ground mats, goods and price boards. Put is
 * the way in for a standing building: it picks the model, sets it in place and lays a mat on the
 * pads that have an icon. Models, mats and goods are kept by key after they are first made, so
 * equal requests share one object. Names that match no case fall through to a default, which makes
 * the order of the cases matter.
 */
using System.Collections.Concurrent;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>Which model, mats and goods belong to which kind of building.</summary>
static class Yards
{
    /// <summary>
    /// These may be asked from several threads at once. GetOrAdd can then run a maker twice for one
    /// key, but keeps and hands out a single result.
    /// </summary>
    static readonly ConcurrentDictionary<string, Structure> models = [];
    static readonly ConcurrentDictionary<(Vector2 Size, string Icon, bool TakesIn), SKBitmap> mats = [];
    static readonly ConcurrentDictionary<(string Kind, int Wood), Mesh> goods = [];

    /// <summary>The icon of a kind of goods or money.</summary>
    public static string IconOf(string kind) => kind switch
    {
        "Wood" => "wood", "PeeledWood" => "peeled", "WoodSquare" => "beam", "WoodBoard" => "board", "FineWood" => "panel",
        "Chair1" => "chair", "Table1" => "table", "Cabinnet1" => "cabinet", "Coin" => "coin", "Crystal" => "crystal", "Gem" => "gem", _ => "star",
    };

    /// <summary>
    /// The key must tell apart whatever looks different. Furniture makers share one model name, so
    /// what they produce is the key; this case has to stand before the general one for machines.
    /// Counters add what they sell, as in SalesCounterCtrllerTable1.
    /// </summary>
    public static Structure ModelOf(WorldFile.Building building) => models.GetOrAdd(building switch
    {
        { Model: "Pre_Machine_Furniture" } => building.M_PropTypeOut!,
        { Model: { } machine } => machine,
        _ => building.Kind + (building.Kind == "SalesCounterCtrller" ? building.M_PropType : ""),
    }, Make);

    /// <summary>
    /// A name not listed is taken for a machine: the prefix is cut off and the last character is
    /// the stage. Pre_Machine_Debarker2 gives Debarker and 2, so such a name must carry the prefix
    /// and end in a single digit.
    /// </summary>
    static Structure Make(string name) => name switch
    {
        "RawItemWarehouseCtrller" => LogYard.Make(),
        "VehicleHouseCtrller" => LoadingDock.Make(),
        "PlayerHouseCtrller" => Cabin.Make(),
        "ResearchHouseCtrller" => ResearchHouse.Make(),
        "GemHouseCtrller" => GemWorkshop.Make(),
        "RailwayHouseCtrller" => RailwayStation.Make(),
        "RecycleHouseCtrller" => RecyclingYard.Make(),
        "BikeStationCtrller" => ScooterStand.Make(),
        "FurnitureWarehouseCtrller" => TimberStore.Make(),
        "SalesCounterCtrllerChair1" => ShopCounter.Make("chair"),
        "SalesCounterCtrllerTable1" => ShopCounter.Make("table"),
        "SalesCounterCtrllerCabinnet1" => ShopCounter.Make("cabinet"),
        "Chair1" => FurnitureMaker.Make(Items.Chair()),
        "Table1" => FurnitureMaker.Make(Items.Table()),
        "Cabinnet1" => FurnitureMaker.Make(Items.Cabinet()),
        _ => Machine(name["Pre_Machine_".Length..^1], name[^1] - '0'),
    };

    /// <summary>By the kind in its class and model names; research stages are 1 to 3.</summary>
    public static Structure Machine(string kind, int stage) => kind switch
    {
        "Debarker" => Debarker.Make(stage), "Canting" => BeamSaw.Make(stage), "Resawing" => BoardSaw.Make(stage), "Refiner" => Planer.Make(stage),
        "Cube" => BlockCutter.Make(stage), "Box" => PanelSaw.Make(stage), _ => StavePress.Make(stage),
    };

    /// <summary>A machine's model stands in the middle of its footprint, all others on the building's own place.</summary>
    public static Vector3 PlaceOf(WorldFile.Building building) => new(building.At[0], 0, building.At[1] - (building.IsMachine ? 1.3f : 0));

    public static void Put(Stage stage, WorldFile.Building building, WorldFile.Layout layout)
    {
        // Only the model uses PlaceOf. The mats below are measured from the building's own place,
        // so a machine's shift of 1.3 doesn't move them.
        stage.Add(ModelOf(building), Matrix4x4.CreateTranslation(PlaceOf(building)));
        // The pattern with var matches whatever MatOf returns; the empty icon alone decides that a
        // pad gets no mat. Size.Y goes before Size.X, as the ground signs and AddOnGround take the
        // depth first.
        foreach (var pad in layout.Pads)
            if (MatOf(building, pad.Name) is var (icon, takesIn) && icon != "")
                stage.Scene.AddOnGround(mats.GetOrAdd((pad.Size, icon, takesIn), Mat), building.At[0] + pad.Middle.X, building.At[1] + pad.Middle.Y, pad.Size.Y, pad.Size.X);

        // It is static and sees nothing but the key, so a kept mat can't depend on the building
        // that first asked for it. Anything new that changes the picture must become part of the
        // key.
        static SKBitmap Mat((Vector2 Size, string Icon, bool TakesIn) mat) =>
            mat.Icon == "upgrade" ? GroundSigns.UpgradeArea(mat.Size.Y, mat.Size.X) : GroundSigns.Mat(mat.Size.Y, mat.Size.X, mat.Icon, mat.TakesIn);
    }

    /// <summary>
    /// The first match wins, so exact pads stand above the catch-alls. The two named pads of
    /// VehicleHouseCtrller get truck and coin before its other pads become upgrade, and
    /// GemHouseCtrller shows gem even on m_MainTrigger. The general in and out pads come last and
    /// take their icon from the goods of the building.
    /// </summary>
    static (string Icon, bool TakesIn) MatOf(WorldFile.Building building, string pad) => (building.Kind, pad) switch
    {
        ("RawItemWarehouseCtrller", "m_TriggerEnter") => ("wood", true),
        ("RawItemWarehouseCtrller", "m_TriggerExit") => ("wood", false),
        ("FurnitureWarehouseCtrller", "m_TriggerExit") => ("panel", false),
        ("VehicleHouseCtrller", "m_TriggerIn") => ("truck", true),
        ("VehicleHouseCtrller", "m_TriggerExit") => ("coin", false),
        ("SalesCounterCtrller", "m_TriggerEnter") => (IconOf(building.M_PropType!), true),
        ("SalesCounterCtrller", "m_TriggerMoney") => ("crystal", false),
        ("GemHouseCtrller", _) => ("gem", false),
        ("RecycleHouseCtrller", _) => ("recycle", true),
        ("BikeStationCtrller", _) => ("scooter", false),
        ("RailwayHouseCtrller", _) => ("train", false),
        ("ResearchHouseCtrller", _) => ("research", false),
        ("PlayerHouseCtrller" or "VehicleHouseCtrller", _) or (_, "m_MainTrigger") => ("upgrade", false),
        (_, "m_InTrigger") => (IconOf(building.M_PropTypeIn!), true),
        (_, "m_OutTrigger") => (IconOf(building.M_PropTypeOut!), false),
        _ => ("", false),
    };

    /// <summary>The model of a kind of goods, made of this kind of wood.</summary>
    public static Mesh Goods(string kind, int wood) => goods.GetOrAdd((kind, wood), static key => key.Kind switch
    {
        "Wood" => Items.Log(Wood.Kinds[key.Wood]), "PeeledWood" => Items.PeeledLog(Wood.Kinds[key.Wood]), "WoodSquare" => Items.Beam(Wood.Kinds[key.Wood]),
        "WoodBoard" => Items.Boards(Wood.Kinds[key.Wood]), "FineWood" => Items.FineWood(Wood.Kinds[key.Wood]),
        "Chair1" => Items.Chair(), "Table1" => Items.Table(), "Cabinnet1" => Items.Cabinet(), "Crystal" => Items.Crystal(), "Gem" => Items.Gem(), _ => Items.Cash(),
    });

    /// <summary>
    /// One mesh serves all price boards; only the icon and color shown on it differ.
    /// </summary>
    static readonly Mesh board = Plot.SignBoard();

    public static Structure PriceBoard(WorldFile.Building building)
    {
        // A kind with one underscore is matched by its second half, so the first half doesn't
        // matter. Kinds not listed show what they produce; if that is missing, IconOf falls back
        // to the star.
        var (icon, color) = building.Kind.Split('_') switch
        {
            ["RawItemWarehouseCtrller"] => ("warehouse", Palette.Red),
            ["AreaCtrller"] => ("map", Palette.Yellow),
            ["ForestAreaCtrller"] => ("tree", Palette.Green),
            [_, "Debarker"] => ("peeled", Palette.Green),
            [_, "Canting"] => ("beam", Palette.Blue),
            [_, "Resawing"] => ("board", Palette.Teal),
            [_, "Refiner"] => ("panel", Palette.Red),
            [_, "Cube"] => ("beam", Palette.Purple),
            [_, "Box"] => ("board", Palette.Orange),
            [_, "Barrel"] => ("panel", Palette.Brass),
            _ => (IconOf(building.M_PropTypeOut!), Palette.Pink),
        };
        return new Structure(board).Show(icon, color, 0.14f, 1.3f, 0, 0.95f);
    }
}
