/*
 * Renders a Structure in software, as a parallel view without perspective. Take flattens the scene
 * into loose triangles, projects them for the sun and for the camera, and has Raster.Cover settle
 * which one shows at each pixel. Both passes must be done before colouring starts, because visible
 * pixels look into the sun's depths for shadows. Lit and Develop turn paint into a displayed
 * colour; then the double-sized picture is halved and Signs draws on top of it.
 */
using System;
using System.Linq;
using System.Threading.Tasks;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// A photograph of a few models: seen from the game's camera, in the world's light and with its shadows,
/// but made without a graphics card.
/// </summary>
static class Snapshot
{
    const int ShadowSize = 1024;

    static readonly Matrix4x4 camera = Matrix4x4.CreateLookAtLeftHanded(GameView.Eye, Vector3.Zero, Vector3.UnitY);

    /// <summary>So many units of the world fit across the picture; its middle looks at the given place.</summary>
    public static SKBitmap Take(Structure scene, Vector3 middle, float across, int width, int height, Daylight? daylight = null)
    {
        var light = daylight ?? Land.GreenValley.Daylight;
        var corners = Corners(scene);
        // Twice as large as asked for, so that edges come out smooth.
        var (wide, high, scale) = (width * 2, height * 2, width * 2 / across);
        var seen = Project(corners, camera, Vector3.Transform(middle, camera), scale, wide, high);
        var sun = Matrix4x4.CreateLookAtLeftHanded(light.Sun * 50, Vector3.Zero, Vector3.UnitY);
        // The shadow map spans one and a half times the picture, so that things just outside can
        // still throw shadows into it. With across 8 that is 12 units, about 85 texels each.
        var (sunScale, sunMiddle) = (ShadowSize / (across * 1.5f), Vector3.Transform(middle, sun));
        var (_, shadows) = Raster.Cover(Project(corners, sun, sunMiddle, sunScale, ShadowSize, ShadowSize), ShadowSize, ShadowSize);
        var (winners, _) = Raster.Cover(seen, wide, high);

        var colors = new SKColor[wide * high];
        Parallel.For(0, high, y =>
        {
            for (var x = 0; x < wide; x++)
            {
                // A negative winner means that no triangle covers the pixel; it keeps the default
                // colour, which is fully transparent.
                var first = winners[y * wide + x] * 3;
                if (first < 0)
                    continue;
                var (u, v) = Raster.Share(seen[first], seen[first + 1], seen[first + 2], x, y);
                var place = Mix(corners[first].Position, corners[first + 1].Position, corners[first + 2].Position);
                var normal = Vector3.Normalize(Mix(corners[first].Normal, corners[first + 1].Normal, corners[first + 2].Normal));
                var color = Mix(corners[first].Paint, corners[first + 1].Paint, corners[first + 2].Paint);
                // Light adds up correctly only in linear values, hence the power of 2.2. Develop
                // goes back and clamps to 0..1, so the casts to byte cannot overflow.
                var shown = Develop(Lit(new(MathF.Pow(color.X, 2.2f), MathF.Pow(color.Y, 2.2f), MathF.Pow(color.Z, 2.2f)), normal, place))
                    * 255;
                colors[y * wide + x] = new((byte)shown.X, (byte)shown.Y, (byte)shown.Z);

                Vector3 Mix(Vector3 a, Vector3 b, Vector3 c) => a * u + b * v + c * (1 - u - v);
            }
        });
        using var large = new SKBitmap(new SKImageInfo(wide, high, SKColorType.Rgba8888, SKAlphaType.Unpremul)) { Pixels = colors };
        var picture = large.Resize(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul),
            new SKSamplingOptions(SKFilterMode.Linear));
        Signs(scene, picture, width / across, Vector3.Transform(middle, camera));
        return picture;

        Vector3 Lit(Vector3 color, Vector3 normal, Vector3 place)
        {
            // Surfaces turned away from the sun skip the shadow lookup. The others look from 0.05
            // off the surface, or they would shade themselves.
            var direct = MathF.Max(0, Vector3.Dot(normal, light.Sun));
            if (direct > 0)
                direct *= Sunlight(place + normal * 0.05f);
            return color * (Vector3.Lerp(light.BounceColor, light.SkyColor, normal.Y * 0.5f + 0.5f) + light.SunColor * direct)
                + light.SkyColor * (0.035f * (1 - direct));
        }

