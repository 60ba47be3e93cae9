/*
 * Mixes the light of an hour from a day's presets. UpdateAll finds the two around that hour and
 * how far time has gone between them; the getters mix the two by that share, and give zeros or
 * white until a pair has been found. The search relies on the order that SortByHour makes, so that
 * must run after hours or the list change.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Game.Core.Rendering;

/// <summary>
/// A day's light: presets, sorted by their hour, and the two around the present time. The next one may stand beyond midnight.
/// </summary>
public sealed class WeatherPattern : IShared
{
    public string tips = "";
    public List<TimePerset> assetList = [];

    /// <summary>
    /// GetSH overwrites it at each call, so whoever needs the values for longer must copy them.
    /// </summary>
    readonly AmbientProbe probe = new();
    TimePerset? m_WeatherPresetLast, m_WeatherPresetNext;
    float m_TimeLerp;

    public TimePerset? WeatherPresetLast => m_WeatherPresetLast;
    public TimePerset? WeatherPresetNext => m_WeatherPresetNext;
    /// <summary>From 0 at the last one to 1 at the next one.</summary>
    public float TimeLerp => m_TimeLerp;

    public void SortByHour() => assetList.Sort(static (one, other) => one.Hour.CompareTo(other.Hour));

    /// <summary>
    /// With presets at 6 and 20, hour 2 gives (2 - 20 + 24) / (6 - 20 + 24) = 0.6, and hour 22
    /// gives 2 / 10 = 0.2, both on the way from 20 to 6. An empty list leaves the former pair.
    /// </summary>
    public void UpdateAll(float time)
    {
        for (var i = 0; i < assetList.Count; i++)
        {
            var (next, latest) = (assetList[i], assetList[^1]);
            if (next.Hour >= time)
            {
                var last = i > 0 ? assetList[i - 1] : latest;
                var night = i > 0 ? 0 : 24;
                Take(last, next, time - last.Hour + night, next.Hour - last.Hour + night);
                return;
            }
            if (latest.Hour < time)
                Take(latest, assetList[0], time - latest.Hour, assetList[0].Hour - latest.Hour + 24);
        }
    }

    /// <summary>
    /// Presets at 0 and 24 leave a span of 0 - 24 + 24 = 0 at hour 0, which must not be divided by.
    /// </summary>
    void Take(TimePerset last, TimePerset next, float hours, float ofHours)
    {
        // The end of the day is the beginning of the next one.
        m_TimeLerp = ofHours > 0 ? hours / ofHours : 0;
        if (m_WeatherPresetLast != last)
            (m_WeatherPresetLast, m_WeatherPresetNext) = (last, next);
    }

    public float GetFloat(PropertyID property)
    {
        if (m_WeatherPresetLast == null || m_WeatherPresetNext == null)
            return 0;
        var (last, next) = (m_WeatherPresetLast.GetFloat(property), m_WeatherPresetNext.GetFloat(property));
        // From 20 to 6 the hours run on to 30, so a share of 0.6 gives 26, which is 2 on the next
        // day.
        if (property == PropertyID.Hour && next < last)
            next += 24;
        return last + (next - last) * Share;
    }

    public Vector4 GetColor(PropertyID property) => m_WeatherPresetLast == null || m_WeatherPresetNext == null
        ? Vector4.One : Vector4.Lerp(m_WeatherPresetLast.GetColor(property), m_WeatherPresetNext.GetColor(property), Share);

    public Vector3 GetVector3(PropertyID property) => m_WeatherPresetLast == null || m_WeatherPresetNext == null
        ? default : Vector3.Lerp(m_WeatherPresetLast.GetVector3(property), m_WeatherPresetNext.GetVector3(property), Share);

    /// <summary>The same object every time.</summary>
    public AmbientProbe GetSH()
    {
        if (m_WeatherPresetLast == null || m_WeatherPresetNext == null)
            probe.Clear();
        else
            WeatherHelper.LerpSH(m_WeatherPresetLast.AmbientProbe, m_WeatherPresetNext.AmbientProbe, Share, probe);
        return probe;
    }

    /// <summary>
    /// Keeps the mix between the two presets even if the hour runs past the next one.
    /// </summary>
    float Share => Math.Clamp(m_TimeLerp, 0, 1);
}

public static class WeatherHelper
{
    /// <summary>
    /// LightOn is linear in the coefficients, so this equals mixing the light of both probes.
    /// </summary>
    public static void LerpSH(AmbientProbe from, AmbientProbe to, float share, AmbientProbe result)
    {
        for (var i = 0; i < result.Coefficients.Length; i++)
            result.Coefficients[i] = Vector3.Lerp(from.Coefficients[i], to.Coefficients[i], share);
    }
}
