using System;
using System.Collections.Generic;
using System.Globalization;
using System.Text.Json;

namespace Quillmar.Engine;

/// <summary>Small values by key in one JSON file. Changes reach the disk with <see cref="Save"/>, each minute and at the end.</summary>
public static class Preferences
{
    static Dictionary<string, string>? values;
    static bool isChanged;
    static double nextSave;

    static Preferences() => Statics.OnReset(() => (values, isChanged, nextSave) = (null, false, 0));

    static string File => DataFolder.Of("preferences.json");

    static Dictionary<string, string> Values => values ??= SafeFile.Read(File, Parse) ?? [];

    static Dictionary<string, string>? Parse(byte[] content) =>
        JsonSerializer.Deserialize<Dictionary<string, string>>(content) is { } read && !read.ContainsValue(null!) ? read : null;

    public static bool Has(string key) => Values.ContainsKey(key);

    public static string GetText(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);
    public static int GetInt(string key, int otherwise = 0) => int.TryParse(Values.GetValueOrDefault(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out var value) ? value : otherwise;
    public static float GetFloat(string key, float otherwise = 0) => float.TryParse(Values.GetValueOrDefault(key), NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public static void Set(string key, string value)
    {
        if (Values.TryGetValue(key, out var old) && old == value)
            return;
        Values[key] = value;
        isChanged = true;
    }

    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString("R", CultureInfo.InvariantCulture));

    public static void Delete(string key) => isChanged |= Values.Remove(key);

    public static void DeleteAll()
    {
        Values.Clear();
        isChanged = true;
    }

    /// <summary>Whether everything is safely on the disk now. If not, the next save tries again.</summary>
    public static bool Save()
    {
        if (isChanged)
            Guard.Run(() =>
            {
                SafeFile.Write(File, JsonSerializer.SerializeToUtf8Bytes(Values));
                isChanged = false;
            });
        return !isChanged;
    }

    internal static void SaveSometimes()
    {
        if (Clock.RealNow < nextSave)
            return;
        nextSave = Clock.RealNow + 60;
        Save();
    }
}
