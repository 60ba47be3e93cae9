using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// Builds the buildings of a world from its file. Below each one stand the parts that the rules switch: what is seen when
/// it works, when it is for sale, and when the player's star is too low for it. Parts and points bear the names of the
/// fields they belong to.
/// </summary>
static class Buildings
{
    public const string Working = "m_TrsActiveBuild", ForSale = "m_TrsLockBuild", TooEarly = "m_TrsLockedPlayerLv";

    public static void Make(WorldFile world, WorldFile.Building building, SceneObject parent, Rules rules)
    {
        var root = new SceneObject($"{building.Kind} {building.Id}", null, parent);
        root.Transform.LocalPosition = new(building.At[0], 0, building.At[1]);
        var working = new SceneObject(Working, null, root);
        if (building.Tree != null)
            Forests.Plant(world, building, root, working);
        var kind = WorldFile.KindOf(building);
        if (kind == BuildingKind.Unknown)
            throw new ArgumentException($"kinds.json lacks {building.Kind}");
        if (kind.HasHouse)
        {
            Furnish(building, kind, working, rules);
            PutProps(kind, world.Land, working);
        }
        if (building.IsForSale)
            PutPlot(building, kind, world.Land, new SceneObject(ForSale, null, root));
        if (building.Fields.ContainsKey("m_LockPlayerLv"))
            PutStar(building, new SceneObject(TooEarly, null, root));
        Site.Put(world, building, root);
        foreach (var fence in world.Fences.Where(fence => fence.Building == building.Id))
            Fences.Close(world, fence, root);
        var itself = (BuildingCtrller)rules.Add(root, building.Kind, building.Fields);
        (itself.m_BuildingId, itself.m_HasLock) = (building.Id, building.IsForSale);
    }

    static void Furnish(WorldFile.Building building, BuildingKind kind, SceneObject working, Rules rules)
    {
        var place = working;
        if (kind.Model != null)
        {
            // In the middle of its footprint, and so are those that research brings in its place. All
            // others stand on the building's own place.
            place = new SceneObject("Machine", null, working);
            place.Transform.LocalPosition = new(0, 0, -1.3f);
        }
        BuildingModels.Put(building, kind, place);
        foreach (var box in kind.Solid)
            PutSolid(box, working);
        foreach (var area in kind.Areas)
            PutArea(building, kind, area, working);
        foreach (var point in kind.Points)
            PutPoint(point, working, rules);
        working.Add<Foundation>().Shapes = new(Shapes(building, kind));
    }

    static void PutProps(BuildingKind kind, Land land, SceneObject working)
    {
        foreach (var prop in kind.Props)
        {
            var place = ModelBuilder.Turn(prop.Yaw) * Matrix4x4.CreateTranslation(prop.Place.X, 0, prop.Place.Y);
            PutScenery(prop.Name, land, place, working);
            // Lanterns stand on the side of doors, counters and mats, and shine on them.
            if (prop.Name == "Lantern")
                Lamps.Put(working, new(prop.Place.X + 0.6f, 0, prop.Place.Y), 4.5f);
            Scenery.Obstacle(prop.Name, land, place)?.Transform.SetParent(working.Transform, keepPlace: false);
        }
    }

    static void PutScenery(string name, Land land, Matrix4x4 place, SceneObject parent)
    {
        var thing = new SceneObject(name, null, parent);
        thing.Transform.Place(place);
        foreach (var part in Scenery.Get(name, land).Parts)
        {
            var shown = new SceneObject(part.Name, null, thing).Add<MeshRenderer>();
            (shown.Mesh, shown.Motion, shown.CastsShadow) = (part.Mesh, part.Move, part.CastsShadow);
            shown.Transform.Place(part.Place);
        }
    }

    static void PutSolid(BuildingKind.Box box, SceneObject working)
    {
        var solid = new SceneObject("Solid", null, working) { Layer = Layers.Building }.Add<BoxCollider>();
        solid.Size = new(box.Size.X, box.Height, box.Size.Y);
        solid.Transform.LocalPosition = new(box.Middle.X, box.Height / 2, box.Middle.Y);
    }

    /// <summary>Under the goods at one end of a machine; people go around it. Answers where the pile stands.</summary>
    static Vector3 PutPallet(Vector2 pile, ItemKind goods, SceneObject working)
    {
        // Parcels make one heap. All else makes three, which end before the mats; rows of long things lie beside their pile's own place.
        var (middle, size, beside) = goods.IsParcel ? (0, new Vector2(1.9f, 1.8f), 0)
            : goods.IsFurniture ? (-0.4f, new Vector2(3.5f, 1.8f), 0) : (-0.4f, new Vector2(3.5f, 1.3f), 0.58f);
        var pallet = new SceneObject("Pallet", null, working).Add<MeshRenderer>();
        pallet.Mesh = Pallet.Of(size);
        pallet.Transform.LocalPosition = new(pile.X + middle, 0, pile.Y + beside);
        PutSolid(new(new(pile.X + middle, pile.Y + beside), size - new Vector2(0.3f, 0.6f), 1.4f), working);
        return new(pile.X + middle, Pallet.Height, pile.Y);
    }

