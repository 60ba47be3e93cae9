using System;

namespace Quillmar.Engine;

/// <summary>The light of a place at an hour. Colours are linear, so they add up as light does.</summary>
public readonly record struct Daylight()
{
    static Daylight() => Statics.OnReset(() => Current = Noon);

    /// <summary>Towards the sun. It stands on the side of the fronts (+x), to the right of the camera.</summary>
    public Vector3 Sun { get; init; } = Vector3.Normalize(new(0.62f, 0.95f, 0.40f));
    public Vector3 SunColor { get; init; } = new(1.15f, 0.95f, 0.60f);

    /// <summary>What surfaces get from above and, as the bounce, from below.</summary>
    public Vector3 SkyColor { get; init; } = new(0.46f, 0.56f, 0.70f);
    public Vector3 BounceColor { get; init; } = new(0.36f, 0.36f, 0.26f);

    /// <summary>Distant things fade into it, and it fills what nothing stands before.</summary>
    public Vector3 HazeColor { get; init; } = new(0.62f, 0.86f, 1.0f);

    /// <summary>How much of the sky shows in surfaces that it meets at a flat angle.</summary>
    public float Reflection { get; init; } = 1;

    /// <summary>How much lamps can be seen: nothing by day, 1 at night.</summary>
    public float Dusk => Math.Clamp((DarkestDay - Brightness(SunColor) - Brightness(SkyColor)) / (DarkestDay - DeepNight), 0, 1);

    /// <summary>Of sun and sky together: lamps begin to show below the one, and are at their full strength at the other.</summary>
    const float DarkestDay = 1.33f, DeepNight = 1.02f;

    static float Brightness(Vector3 color) => Vector3.Dot(color, new(0.2126f, 0.7152f, 0.0722f));

    public static readonly Daylight Noon = new();

    public static readonly Daylight Morning = new()
    {
        Sun = Low(0.62f), SunColor = new(1.10f, 0.80f, 0.52f), SkyColor = new(0.48f, 0.54f, 0.70f), HazeColor = new(1.0f, 0.86f, 0.72f),
    };

    public static readonly Daylight Evening = new()
    {
        Sun = Low(0.55f), SunColor = new(1.24f, 0.73f, 0.42f), SkyColor = new(0.50f, 0.46f, 0.66f),
        BounceColor = new(0.36f, 0.28f, 0.26f), HazeColor = new(1.0f, 0.66f, 0.52f),
    };

    /// <summary>Blue, yet everything can still be told apart, and roads stay warm.</summary>
    public static readonly Daylight Night = new()
    {
        SunColor = new(0.37f, 0.38f, 0.58f), SkyColor = new(0.26f, 0.28f, 0.52f), BounceColor = new(0.18f, 0.17f, 0.27f),
        HazeColor = new(0.16f, 0.22f, 0.44f),
    };

    /// <summary>What the world is lit with; may change at any time.</summary>
    public static Daylight Current { get; set; } = Noon;

    static Vector3 Low(float height) => Vector3.Normalize(new(0.62f, height, 0.40f));
}
