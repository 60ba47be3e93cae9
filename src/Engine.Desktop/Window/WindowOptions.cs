using System;
using System.Collections.Generic;
using System.Globalization;

namespace Quillmar.Engine.Desktop;

/// <summary>How the window opens, and what it does by itself: for looking at the game and for tests.</summary>
public sealed record WindowOptions
{
    public string Title { get; init; } = App.ProductName;

    /// <summary>The name of the picture by which the desktop shows the game.</summary>
    public string? Icon { get; init; }

    /// <summary>It appears when its first picture is complete, instead of standing there black.</summary>
    internal bool AppearsLate { get; init; }

    /// <summary>In the desktop's own units. None: seven tenths of the desktop, both ways.</summary>
    public (int Width, int Height)? Size { get; init; }

    /// <summary>Closes after so many frames; 0: when the player wants.</summary>
    public int Frames { get; init; }

    /// <summary>The files into which the window's picture goes, by the number of the frame.</summary>
    public IReadOnlyDictionary<int, string> Pictures { get; init; } = new Dictionary<int, string>();

    /// <summary>Every frame counts a sixtieth of a second, however long it takes: the same pictures in every run.</summary>
    public bool IsSteady { get; init; }

    /// <summary>None: as the computer can bear it.</summary>
    public Quality? Quality { get; init; }

    /// <summary>
    /// Reads "--size 1280x720", "--frames 300", "--steady", "--picture file.png" (of the last frame) and
    /// "--picture 120 file.png", and leaves other words to the game.
    /// </summary>
    public static WindowOptions Parse(params ReadOnlySpan<string> words)
    {
        var (options, pictures, last) = (new WindowOptions(), new Dictionary<int, string>(), "");
        for (var i = 0; i < words.Length; i++)
            if (words[i] == "--steady")
                options = options with { IsSteady = true };
            else if (words[i] == "--frames" && i + 1 < words.Length && Number(words[i + 1]) is { } frames)
                options = options with { Frames = frames };
            else if (words[i] == "--size" && i + 1 < words.Length && words[i + 1].Split('x') is [var width, var height]
                && Number(width) is { } across && Number(height) is { } up)
                options = options with { Size = (across, up) };
            else if (words[i] == "--picture" && i + 2 < words.Length && Number(words[i + 1]) is { } frame)
                pictures[frame] = words[i + 2];
            else if (words[i] == "--picture" && i + 1 < words.Length)
                last = words[i + 1];
        if (last != "" && options.Frames > 0)
            pictures[options.Frames] = last;
        return options with { Pictures = pictures };

        static int? Number(string text) =>
            int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number > 0 ? number : null;
    }
}