    /// <summary>An empty place, or somebody who works there.</summary>
    static void PutPoint(BuildingKind.Point point, SceneObject working, Rules rules)
    {
        var place = point is { Name: "m_ObjMan", Role: null }
            ? People.Passer(point.Name, Dress.Manager, Clips.Idle) : new SceneObject(point.Name);
        place.Transform.SetParent(working.Transform, keepPlace: false);
        var height = point.Name == "m_TrsPointStackProduct" ? ShopCounter.Plinth : 0;
        place.Transform.Place(ModelBuilder.Turn(point.Yaw) * Matrix4x4.CreateTranslation(point.Place.X, height, point.Place.Y));
        if (point.Role != null)
        {
            People.GiveBody(place, Dress.Shopkeeper);
            rules.Add(place, point.Role, point.Fields);
        }
        if (point.Name != "m_TrsStorePoint")
            return;
        // The rules copy this one.
        var gem = new SceneObject("m_ObjStore", null, working);
        gem.Transform.LocalPosition = place.Transform.LocalPosition;
        gem.Add<MeshRenderer>().Mesh = Goods.Of(ItemTypeEnum.Gem);
        gem.SetActive(false);
    }

    /// <summary>Where the building notices people, and the mat that shows the place.</summary>
    static void PutArea(WorldFile.Building building, BuildingKind kind, BuildingKind.Area area, SceneObject working)
    {
        const float Height = 2;
        // Who stands before a ring covers it with his body: he is there, although his feet are not.
        var reach = area.Size + (area.Mat == "upgrade" ? Vector2.One : default);
        // The goods of a machine are piled where its areas stand, which is beside the mats.
        var place = area.Name switch
        {
            "m_InTrigger" => PutPallet(kind.StackIn, ItemKind.Of(building.Text("m_PropTypeIn")), working),
            "m_OutTrigger" => PutPallet(kind.StackOut, ItemKind.Of(building.Text("m_PropTypeOut")), working),
            _ => new(area.Middle.X, 0, area.Middle.Y),
        };
        var thing = new SceneObject(area.Name, null, working);
        thing.Transform.LocalPosition = place;
        var middle = new Vector3(area.Middle.X, Height / 2, area.Middle.Y) - place;
        var isRound = area.Name == "m_MainTrigger";
        Collider trigger = isRound ? new SphereCollider { Radius = reach.X / 2 }
            : new BoxCollider { Size = new(reach.X, Height, reach.Y) };
        (trigger.IsTrigger, trigger.Center) = (true, isRound ? middle with { Y = 0 } : middle);
        thing.Add(trigger);
        thing.Add(new BuildingTrigger { m_Trigger = trigger });

        if (area.Mat == "")
            return;
        var size = new Vector2(area.Size.Y, area.Size.X);
        var picture = area.Mat == "upgrade" ? GroundSigns.UpgradeArea(size.X, size.Y)
            : GroundSigns.Mat(size.X, size.Y, IconOf(building, area.Mat), area.TakesIn, WayFrom(area.Middle));
        var mat = GroundSigns.Lay(picture, size, area.Middle, area.ComesLater ? "m_ObjTriggerArea" : "Mat", working);
        if (area.HasLabel)
            Label(area, working).SetParent(mat.Transform, keepPlace: true);
    }

    /// <summary>To the building: most mats lie before it, so that is up in the picture.</summary>
    static float WayFrom(Vector2 mat) => mat.X > 1 ? 0 : mat.X < -1 ? 180 : mat.Y < 0 ? 90 : -90;

    /// <summary>Before the mat, for the rules to write on.</summary>
    static Transform Label(BuildingKind.Area area, SceneObject working)
    {
        var text = new SceneObject("m_TextMeshUp", null, working).Add<TextRenderer>();
        (text.Size, text.Width) = (0.55f, area.Size.Y + 0.4f);
        text.Transform.LocalPosition = new(area.Middle.X + area.Size.X / 2 + 0.25f, 0.03f, area.Middle.Y);
        text.Transform.LocalAngles = new(90, -90, 0);
        text.Object.Add(new FactoryUpAreaCtrller { m_TextMeshUp = text });
        return text.Transform;
    }

