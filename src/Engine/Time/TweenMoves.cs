using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// The ready-made movements of objects, each a <see cref="Tween"/> of its transform. Angles are in degrees, x pitch, y yaw, z roll.
/// </summary>
public static class TweenMoves
{
    public static Tween MoveTo(this Transform transform, Vector3 place, float seconds) =>
        Tweens.Value(transform, static at => at.Position, static (at, value) => at.Position = value, place, seconds);

    public static Tween MoveLocallyTo(this Transform transform, Vector3 place, float seconds) =>
        Tweens.Value(transform, static at => at.LocalPosition, static (at, value) => at.LocalPosition = value, place, seconds);

    // Along one axis of the parent; the other two are free for others to change meanwhile.
    public static Tween MoveLocalXTo(this Transform transform, float x, float seconds) =>
        Tweens.Value(transform, static at => at.LocalPosition.X,
            static (at, value) => at.LocalPosition = at.LocalPosition with { X = value }, x, seconds);

    public static Tween MoveLocalYTo(this Transform transform, float y, float seconds) =>
        Tweens.Value(transform, static at => at.LocalPosition.Y,
            static (at, value) => at.LocalPosition = at.LocalPosition with { Y = value }, y, seconds);

    public static Tween ScaleTo(this Transform transform, float scale, float seconds) => transform.ScaleTo(new Vector3(scale), seconds);

    public static Tween ScaleTo(this Transform transform, Vector3 scale, float seconds) =>
        Tweens.Value(transform, static at => at.LocalScale, static (at, value) => at.LocalScale = value, scale, seconds);

    public static Tween ScaleXTo(this Transform transform, float x, float seconds) =>
        Tweens.Value(transform, static at => at.LocalScale.X,
            static (at, value) => at.LocalScale = at.LocalScale with { X = value }, x, seconds);

    public static Tween ScaleYTo(this Transform transform, float y, float seconds) =>
        Tweens.Value(transform, static at => at.LocalScale.Y,
            static (at, value) => at.LocalScale = at.LocalScale with { Y = value }, y, seconds);

    /// <summary>In the world, the shortest way.</summary>
    public static Tween TurnTo(this Transform transform, Quaternion rotation, float seconds) =>
        Tweens.Value(transform, static at => at.Rotation, static (at, value) => at.Rotation = value, rotation, seconds);

    public static Tween TurnTo(this Transform transform, Vector3 angles, float seconds) =>
        transform.TurnTo(Transform.FromAngles(angles), seconds);

    /// <summary>Within its parent, the shortest way.</summary>
    public static Tween TurnLocallyTo(this Transform transform, Quaternion rotation, float seconds) =>
        Tweens.Value(transform, static at => at.LocalRotation, static (at, value) => at.LocalRotation = value, rotation, seconds);

    public static Tween TurnLocallyTo(this Transform transform, Vector3 angles, float seconds) =>
        transform.TurnLocallyTo(Transform.FromAngles(angles), seconds);

    /// <summary>Within its parent, each angle through all that lies between: from 10 to 730 it goes round twice.</summary>
    public static Tween TurnFullyTo(this Transform transform, Vector3 angles, float seconds) =>
        Tweens.Value(transform, static at => at.LocalAngles, static (at, value) => at.LocalAngles = value, angles, seconds);

    /// <summary>About its own axes, on from where it is, also more than once round.</summary>
    public static Tween TurnBy(this Transform transform, Vector3 angles, float seconds) =>
        Tweens.Along(transform, static at => at.LocalRotation, static (at, value) => at.LocalRotation = value,
            (start, share) => start * Transform.FromAngles(angles * share), seconds);

    /// <summary>In hops, each as high above the straight way.</summary>
    public static Tween JumpTo(this Transform transform, Vector3 place, float height, float seconds, int hops = 1) =>
        Tweens.Along(transform, static at => at.Position, static (at, value) => at.Position = value, Hop(place, height, hops), seconds);

    public static Tween JumpLocallyTo(this Transform transform, Vector3 place, float height, float seconds, int hops = 1) =>
        Tweens.Along(transform, static at => at.LocalPosition,
            static (at, value) => at.LocalPosition = value, Hop(place, height, hops), seconds);

    static Func<Vector3, float, Vector3> Hop(Vector3 to, float height, int hops) => (start, share) =>
    {
        var hop = share * hops;
        hop -= MathF.Floor(hop);
        return Vector3.Lerp(start, to, share) + new Vector3(0, 4 * height * hop * (1 - hop), 0);
    };

