/*
 * Blurs by halving the picture several times and doubling it again, with a few samples per step.
 * Initialize has to come first, as ComputeBlurPyramid does nothing without a material. Each step
 * reads what the one before wrote, and the last one up writes to the target of the caller. The
 * targets in between are made when first needed and kept for later calls until Release.
 */
using System;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Game.Core.PostProcessing;

/// <summary>A wide blur that costs little: down to smaller and smaller pictures, and up again.</summary>
public sealed class PyramidBlur(WorldRenderer renderer) : IDisposable
{
    /// <summary>
    /// The limit is also the length of both arrays, so the number of steps must not exceed it.
    /// </summary>
    const int kMaxIterations = 8, Down = 0, Up = 1;

    /// <summary>
    /// Both passes divide by the sum of their weights, 8 and 12, so the brightness stays the same.
    /// </summary>
    public static readonly EffectShader Effect = new("DualBlur", """
        uniform float _Offset;
        vec4 at(float x, float y) { return texture(picture, uv + vec2(x, y) * (0.5 + _Offset * 0.1) / vec2(textureSize(picture, 0))); }

        """,
    [
        "void main() { result = (at(0, 0) * 4.0 + at(1, 1) + at(-1, 1) + at(1, -1) + at(-1, -1)) / 8.0; }",
        """
        void main()
        {
            vec4 corners = at(1, 1) + at(-1, 1) + at(1, -1) + at(-1, -1);
            result = (at(2, 0) + at(-2, 0) + at(0, 2) + at(0, -2) + corners * 2.0) / 12.0;
        }
        """,
    ]);

    /// <summary>
    /// Slot 0 on the way up stays empty, because that step draws into the target itself.
    /// </summary>
    readonly EffectTarget?[] s_TempDown = new EffectTarget?[kMaxIterations], s_TemmpUp = new EffectTarget?[kMaxIterations];
    Material? s_BlitMaterial;

    /// <param name="dualBlur">Its shader goes down and up; the blur works with a copy.</param>
    public void Initialize(Material dualBlur) => s_BlitMaterial = dualBlur.Copy();

    /// <summary>The steps down, and up again.</summary>
    internal static int Iterations(int width, int height, float blurRadius, int iterationsLimit) =>
        Math.Min(Math.Clamp((int)(MathF.Log2(Math.Max(width, height)) + blurRadius - 8), 2, kMaxIterations), iterationsLimit);

    public void ComputeBlurPyramid(IDrawn source, IDrawn target, float blurRadius, int iterationsLimit = kMaxIterations)
    {
        var painter = renderer.Painter;
        // A width of 1920 with a radius of 3 gives 10.9 + 3 - 8 = 5.9, so five steps. The limit of
        // the caller applies last and may go below the usual two.
        var count = Iterations(source.Width, source.Height, blurRadius, iterationsLimit);
        // The target is left untouched in this case.
        if (s_BlitMaterial is not { } material || count <= 0)
            return;
        material.Set("_Offset", blurRadius);
        var input = source;
        for (var j = 0; j < count; j++)
        {
            // The addition comes before the shift: 1920 by 1080 starts with 960 by 540, and the
            // fifth level is 60 by 33.
            var level = (s_TempDown[j] ??= new(renderer.GL)).Fit(source.Width >> j + 1, source.Height >> j + 1);
            painter.Blit(input.Texture, level, material, Down);
            input = level;
        }
        for (var i = count - 1; i >= 0; i--)
        {
            // Twice the size of the level down with the same index, so 60 by 33 goes up to 120 by
            // 66.
            var level = i == 0 ? target : (s_TemmpUp[i] ??= new(renderer.GL)).Fit(s_TempDown[i]!.Width * 2, s_TempDown[i]!.Height * 2);
            painter.Blit(input.Texture, level, material, Up);
            input = level;
        }
    }

    public void Release()
    {
        // Further calls to ComputeBlurPyramid return at once until Initialize is called again.
        s_BlitMaterial = null;
        for (var i = 0; i < kMaxIterations; i++)
        {
            s_TempDown[i]?.Dispose();
            s_TemmpUp[i]?.Dispose();
            (s_TempDown[i], s_TemmpUp[i]) = (null, null);
        }
    }

    public void Dispose() => Release();
}
