using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Serialization;
using Tolvane;

namespace Quillmar.Content;

/// <summary>A world as its file in config/worlds describes it. Areas are x from, x to, z from, z to.</summary>
[JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
public sealed record WorldFile : IJsonOnDeserialized
{
    public record struct Bounds(float[] X, float[] Z);

    /// <summary>A forest says which trees grow there, and how much each of them endures.</summary>
    public sealed record Building(int Id, string Kind, float[] At, string? Tree, float StateHp = 3) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized()
        {
            Expect(Kind != null && At is { Length: 2 });
            foreach (var (field, value) in KindOf(this).Fields)
                Fields.TryAdd(field, value);
        }

        /// <summary>By their names, the values of the building's authored fields: its own, then those of its kind.</summary>
        [JsonExtensionData] public Dictionary<string, JsonElement> Fields { get; init; } = [];

        public bool IsForSale => Fields.ContainsKey("m_UnlockNeeds");

        public string? Text(string field) => Fields.TryGetValue(field, out var value) ? value.GetString() : null;
        public Vector2 Pair(string field) => WorldFile.Pair(Fields[field]);
    }

    public sealed record Lane(string Name, string? Next, float[][] Points) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized() => Expect(Name != null && ArePairs(Points));
    }

    /// <summary>One that names a building is there only once something of that building is seen.</summary>
    public sealed record Path(float Width, float[][] Points, int? Building) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized() => Expect(ArePairs(Points));
    }

    public sealed record Fence(int Building, float[][] Line) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized() => Expect(ArePairs(Line));
    }

    /// <summary>
    /// A room of the landscape. Things are name, x, z, yaw, scale; rows are name, area, distance along x and z, yaw;
    /// soil and paving are areas, ponds are shores; people are x, z, yaw.
    /// </summary>
    public sealed record Room(float[] Area, string What, JsonElement[][]? Things, JsonElement[][]? Rows,
        float[][]? Soil, float[][]? Paving, float[][][]? Ponds, float[][]? People) : IJsonOnDeserialized
    {
        void IJsonOnDeserialized.OnDeserialized() => Expect((Things ?? []).Concat(Rows ?? []).All(IsThing)
            && (Rows ?? []).All(static row => row.Length > 6 && row[5].GetSingle() > 0.1f && row[6].GetSingle() > 0.1f)
            && (Soil ?? []).Concat(Paving ?? []).All(static area => area.Length == 4)
            && (Ponds ?? []).All(ArePairs) && (People ?? []).All(static place => place.Length == 3));

        static bool IsThing(JsonElement[] thing) =>
            thing is [{ ValueKind: JsonValueKind.String } name, _, _, ..] && Scenery.Has(name.GetString()!)
                && thing.Skip(1).All(static value => value.ValueKind == JsonValueKind.Number);
    }

    public required int Map { get; init; }
    public string Name { get; init; } = "";
    public required Bounds Ground { get; init; }
    /// <summary>
    /// What the game asks the world for by name: where the player arrives, and where he waits while the world is put away.
    /// </summary>
    public required Dictionary<string, float[]> Places { get; init; }
    public float[][] CustomerRoots { get; init; } = [];
    public required Building[] Buildings { get; init; }
    public required Lane[] Lanes { get; init; }
    public required float[][] Roads { get; init; }
    public Path[] Paths { get; init; } = [];
    public float[][] Water { get; init; } = [];
    public Room[] Decoration { get; init; } = [];
    public Fence[] Fences { get; init; } = [];
    public Dictionary<string, float[][]> Trees { get; init; } = [];

    public Land Land => Map switch { 0 => Land.GreenValley, 1 => Land.AmberHills, 2 => Land.RedwoodCoast, _ => Land.FurnitureTown };

    void IJsonOnDeserialized.OnDeserialized() => Expect(Ground is { X.Length: 2, Z.Length: 2 } && Roads.All(static road => road.Length == 4)
        && Water.All(static sea => sea.Length > 0) && ArePairs(CustomerRoots) && (CustomerRoots.Length > 0 || Land != Land.FurnitureTown)
        && ArePairs([.. Places.Values]) && Trees.Values.All(ArePairs));

    /// <summary>Whoever reads the file learns the line from the exception.</summary>
    static void Expect(bool isWhole)
    {
        if (!isWhole)
            throw new JsonException();
    }

    static bool ArePairs(float[][]? points) => points != null && Array.TrueForAll(points, static point => point.Length >= 2);

    static readonly ConcurrentDictionary<int, WorldFile> read = [];

    static WorldFile() => Statics.OnReset(read.Clear);

    static readonly JsonSerializerOptions options =
        new() { PropertyNameCaseInsensitive = true, AllowTrailingCommas = true, Converters = { new BuildingKind.Reader() } };

    /// <summary>Throws if the file is damaged beyond single things.</summary>
    public static WorldFile Of(int map) => read.GetOrAdd(map, static map => Read<WorldFile>(NameOf(map)));

    /// <summary>Only ids and kinds: that costs a fifth of reading everything for the first time. None if the file is damaged.</summary>
    public static List<(int Id, string Kind)> BuildingsOf(int map)
    {
        try
        {
            using var file = JsonDocument.Parse(TextOf(NameOf(map)));
            return [.. file.RootElement.GetProperty("buildings").EnumerateArray()
                .Select(building => (building.GetProperty("id").GetInt32(), building.GetProperty("kind").GetString()!))];
        }
        catch (Exception quick) when (
            quick is JsonException or KeyNotFoundException or InvalidOperationException or FormatException or IOException)
        {
            return Guard.Try(() => Of(map).Buildings.Select(building => (building.Id, building.Kind)).ToList(), NameOf(map)) ?? [];
        }
    }

    /// <summary>For the log.</summary>
    public string Source => PathOf(NameOf(Map));

    static string NameOf(int map) => $"map{map}.json";
    static string PathOf(string file) => $"config/worlds/{file}";
    static string TextOf(string file) => File.ReadAllText(System.IO.Path.Combine(DataFolder.Shipped, PathOf(file)));

    /// <summary>From the folder of the worlds. A damaged line costs what stands in it.</summary>
    public static T Read<T>(string file) =>
        MendedJson.Read(PathOf(file), TextOf(file), static text => JsonSerializer.Deserialize<T>(text, options)!);

    /// <summary>For the log: the building's own line.</summary>
    public string PlaceOf(Building building) =>
        $"{Source}, line {1 + Array.FindIndex(TextOf(NameOf(Map)).Split('\n'), line => line.Contains($"\"id\": {building.Id},"))}";

    static readonly Lazy<Dictionary<string, BuildingKind>> kinds = new(static () =>
    {
        var all = Read<Dictionary<string, BuildingKind>>("kinds.json");
        return all.ToDictionary(kind => kind.Key, kind => kind.Value.Inherit(all));
    });

    public static BuildingKind KindOf(Building building) => kinds.Value.GetValueOrDefault(building.Kind, BuildingKind.Unknown);

    public static Vector2[] Line(float[][] points) => [.. points.Select(point => new Vector2(point[0], point[1]))];

    public static Vector2 Pair(JsonElement pair) => new(pair[0].GetSingle(), pair[1].GetSingle());

    public static bool Covers(float[] area, Vector3 place, float margin = 0) =>
        place.X > area[0] - margin && place.X < area[1] + margin && place.Z > area[2] - margin && place.Z < area[3] + margin;
}