    /// <summary>A blow that swings out: there, back beyond the rest and so on, ever less.</summary>
    /// <param name="swings">A second.</param>
    /// <param name="elasticity">How far it swings to the other side, from 0 to 1.</param>
    public static Tween PunchScale(this Transform transform, Vector3 by, float seconds, int swings = 10, float elasticity = 1) =>
        Tweens.Along(transform, static at => at.LocalScale,
            static (at, value) => at.LocalScale = value, Punch(by, seconds, swings, elasticity), seconds);

    static Func<Vector3, float, Vector3> Punch(Vector3 by, float seconds, int swings, float elasticity) =>
        Swing(seconds, swings, (turn, left) => by * left * (turn % 2 == 1 ? 1 : -elasticity));

    /// <summary>Trembles about its place and comes to rest there.</summary>
    /// <param name="swings">A second.</param>
    /// <param name="randomness">0: each swing goes all the way; 90: some go a little less far; 180: some hardly go at all.</param>
    /// <param name="fades">Grows weaker, instead of stopping at once.</param>
    public static Tween ShakePosition(this Transform transform, Vector3 strength,
        float seconds, int swings = 10, float randomness = 90, bool fades = true) =>
        Tweens.Along(transform, static at => at.LocalPosition, static (at, value) => at.LocalPosition = value,
            Shake(transform, strength, seconds, swings, randomness, fades), seconds);

    public static Tween ShakeScale(this Transform transform, Vector3 strength,
        float seconds, int swings = 10, float randomness = 90, bool fades = true) =>
        Tweens.Along(transform, static at => at.LocalScale, static (at, value) => at.LocalScale = value,
            Shake(transform, strength, seconds, swings, randomness, fades), seconds);

    /// <param name="strength">In degrees for each axis.</param>
    public static Tween ShakeRotation(this Transform transform, Vector3 strength,
        float seconds, int swings = 10, float randomness = 90, bool fades = true)
    {
        var shake = Shake(transform, strength, seconds, swings, randomness, fades);
        return Tweens.Along(transform, static at => at.LocalRotation, static (at, value) => at.LocalRotation = value,
            (start, share) => start * Transform.FromAngles(shake(default, share)), seconds);
    }

    static Func<Vector3, float, Vector3> Shake(Transform transform,
        Vector3 strength, float seconds, int swings, float randomness, bool fades)
    {
        var seed = transform.Object.Id * 31 + Clock.FrameCount;
        return Swing(seconds, swings, (turn, left) =>
            strength * (fades ? left : 1) * (turn % 2 == 1 ? 1 : -1) * new Vector3(Reach(turn, 0), Reach(turn, 1), Reach(turn, 2)));

        float Reach(int turn, int axis) => MathF.Cos(randomness * MathF.PI / 360 * (2 * Chance.At(turn * 3 + axis, seed) - 1));
    }

    /// <summary>From rest over a row of turning points back to rest.</summary>
    /// <param name="point">For its number, from 1 on, and the strength that is left, from 1 down to 0.</param>
    static Func<Vector3, float, Vector3> Swing(float seconds, int swings, Func<int, float, Vector3> point)
    {
        var count = Math.Max(2, (int)(seconds * swings));
        return (start, share) =>
        {
            if (share >= 1)
                return start;
            var last = (int)(share * count);
            return start + Vector3.Lerp(At(last), At(last + 1), Ease.InOutSine.At(share * count - last));
        };

        Vector3 At(int turn) => turn == 0 || turn >= count ? default : point(turn, 1 - (turn - 1f) / count);
    }

    /// <summary>At an even pace from where it is through all points of the world.</summary>
    /// <param name="isCurved">In a smooth line instead of straight ones.</param>
    /// <param name="detail">Straight pieces between two points of a smooth line.</param>
    /// <param name="lookAhead">It faces the point that lies ahead by this share of the way; 0: it does not turn.</param>
    /// <param name="forward">The side of the model that goes first; none: +z.</param>
    public static Tween Follow(this Transform transform, IEnumerable<Vector3> points, float seconds,
        bool isCurved = true, int detail = 10, float lookAhead = 0.1f, Vector3? forward = null)
    {
        Vector3[] stops = [.. points];
        var front = Quaternion.Inverse(Transform.Facing(forward ?? Vector3.UnitZ, Vector3.UnitY));
        TweenPath? path = null;
        return Tweens.Along(transform, static at => (at.Position, at.Rotation),
            static (at, value) => (at.Position, at.Rotation) = value, (start, share) =>
        {
            path ??= new([start.Position, .. stops], isCurved ? detail : 1);
            var place = path.At(share);
            return (place, lookAhead > 0 && path.Facing(share, lookAhead) is { } way
                ? Transform.Facing(way, Vector3.UnitY) * front : start.Rotation);
        }, seconds);
    }
}
