using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillmar.Content;

/// <summary>
/// What all buildings of a kind share, as config/worlds/kinds.json says it: solid boxes, areas that react to people, points
/// where they stand, scenery beside them, and fields whose values a map only gives where its building is an exception.
/// Places are relative to the building.
/// </summary>
public sealed class BuildingKind
{
    public readonly record struct Box(Vector2 Middle, Vector2 Size, float Height);
    public readonly record struct Prop(string Name, Vector2 Place, float Yaw);

    /// <summary>Somebody works there if it names the class of a role, whose authored fields it may give as well.</summary>
    public readonly record struct Point(string Name, Vector2 Place, float Yaw, string? Role,
        IReadOnlyDictionary<string, JsonElement> Fields);

    /// <summary>
    /// Its mat shows an icon, or the goods that a field of the building names; none if it is empty. One that comes later
    /// opens with its feature, while the area around it is there before.
    /// </summary>
    public readonly record struct Area(string Name, Vector2 Middle, Vector2 Size, string Mat, bool TakesIn, bool ComesLater, bool HasLabel);

    /// <summary>A kind that is missing from the file.</summary>
    public static readonly BuildingKind Unknown = new([]);

    readonly Dictionary<string, JsonElement> entry;

    BuildingKind(Dictionary<string, JsonElement> entry)
    {
        this.entry = entry;
        Solid = [.. List("solid").Select(box => new Box(At(box, 0), At(box, 2), box[4].GetSingle()))];
        Props = [.. List("props").Select(prop => new Prop(prop[0].GetString()!, At(prop, 1), prop[3].GetSingle()))];
        Room = entry.TryGetValue("room", out var room) ? room.Deserialize<float[]>()! : [-3.8f, 5.2f, -4.4f, 4.4f];
        StackIn = Pair("stackIn");
        StackOut = Pair("stackOut");
        Model = Text("model");
        Body = Model ?? Text("body") ?? "FBX_Warehouse";
        Sign = Text("sign") ?? "";
        SignColor = Text("signColor") is { } color
            ? (uint)(typeof(Palette).GetField(color)?.GetRawConstantValue() ?? throw new FormatException()) : Palette.Pink;

        var spots = entry.Where(part => IsSpot(part.Value))
            .SelectMany(part => Items(part.Value).Select(spot => (Name: part.Key, Spot: spot))).ToArray();
        Areas = [.. spots.Where(part => Has(part.Spot, "size")).Select(part => AreaOf(part.Name, part.Spot))];
        Points = [.. spots.Where(part => !Has(part.Spot, "size")).Select(part => PointOf(part.Name, part.Spot))];
        Fields = entry.Where(part => part.Key.StartsWith("m_") && !IsSpot(part.Value)).ToDictionary();
    }

    public Box[] Solid { get; }
    public Area[] Areas { get; }
    public Point[] Points { get; }
    public Prop[] Props { get; }

    /// <summary>What stays free of bushes and stones: x from, x to, z from, z to.</summary>
    public float[] Room { get; }

    /// <summary>Where a machine's goods are piled.</summary>
    public Vector2 StackIn { get; }
    public Vector2 StackOut { get; }

    /// <summary>The template of a machine, which research may replace.</summary>
    public string? Model { get; }

    /// <summary>The name that the rules know the model by.</summary>
    public string Body { get; }

    /// <summary>An icon for the board of its plot, or the field that names its goods.</summary>
    public string Sign { get; }
    public uint SignColor { get; }

    /// <summary>Values of authored fields.</summary>
    public IReadOnlyDictionary<string, JsonElement> Fields { get; }

    /// <summary>Forests and land have nothing but their plots.</summary>
    public bool HasHouse => Solid.Length > 0;

    /// <summary>Takes over all that it does not say itself from the kind that it is like.</summary>
    public BuildingKind Inherit(IReadOnlyDictionary<string, BuildingKind> kinds)
    {
        if (Text("like") is not { } like || !kinds.TryGetValue(like, out var other))
            return this;
        var whole = new Dictionary<string, JsonElement>(other.Inherit(kinds).entry);
        foreach (var (name, value) in entry)
            whole[name] = value;
        return new(whole);
    }

    JsonElement[] List(string name) => entry.TryGetValue(name, out var list) ? Items(list) : [];
    string? Text(string name) => entry.TryGetValue(name, out var text) ? text.GetString() : null;
    Vector2 Pair(string name) => entry.TryGetValue(name, out var pair) ? WorldFile.Pair(pair) : default;

    static JsonElement[] Items(JsonElement value) => value.ValueKind == JsonValueKind.Array ? [.. value.EnumerateArray()] : [value];
    static bool IsSpot(JsonElement value) => Items(value) is [{ ValueKind: JsonValueKind.Object } first, ..] && Has(first, "at");
    static bool Has(JsonElement value, string name) => value.TryGetProperty(name, out _);
    static bool Is(JsonElement value, string name) => value.TryGetProperty(name, out var answer) && answer.GetBoolean();
    static string? Text(JsonElement value, string name) => value.TryGetProperty(name, out var text) ? text.GetString() : null;
    static Vector2 At(JsonElement list, int from) => new(list[from].GetSingle(), list[from + 1].GetSingle());

    static Area AreaOf(string name, JsonElement spot) =>
        new(name, WorldFile.Pair(spot.GetProperty("at")), WorldFile.Pair(spot.GetProperty("size")),
        Text(spot, "mat") ?? "", Is(spot, "takesIn"), Is(spot, "comesLater"), Is(spot, "hasLabel"));

    static Point PointOf(string name, JsonElement spot) =>
        new(name, WorldFile.Pair(spot.GetProperty("at")),
            spot.TryGetProperty("yaw", out var yaw) ? yaw.GetSingle() : 0, Text(spot, "role"),
            spot.EnumerateObject().Where(part => part.Name.StartsWith("m_")).ToDictionary(part => part.Name, part => part.Value));

    internal sealed class Reader : JsonConverter<BuildingKind>
    {
        public override BuildingKind Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var entry = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(ref reader, options)!;
            try
            {
                return new(entry);
            }
            catch (Exception exception) when (
                exception is InvalidOperationException or KeyNotFoundException or IndexOutOfRangeException or FormatException)
            {
                throw new JsonException();
            }
        }

        public override void Write(Utf8JsonWriter writer, BuildingKind value, JsonSerializerOptions options) =>
            throw new NotSupportedException();
    }
}
