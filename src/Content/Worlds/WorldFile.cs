using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;

namespace Quillmar.Content;

/// <summary>A world as its file describes it. Areas are x from, x to, z from, z to.</summary>
public sealed partial record WorldFile
{
    public record struct Bounds(float[] X, float[] Z);

    public sealed record Building(int Id, string Kind, float[] At, JsonElement[][]? M_UnlockNeeds, float[]? M_LockOffset, float[]? M_LockSize, int[]? M_PreBuildings,
        float[]? StackIn, float[]? StackOut, string? M_PropType, string? M_PropTypeIn, string? M_PropTypeOut, string? M_TrafficSegment, string? Model, string? Tree, int M_TypeIndex)
    {
        public bool IsMachine => Kind.StartsWith("FactoryBuildingCtrller");
    }

    public sealed record Lane(string Name, string? Next, float[][] Points);
    public sealed record Path(float Width, float[][] Points);
    public sealed record Fence(int Building, float[][] Line);

    /// <summary>
    /// A room of the landscape. Things are name, x, z, yaw, scale; rows are name, area, distance along x and z, yaw;
    /// soil is areas, ponds are shores.
    /// </summary>
    public sealed record Room(float[] Area, string What, JsonElement[][]? Things, JsonElement[][]? Rows, float[][]? Soil, float[][][]? Ponds);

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

    static readonly JsonSerializerOptions options = new() { PropertyNameCaseInsensitive = true };

    /// <summary>Reads a map and, from the same folder, the layouts of the kinds of buildings.</summary>
    public static WorldFile Load(string folder, int map)
    {
        var world = JsonSerializer.Deserialize<WorldFile>(File.ReadAllText(System.IO.Path.Combine(folder, $"map{map}.json")), options)!;
        return world with { layouts = ReadLayouts(System.IO.Path.Combine(folder, "kinds.json")) };
    }

    public static Vector2[] Line(float[][] points) => [.. points.Select(point => new Vector2(point[0], point[1]))];

    public static bool Covers(float[] area, Vector3 place, float margin = 0) =>
        place.X > area[0] - margin && place.X < area[1] + margin && place.Z > area[2] - margin && place.Z < area[3] + margin;
}
