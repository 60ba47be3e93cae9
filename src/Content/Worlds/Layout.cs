/*
 * Turns the JSON of a building kind into arrays of boxes, areas and points. Reader has the
 * serializer read the kind into a dictionary and passes it to Layout.Read, which sorts the spots
 * by their content: one with a size becomes an area, one without becomes a point. Writing is not
 * supported.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Quillmar.Content;

/// <summary>What all buildings of a kind share: solid boxes, areas that react to people, points where they stand, scenery beside them. Places are relative to the building.</summary>
public sealed record Layout(Layout.Box[] Solid, Layout.Area[] Areas, Layout.Point[] Points, Layout.Point[] Props)
{
    public readonly record struct Box(Vector2 Middle, Vector2 Size, float Height);
    public readonly record struct Area(string Name, Vector2 Middle, Vector2 Size);
    public readonly record struct Point(string Name, Vector2 Place, float Yaw);

    public static Layout Read(Dictionary<string, JsonElement> kind)
    {
        // A spot may be one object or a list of them; a list gives several entries with the same
        // name. The keys left out here are either read separately below or not taken into the
        // layout.
        var spots = kind.Where(spot => spot.Key is not ("solid" or "props" or "m_LockOffset" or "m_LockSize"))
            .SelectMany(spot => (spot.Value.ValueKind == JsonValueKind.Array ? spot.Value.EnumerateArray().ToArray() : [spot.Value]).Select(value => (Name: spot.Key, Value: value))).ToArray();
        // The list solid must be there, even if empty: without it the lookup throws. A point
        // without yaw gets 0, and props may be missing.
        return new([.. kind["solid"].EnumerateArray().Select(box => new Box(new(box[0].GetSingle(), box[1].GetSingle()), new(box[2].GetSingle(), box[3].GetSingle()), box[4].GetSingle()))],
            [.. spots.Where(spot => Has(spot.Value, "size")).Select(spot => new Area(spot.Name, At(spot.Value), WorldFile.Pair(spot.Value.GetProperty("size"))))],
            [.. spots.Where(spot => !Has(spot.Value, "size")).Select(spot => new Point(spot.Name, At(spot.Value), Has(spot.Value, "yaw") ? spot.Value.GetProperty("yaw").GetSingle() : 0))],
            kind.TryGetValue("props", out var props) ? [.. props.EnumerateArray().Select(prop => new Point(prop[0].GetString()!, new(prop[1].GetSingle(), prop[2].GetSingle()), prop[3].GetSingle()))] : []);

        static bool Has(JsonElement value, string name) => value.TryGetProperty(name, out _);
        static Vector2 At(JsonElement value) => WorldFile.Pair(value.GetProperty("at"));
    }

    internal sealed class Reader : JsonConverter<Layout>
    {
        public override Layout Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var kind = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(ref reader, options)!;
            try
            {
                return Layout.Read(kind);
            }
            catch (Exception exception) when (exception is InvalidOperationException or KeyNotFoundException or IndexOutOfRangeException or FormatException)
            {
                // Wrongly shaped data fails in Read with various exceptions; as a JsonException it
                // reaches the serializer, which adds the place in the JSON.
                throw new JsonException();
            }
        }

        public override void Write(Utf8JsonWriter writer, Layout value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
