/*
 * Holds named values as text in a dictionary, which Init fills from the preferences and Save
 * writes back. The typed methods convert to text and back, and the setters all end in SetString,
 * which sets the mark without which Save does nothing.
 */
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Keeps all values as one text in the preferences: "|key:value|key:value". So no key may hold a bar or a colon, and no
/// value a bar.
/// </summary>
public sealed class DataRecord_Default : IDataRecord
{
    const string Preference = "DataRecord";

    readonly Dictionary<string, string> m_DataMap = [];
    bool m_IsMapDirty;

    public void Init() => LoadFromFile();

    void LoadFromFile()
    {
        m_DataMap.Clear();
        // Splits at the first colon, so a value may hold more of them: "|a:1|b:x:y" gives a = 1
        // and b = x:y. The empty cell before the first bar has no colon and is skipped.
        foreach (var cell in Preferences.GetText(Preference).Split('|'))
            if (cell.IndexOf(':') is >= 0 and var colon)
                m_DataMap[cell[..colon]] = cell[(colon + 1)..];
    }

    public void Reset()
    {
        m_DataMap.Clear();
        m_IsMapDirty = true;
    }

    public void Save()
    {
        if (!m_IsMapDirty)
            return;
        Preferences.Set(Preference, string.Concat(m_DataMap.Select(cell => $"|{cell.Key}:{cell.Value}")));
        m_IsMapDirty = false;
        SavedGame.Save();
    }

    /// <summary>
    /// The default is for a missing key; a stored text other than "1" reads false.
    /// </summary>
    public bool GetBool(string key, bool defaultValue) => m_DataMap.TryGetValue(key, out var text) ? text == "1" : defaultValue;
    public string GetString(string key, string defaultValue) => m_DataMap.GetValueOrDefault(key, defaultValue);
    public float GetFloat(string key, float defaultValue) =>
        m_DataMap.TryGetValue(key, out var text) ? Helper.String2Float(text) : defaultValue;
    public int GetInt(string key, int defaultValue) => m_DataMap.TryGetValue(key, out var text) ? Helper.String2Int(text) : defaultValue;

    public void SetBool(string key, bool value) => SetString(key, value ? "1" : "0");
    /// <summary>
    /// The invariant form keeps the decimal point whatever the computer's language.
    /// </summary>
    public void SetFloat(string key, float value) => SetString(key, value.ToString("R", CultureInfo.InvariantCulture));
    public void SetInt(string key, int value) => SetString(key, value.ToString(CultureInfo.InvariantCulture));
    public void AddInt(string key, int offset) => SetInt(key, GetInt(key, 0) + offset);

    public void SetString(string key, string value)
    {
        m_DataMap[key] = value;
        m_IsMapDirty = true;
    }
}
