using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>
/// Chests that panels open. Each breathes while it is closed, leaps open, and sways then; what these movements are called
/// differs from panel to panel. The skins of managers' and battle chests are numbered from 1.
/// </summary>
static class ChestPuppets
{
    const float Size = 100, Foot = 0.37f, FrameSeconds = 1 / 30f;
    const int LidSteps = 11;

    public static readonly PuppetModel Star = Make("2", "3", "4", Chests.Star), Managers = Make("1", "2", "3", Chests.Managers),
        Battle = Make("idle0", "open", "idle1", [.. Enumerable.Range(1, 18).Select(Chests.Battle)]);

    /// <summary>That of the chest, and the skin in which it looks like this.</summary>
    public static (PuppetModel Model, string Skin) For(Chests.Look look) =>
        look == Chests.Star ? (Star, "") : Array.IndexOf(Chests.Managers, look) is >= 0 and var manager
            ? (Managers, $"{manager + 1}") : (Battle, $"{FindBattle(look)}");

    static int FindBattle(Chests.Look look) => Enumerable.Range(1, 18).First(level => Chests.Battle(level) == look);

    static PuppetModel Make(string closed, string opening, string full, params Chests.Look[] looks) => new(
        [new("foot", Y: -Foot * Size), new("middle", "foot", Y: Foot * Size)], [new("chest", "middle", Lid(0))],
        [
            new(closed, Sway(MathF.Tau / 3, ChestPose.Closed)),
            new(opening, new(ChestPose.OpenAfter, Track(ChestPose.OpenAfter, ChestPose.Opening))) { Pictures =
                [new("chest", [.. Samples(ChestPose.OpenAfter)
                    .Select(at => (at, (string?)Lid(ChestPose.Opening(at * ChestPose.OpenAfter).Open)))])] },
            new(full, Sway(MathF.Tau / 4, ChestPose.Full)) { Pictures = [new("chest", (0, Lid(1)))] },
        ],
        looks.Index().SelectMany(look => new[] { ($"{look.Index + 1}", look.Item) })
            .Prepend(("", looks[0])).ToDictionary(skin => skin.Item1, skin => Pictures(skin.Item2)));

    static ObjectClip Sway(float seconds, Func<float, ChestPose> pose) => new(seconds, Track(seconds, pose));

    static PartTrack Track(float seconds, Func<float, ChestPose> poseAt) => new("foot", [.. Samples(seconds).Select(at =>
    {
        var pose = poseAt(at * seconds);
        return new PartKey(at, new(0, pose.Lift * Size, 0), default, new(pose.Width - 1, pose.Height - 1, 0));
    })]);

    static IEnumerable<float> Samples(float seconds) =>
        Enumerable.Range(0, (int)MathF.Ceiling(seconds / FrameSeconds) + 1).Select(i => MathF.Min(1, i * FrameSeconds / seconds));

    /// <summary>The picture of a lid that is so far open.</summary>
    static string Lid(float open) => $"lid {(int)MathF.Round(open * (LidSteps - 1))}";

    static IReadOnlyDictionary<string, Picture> Pictures(Chests.Look look) => Enumerable.Range(0, LidSteps + 1)
        .ToDictionary(step => $"lid {step}", step =>
        new Picture($"chest {step}", Size, Size, (canvas, area) =>
            Chests.Draw(look, step / (LidSteps - 1f), canvas, area.MidX, area.MidY, area.Width)) { Outside = 30, IsQuick = true });
}
