using System;
using Game.Core.Rendering;

namespace Quillmar.Content;

/// <summary>
/// Gives a land its day, which takes an hour of play. A new player begins at ten and sees the sun go down after twenty minutes.
/// The hour goes on when the player travels.
/// </summary>
sealed class DayTime : SceneComponent
{
    const float FirstHour = 10, HoursInASecond = 24f / 3600;

    /// <summary>How long it is dark. Dawn and dusk move with it, and the day takes the rest.</summary>
    const float NightHours = 6;

    const float NightEnds = 0.5f + NightHours / 2, NightBegins = 24.5f - NightHours / 2;
    public const float Morning = NightEnds + 2, Evening = NightBegins - 2.5f;

    /// <summary>Nobody comes back to a dark land: nights end early for him.</summary>
    const float FirstLight = NightEnds + 1.5f, LastLight = NightBegins - 1.5f;

    static float hour = FirstHour;

    static DayTime() => Statics.OnReset(() => hour = FirstHour);

    [Authored] TODSystem time = null!;

    /// <summary>For a player who returns: the days have gone on without him, one in each hour of the clock.</summary>
    public static void Return(DateTime now)
    {
        hour = (float)now.TimeOfDay.TotalSeconds * HoursInASecond % 24;
        if (hour is < FirstLight or > LastLight)
            hour = FirstLight;
    }

    protected override void OnEnabled() => time.timeline = hour;
    protected override void OnDisabled() => hour = time.timeline;

    public static void Put(SceneObject land, Daylight noon)
    {
        var root = new SceneObject("Sun's way", null, land);
        var light = new SceneObject("Sun", null, root).Add<LocalLight>();
        light.Light = noon;
        var day = land.Add<DayTime>();
        day.time = land.Add<TODSystem>();
        day.time.m_MainLight = light;
        day.time.m_LightRotationRoot = root.Transform;
        day.time.weatherPattern = Fair(noon);
        (day.time.timeline, day.time.timeSpeed, day.time.timeFly) = (FirstHour, HoursInASecond, true);
    }

    /// <summary>Fair weather. For most of the day the land has its own noon.</summary>
    static WeatherPattern Fair(Daylight noon) => new()
    {
        tips = "Fair",
        assetList =
        [
            At(0, Daylight.Night), At(NightEnds, Daylight.Night), At(Morning, Daylight.Morning), At(NightEnds + 5, noon),
            At(NightBegins - 4.5f, noon), At(Evening, Daylight.Evening), At(NightBegins, Daylight.Night), At(24, Daylight.Night),
        ],
    };

    /// <summary>
    /// The light turns around the land with the hours, and the preset turns it back: shadows always fall to the same side.
    /// </summary>
    static TimePerset At(float hour, Daylight light)
    {
        const float Degrees = 180 / MathF.PI;
        var sun = light.Sun;
        return new()
        {
            Hour = hour,
            MainLightRotation = new(MathF.Asin(sun.Y) * Degrees, MathF.Atan2(-sun.X, -sun.Z) * Degrees - hour * 15, 0),
            MainLightColor = new(light.SunColor, 1), SkyColor = new(light.SkyColor, 1), EquatorColor = new(light.HazeColor, 1),
            GroundColor = new(light.BounceColor, 1),
            ReflectionIntensity = light.Reflection,
        };
    }
}