    /// <summary>That of the goods or money which the field of this name holds, or the icon itself.</summary>
    static string IconOf(WorldFile.Building building, string name) =>
        name.StartsWith("m_") ? ItemKind.Of(building.Text(name)).Icon : name;

    /// <summary>What stays free of bushes and stones: goods, queues and the place where one pays.</summary>
    public static IEnumerable<float[]> RoomsOf(WorldFile.Building building)
    {
        var (x, z, kind) = (building.At[0], building.At[1], WorldFile.KindOf(building));
        if (kind.HasHouse)
            yield return [x + kind.Room[0], x + kind.Room[1], z + kind.Room[2], z + kind.Room[3]];
        if (!building.IsForSale)
            yield break;
        var pay = building.Pair("m_LockOffset") + new Vector2(x, z);
        yield return [pay.X - 2.2f, pay.X + 2.2f, pay.Y - 2.2f, pay.Y + 2.2f];
    }

    /// <summary>The soft shade under its walls, and a yard wherever something is handed over.</summary>
    public static IEnumerable<GroundShape> Shapes(WorldFile.Building building, BuildingKind kind)
    {
        var at = new Vector2(building.At[0], building.At[1]);
        foreach (var box in kind.Solid)
            yield return new(GroundKind.Shade, at + box.Middle, box.Size + new Vector2(0.7f));
        foreach (var prop in kind.Props)
            yield return new(GroundKind.Shade, at + prop.Place, new(1.3f), 0.35f);
        var pads = kind.Areas.Where(area => area.Size.X is > 1 and < 5).ToArray();
        // The mats of a machine share one yard, which joins that of the next.
        if (kind.Model != null)
        {
            yield return new(GroundKind.Yard, at + new Vector2(pads[0].Middle.X, -1.3f), new(pads[0].Size.X + 1.2f, 10.8f));
            // Nothing grows around the pallets.
            foreach (var end in (float[])[-5.2f, 2.55f])
                yield return new(GroundKind.Yard, at + new Vector2(0, end), new(5.4f, 2.8f));
        }
        else
            foreach (var pad in pads)
                yield return new(GroundKind.Yard, at + pad.Middle, pad.Size + new Vector2(1.2f));
    }

    /// <summary>Rope around bare earth, the first boards, and a picture of what it will be. The rules add the price.</summary>
    static void PutPlot(WorldFile.Building building, BuildingKind kind, Land land, SceneObject plot)
    {
        var board = new Structure(Plot.SignBoard());
        board.Show(IconOf(building, kind.Sign), kind.SignColor, 0.14f, 1.3f, 0, 0.95f);
        var sign = board.ToObject("Board");
        sign.Transform.SetParent(plot.Transform, keepPlace: false);
        if (!kind.HasHouse)
        {
            var (offset, size) = (building.Pair("m_LockOffset"), building.Pair("m_LockSize"));
            sign.Transform.LocalPosition = new(offset.X - size.X / 2 - 0.5f, 0, offset.Y);
            return;
        }
        var from = kind.Solid.Aggregate(new Vector2(99), (low, box) => Vector2.Min(low, box.Middle - box.Size / 2));
        var to = kind.Solid.Aggregate(new Vector2(-99), (high, box) => Vector2.Max(high, box.Middle + box.Size / 2));
        var middle = (from + to) / 2;
        var rope = new SceneObject("Rope", null, plot).Add<MeshRenderer>();
        rope.Mesh = Plot.Make(to.X - from.X, to.Y - from.Y);
        rope.Transform.LocalPosition = sign.Transform.LocalPosition = new(middle.X, 0, middle.Y);
        PutScenery("Planks", land, ModelBuilder.Turn(15) * Matrix4x4.CreateTranslation(from.X + 1, 0, from.Y + 1.1f), plot);
        var at = new Vector2(building.At[0], building.At[1]);
        plot.Add<Foundation>().Shapes = new([new(GroundKind.Yard, at + middle, to - from + new Vector2(0.5f))]);
    }

    /// <summary>A board with a star, on which the rules write its level.</summary>
    static void PutStar(WorldFile.Building building, SceneObject marker)
    {
        var offset = building.Pair("m_LockOffset");
        var board = new Structure(Plot.SignBoard()).Show("star", Palette.Purple, 0.14f, 1.3f, 0, 0.95f).ToObject("Board");
        board.Transform.SetParent(marker.Transform, keepPlace: false);
        board.Transform.LocalPosition = new(offset.X, 0, offset.Y);
        var level = new SceneObject("m_TxtPlayerUnlockLv", null, board).Add<TextRenderer>();
        (level.Size, level.Order) = (0.45f, 1);
        level.Transform.Place(ModelBuilder.Turn(-90) * Matrix4x4.CreateTranslation(0.16f, 1.28f, 0));
    }
}
