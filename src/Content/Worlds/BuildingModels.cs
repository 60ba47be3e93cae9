using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>What stands on the ground of each building. Machines bear the names that research asks for.</summary>
static class BuildingModels
{
    static readonly Dictionary<string, (Func<int, Structure> Make, Func<FactoryMachineCtrller> Rules)> machines = new()
    {
        ["Debarker"] = (Debarker.Make, static () => new FactoryMachine_Debarker()),
        ["Canting"] = (BeamSaw.Make, static () => new FactoryMachine_Canting()),
        ["Resawing"] = (BoardSaw.Make, static () => new FactoryMachine_Resawing()),
        ["Refiner"] = (Planer.Make, static () => new FactoryMachine_Refiner()),
        ["Cube"] = (BlockCutter.Make, static () => new FactoryMachine_Cube()),
        ["Box"] = (PanelSaw.Make, static () => new FactoryMachine_Box()),
        ["Barrel"] = (StavePress.Make, static () => new FactoryMachine_Barrel()),
    };

    public static IEnumerable<string> Machines => machines.Keys;

    /// <summary>
    /// Those that differ with the goods, and the machines. All others are marked as assets, with the names of their kinds.
    /// </summary>
    static readonly Dictionary<string, Func<Structure>> all = [];

    static BuildingModels()
    {
        foreach (var goods in ItemKind.All.Where(kind => kind.IsFurniture))
        {
            all.Add($"SalesCounterCtrller {goods.Type}", () => ShopCounter.Make(goods.Icon));
            all.Add($"Pre_Machine_Furniture {goods.Type}", () => FurnitureMaker.Make(goods.Model!()));
        }
        foreach (var kind in Machines)
            for (var i = 1; i <= 3; i++)
            {
                var stage = i;
                all.Add($"Pre_Machine_{kind}{stage}", () => Machine(kind, stage));
            }
    }

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
        all.Select(model => KeyValuePair.Create(model.Key, () => Make(model.Key, model.Value())));

    static SceneObject Make(string name, Structure structure)
    {
        var model = structure.ToObject(name);
        if (name.Split('_', ' ') is ["Pre", "Machine", var kind, ..])
            GiveRules(model, kind.TrimEnd('1', '2', '3'));
        return model;
    }

    /// <summary>Machines smoke, and dust flies, only while they work.</summary>
    static void GiveRules(SceneObject machine, string kind)
    {
        Workbench.AddDust(machine, kind);
        foreach (var particles in machine.GetAllBelow<ParticleSystem>(includeInactive: true))
            particles.PlaysWhenEnabled = false;
        for (var i = 0; i < machine.Transform.ChildCount; i++)
            if (machine.Transform.GetChild(i).Object is { Name: "m_CutInPlane" or "m_CutOutPlane" } plane)
            {
                // Its up axis points into the machine.
                plane.Transform.LocalAngles = new(plane.Name == "m_CutInPlane" ? 90 : -90, 0, 0);
                plane.Add<ClippingPlane>();
            }
        // The furniture makers have cogs and a belt like the others.
        machine.AddBound(machines[kind == "Furniture" ? "Box" : kind].Rules());
    }

    public static void Put(WorldFile.Building building, BuildingKind kind, SceneObject place)
    {
        var name = building.Kind == nameof(SalesCounterCtrller)
            ? $"{building.Kind} {building.Text("m_PropType")}" : kind.Model ?? building.Kind;
        if (kind.Model == "Pre_Machine_Furniture")
            name += $" {building.Text("m_PropTypeOut")}";
        if (Assets.Get<Structure>(name) is { } house)
            house.ToObject(kind.Body).Transform.SetParent(place.Transform, keepPlace: false);
        else if (Assets.Get<SceneObject>(name) is { } template)
            Templates.Instantiate(template, place.Transform).Name = kind.Body;
        else
            throw new ArgumentException($"no model is called {name}");
    }

    /// <summary>By the kind in its class and model names; research stages are 1 to 3.</summary>
    public static Structure Machine(string kind, int stage) => machines[kind].Make(stage);
}
