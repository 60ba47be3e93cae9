using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillmar.Content;

/// <summary>A world as its file in config/worlds describes it. Areas are x from, x to, z from, z to.</summary>
public sealed record WorldFile
{
    public record struct Bounds(float[] X, float[] Z);

    public sealed record Building(int Id, string Kind, float[] At, float[]? StackIn, float[]? StackOut, string? Model, string? Tree)
    {
        /// <summary>By their names, the values of the building's authored fields.</summary>
        [JsonExtensionData] public Dictionary<string, JsonElement> Fields { get; init; } = [];

        public bool IsMachine => Kind.StartsWith("FactoryBuildingCtrller");

        public string? Text(string field) => Fields.TryGetValue(field, out var value) ? value.GetString() : null;
        public Vector2 Pair(string field) => WorldFile.Pair(Fields[field]);
    }

    public sealed record Lane(string Name, string? Next, float[][] Points);

    /// <summary>One that names a building is there only once something of that building is seen.</summary>
    public sealed record Path(float Width, float[][] Points, int? Building);
    public sealed record Fence(int Building, float[][] Line);

    /// <summary>
    /// A room of the landscape. Things are name, x, z, yaw, scale; rows are name, area, distance along x and z, yaw;
    /// soil and paving are areas, ponds are shores; people are x, z, yaw.
    /// </summary>
    public sealed record Room(float[] Area, string What, JsonElement[][]? Things, JsonElement[][]? Rows, float[][]? Soil, float[][]? Paving, float[][][]? Ponds, float[][]? People);

    public int Map { get; init; }
    public string Name { get; init; } = "";
    public Bounds Ground { get; init; }
    public Dictionary<string, float[]> Places { get; init; } = [];
    public float[][] CustomerRoots { get; init; } = [];
    public Building[] Buildings { get; init; } = [];
    public Lane[] Lanes { get; init; } = [];
    public float[][] Roads { get; init; } = [];
    public Path[] Paths { get; init; } = [];
    public float[][] Water { get; init; } = [];
    public Room[] Decoration { get; init; } = [];
    public Fence[] Fences { get; init; } = [];
    public Dictionary<string, float[][]> Trees { get; init; } = [];

    public Land Land => Map switch { 0 => Land.GreenValley, 1 => Land.AmberHills, 2 => Land.RedwoodCoast, _ => Land.FurnitureTown };

    static readonly ConcurrentDictionary<int, WorldFile> read = [];

    static WorldFile() => Statics.OnReset(read.Clear);

    static readonly JsonSerializerOptions options = new() { PropertyNameCaseInsensitive = true };

    public static WorldFile Of(int map) => read.GetOrAdd(map, static map => JsonSerializer.Deserialize<WorldFile>(Read($"map{map}.json"), options)!);

    /// <summary>Only ids and kinds: that costs a fifth of reading everything for the first time.</summary>
    public static List<(int Id, string Kind)> BuildingsOf(int map)
    {
        using var file = JsonDocument.Parse(Read($"map{map}.json"));
        return [.. file.RootElement.GetProperty("buildings").EnumerateArray().Select(building => (building.GetProperty("id").GetInt32(), building.GetProperty("kind").GetString()!))];
    }

    static string Read(string file) => File.ReadAllText(System.IO.Path.Combine(DataFolder.Shipped, "config", "worlds", file));

    static readonly Lazy<Dictionary<string, Layout>> layouts = new(() =>
        JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, JsonElement>>>(Read("kinds.json"))!.ToDictionary(kind => kind.Key, kind => Layout.Read(kind.Value)));

    /// <summary>None for forests and land.</summary>
    public static Layout? LayoutOf(Building building) => layouts.Value.GetValueOrDefault(building.Kind) ?? (building.IsMachine ? layouts.Value["FactoryBuildingCtrller"] : null);

    public static Vector2[] Line(float[][] points) => [.. points.Select(point => new Vector2(point[0], point[1]))];

    public static Vector2 Pair(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());

    public static bool Covers(float[] area, Vector3 place, float margin = 0) =>
        place.X > area[0] - margin && place.X < area[1] + margin && place.Z > area[2] - margin && place.Z < area[3] + margin;
}
