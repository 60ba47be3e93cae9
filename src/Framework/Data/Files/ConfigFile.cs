using System;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tolvane;

/// <summary>Configuration that is no table: a JSON file in the folder of the tables, with the public fields of its class.</summary>
public static class ConfigFile
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        AllowTrailingCommas = true,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        Converters = { new JsonStringEnumConverter(), new PairConverter() },
    };

    /// <summary>None, and an error that names the place, if it cannot be read.</summary>
    public static T? Read<T>(string name) where T : class
    {
        var path = $"config/{name}.json";
        if (FileMgr.S.ReadSync(path) is not { } file)
            return null;
        try
        {
            return MendedJson.Read(path, Encoding.UTF8.GetString(file).TrimStart((char)0xFEFF),
                static text => JsonSerializer.Deserialize<T>(text, options));
        }
        catch (JsonException exception)
        {
            Log.e(exception.Message);
            return null;
        }
    }

    /// <summary>Such as [1, 2.5].</summary>
    sealed class PairConverter : JsonConverter<Vector2>
    {
        public override Vector2 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y] ? new(x, y)
                : throw new JsonException("two numbers are expected");

        public override void Write(Utf8JsonWriter writer, Vector2 value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, (float[])[value.X, value.Y], options);
    }
}
