/*
 * Holds two sets of static helpers that keep no state: one draws into several textures in a single
 * pass, the other does small calculations with exponents and angles.
 */
using System;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Silk.NET.OpenGL;

namespace Game.Core.PostProcessing;

public static class GraphicsUtility
{
    /// <summary>Fills several pictures of one size at once; the shader writes to as many outputs.</summary>
    public static unsafe void BlitMRT(WorldRenderer renderer, ReadOnlySpan<EffectTarget> colors, Material material, int pass)
    {
        // The framebuffer lives for this one call; the textures belong to the caller.
        var (gl, frame) = (renderer.GL, renderer.GL.GenFramebuffer());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        var buffers = stackalloc DrawBufferMode[colors.Length];
        for (var i = 0; i < colors.Length; i++)
        {
            // Output i of the shader goes to colors[i], so the order of the span matters.
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0 + i, TextureTarget.Texture2D,
                colors[i].Texture, 0);
            buffers[i] = DrawBufferMode.ColorAttachment0 + i;
        }
        gl.DrawBuffers((uint)colors.Length, buffers);
        // The first picture sets the size for the rest, so the span must not be empty.
        gl.Viewport(0, 0, (uint)colors[0].Width, (uint)colors[0].Height);
        renderer.Painter.Fill(0, material, pass);
        // Deleting a bound framebuffer binds the default one; the attached textures stay.
        gl.DeleteFramebuffer(frame);
    }
}

public static class PostProcessingUtils
{
    public const string packagePath = "Packages/com.game.rendering.postprocessing";

    /// <summary>
    /// The factor is the natural logarithm of 2, so 3 gives about 8.
    /// </summary>
    public static float Exp2(float x) => MathF.Exp(x * 0.6931472f);

    /// <summary>Between two directions in degrees, the shorter way round.</summary>
    public static float InterpolateOrientation(float fromValue, float toValue, float t)
    {
        var away = MathF.Abs(toValue - fromValue);
        // Going down through zero is shorter. From 10 to 350 at 0.75 gives -5, which becomes 355.
        if (fromValue < toValue && away > 360 - toValue + fromValue)
        {
            var turned = fromValue + (toValue - 360 - fromValue) * t;
            return turned < 0 ? turned + 360 : turned;
        }
        // Going up through 360 is shorter. From 350 to 10 at 0.75 gives 365, which becomes 5.
        if (fromValue >= toValue && away > 360 - fromValue + toValue)
        {
            var turned = fromValue + (toValue + 360 - fromValue) * t;
            return turned > 360 ? turned - 360 : turned;
        }
        // The direct way, also for directions exactly 180 degrees apart.
        return fromValue + (toValue - fromValue) * t;
    }
}