        float Sunlight(Vector3 place)
        {
            // This has to stay the same mapping as the sun's Project call in Take, or lookups hit
            // the wrong texels.
            var point = (Vector3.Transform(place, sun) - sunMiddle)
                * new Vector3(sunScale, -sunScale, 1) + new Vector3(ShadowSize / 2f, ShadowSize / 2f, 0);
            var free = 0f;
            for (var tap = 0; tap < 4; tap++)
            {
                // The taps sit 0.75 texel to either side in x and y. Each free one adds a quarter,
                // which softens the shadow's edge; taps outside the map count as lit.
                var (x, y) = ((int)(point.X + tap % 2 * 1.5f - 0.75f), (int)(point.Y + tap / 2 * 1.5f - 0.75f));
                free += x is >= 0 and < ShadowSize && y is >= 0 and < ShadowSize
                    && shadows[y * ShadowSize + x] < point.Z - 0.04f ? 0 : 0.25f;
            }
            return free;
        }
    }

    /// <summary>The round enamel signs of the houses, upright and looking to +x.</summary>
    static void Signs(Structure scene, SKBitmap picture, float scale, Vector3 middle)
    {
        using var canvas = new SKCanvas(picture);
        foreach (var (icon, color, place, size) in scene.Signs)
        {
            using var shield = GroundSigns.Shield(icon, color).Paint(0.96f);
            using var image = SKImage.FromBitmap(shield);
            var at = Vector3.Transform(place, camera) - middle;
            var right = Vector3.TransformNormal(Vector3.UnitZ, camera) * size * scale;
            var down = Vector3.TransformNormal(-Vector3.UnitY, camera) * size * scale;
            // The image's right and down edges become the columns of the matrix, so the sign
            // slants as the camera sees it. Y is negated because pixels count downwards.
            canvas.SetMatrix(new SKMatrix(right.X, down.X, picture.Width / 2f + at.X * scale,
                -right.Y, -down.Y, picture.Height / 2f - at.Y * scale, 0, 0, 1));
            canvas.DrawImage(image, new SKRect(-0.5f, -0.5f, 0.5f, 0.5f), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }

    /// <summary>Keeps bright colours colourful, as the world does.</summary>
    static Vector3 Develop(Vector3 color)
    {
        var peak = MathF.Max(color.X, MathF.Max(color.Y, color.Z));
        // Scaling all channels by the strongest one keeps the hue. Peaks below 0.6 stay, higher
        // ones bend towards 1: a peak of 1 becomes about 0.85. The lower bound keeps black from
        // dividing by zero.
        color *= (peak < 0.6f ? peak : 0.6f + 0.4f * (1 - MathF.Exp((0.6f - peak) / 0.4f))) / MathF.Max(peak, 0.0001f);
        color = new(MathF.Pow(color.X, 1 / 2.2f), MathF.Pow(color.Y, 1 / 2.2f), MathF.Pow(color.Z, 1 / 2.2f));
        color = Vector3.Lerp(color, color * color * (new Vector3(3) - 2 * color), 0.28f);
        return Vector3.Clamp(Vector3.Lerp(new(Vector3.Dot(color, new(0.3f, 0.59f, 0.11f))), color, 1.08f), Vector3.Zero, Vector3.One);
    }

    /// <summary>Three for each triangle, where they stand in the world.</summary>
    static Vertex[] Corners(Structure scene) => [.. scene.Parts.SelectMany(part =>
    {
        // The indices come from the part's own mesh but the vertices from the rebuilt one, so
        // ModelBuilder must keep their order. Moving parts are taken as they stand at time 0.
        var corners = new ModelBuilder().In(part.At(0)).Add(part.Mesh).Build(0);
        return part.Mesh.Indices.Select(index => corners.Vertices[index]);
    })];

    /// <summary>
    /// With scale 10 in a picture of 200 by 100, a corner 3 right of and 2 above the middle lands
    /// at (130, 30). Z stays a plain distance for the depth comparisons.
    /// </summary>
    static Vector3[] Project(Vertex[] corners, Matrix4x4 view, Vector3 middle, float scale, int width, int height) =>
        Array.ConvertAll(corners, corner =>
            (Vector3.Transform(corner.Position, view) - middle) * new Vector3(scale, -scale, 1) + new Vector3(width / 2f, height / 2f, 0));
}
