/*
 * Turns a JSON file keyed by building kind into solid boxes and trigger pads, which LayoutOf then
 * looks up for a single building.
 */
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;

namespace Quillmar.Content;

public sealed partial record WorldFile
{
    /// <summary>A rectangle on the ground, relative to its building.</summary>
    public readonly record struct Spot(string Name, Vector2 Middle, Vector2 Size);

    /// <summary>Footprint and areas that all buildings of a kind share.</summary>
    public sealed record Layout(Spot[] Solid, Spot[] Pads);

    /// <summary>
    /// While this is empty, LayoutOf answers null for every building.
    /// </summary>
    Dictionary<string, Layout> layouts = [];

    /// <summary>None for forests and land.</summary>
    public Layout? LayoutOf(Building building) =>
        layouts.GetValueOrDefault(building.IsMachine ? Map == 888 ? "FactoryBuildingCtrller_Machine" : "FactoryBuildingCtrller" : building.Kind);

    /// <summary>
    /// A kind without "solid" throws, one without a "Trigger" property just gets no pads; a kind
    /// listed twice throws too.
    /// </summary>
    static Dictionary<string, Layout> ReadLayouts(string path)
    {
        // Elements die with the document, so the spreads and ToDictionary must copy all numbers
        // out before it is disposed.
        using var file = JsonDocument.Parse(File.ReadAllText(path));
        return file.RootElement.EnumerateObject().ToDictionary(kind => kind.Name, kind => new Layout(
            [.. kind.Value.GetProperty("solid").EnumerateArray().Select(box => new Spot("solid", new(box[0].GetSingle(), box[1].GetSingle()), new(box[2].GetSingle(), box[3].GetSingle())))],
            [.. kind.Value.EnumerateObject().Where(part => part.Name.Contains("Trigger")).SelectMany(Pads)]));

        // A lone object counts as a list of one; an array of two gives two spots of the same name.
        static IEnumerable<Spot> Pads(JsonProperty part) =>
            (part.Value.ValueKind == JsonValueKind.Array ? part.Value.EnumerateArray().ToArray() : [part.Value])
                .Select(pad => new Spot(part.Name, Pair(pad.GetProperty("at")), Pair(pad.GetProperty("size"))));

        static Vector2 Pair(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());
    }
}
