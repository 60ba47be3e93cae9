/*
 * Holds settings as text in one dictionary, which the first access loads through SavedGame and
 * registers there as a part. Numbers become culture-independent text and are parsed again when
 * read. A change touches only memory and reaches the disk with a later save.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text.Json;

namespace Quillmar.Engine;

/// <summary>Small values by key in one JSON file, which is a part of the <see cref="SavedGame"/>.</summary>
public static class Preferences
{
    const string File = "preferences.json";

    static Dictionary<string, string>? values;

    static Preferences() => Statics.OnReset(() => values = null);

    static Dictionary<string, string> Values => values ??= Load();

    static Dictionary<string, string> Load()
    {
        SavedGame.Join(new(File, static () => Values.Count == 0 ? "" : JsonSerializer.Serialize(Values)));
        return SavedGame.Read(File, Parse) ?? [];
    }

    /// <summary>
    /// An empty dictionary or a null value counts as damaged content, so SavedGame.Read goes on to
    /// older copies.
    /// </summary>
    static Dictionary<string, string>? Parse(byte[] content) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(content) is { Count: > 0 } read && !read.ContainsValue(null!) ? read : null;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);
    /// <summary>
    /// TryParse fails on the null of a missing key as on text like "1.5"; both give the fallback.
    /// </summary>
    public static int GetInt(string key, int otherwise = 0) =>
        int.TryParse(Values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : otherwise;
    public static float GetFloat(string key, float otherwise = 0) =>
        float.TryParse(Values.GetValueOrDefault(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static void Set(string key, string value) => Values[key] = value;
    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Delete(string key) => Values.Remove(key);
    /// <summary>
    /// Empties the dictionary but keeps it, since a null one would load the saved values again.
    /// </summary>
    public static void DeleteAll() => Values.Clear();
}
