/*
 * Pairs a texture with a framebuffer, so that one effect can draw into it and the next can read
 * it. Nothing exists on the graphics card until Fit is called, so Fit comes before Bind, BindLevel
 * or Clear. Fit keeps the pair while the wanted form stays the same and replaces it otherwise.
 */
using System;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>A picture that full-screen draws fill, and that others then read. Its first row is the lowest.</summary>
public interface IDrawn
{
    uint Texture { get; }
    int Width { get; }
    int Height { get; }

    /// <summary>What follows is drawn on it.</summary>
    void Bind();
}

/// <summary>An effect's own picture, made anew only when somebody wants it in another form.</summary>
public sealed unsafe class EffectTarget(GL gl) : IDrawn, IDisposable
{
    (int Width, int Height, InternalFormat Format, bool IsSmooth, bool Repeats, int Levels) form;
    uint frame;

    /// <summary>
    /// Zero before the first Fit and after Dispose. Read it anew after Fit, which may have deleted
    /// the former texture.
    /// </summary>
    public uint Texture { get; private set; }
    public int Width => form.Width;
    public int Height => form.Height;

    /// <param name="levels">Each further one has half the size, as <see cref="BindLevel"/> fills it.</param>
    public EffectTarget Fit(int width, int height, InternalFormat format = InternalFormat.Rgba8, bool isSmooth = true,
        bool repeats = false, int levels = 1)
    {
        var wanted = (Math.Max(1, width), Math.Max(1, height), format, isSmooth, repeats, levels);
        // Dispose leaves the form as it was, so the form alone would not show that the texture is
        // gone.
        if (Texture != 0 && form == wanted)
            return this;
        Dispose();
        // Set before the loop below, which reads Width and Height from it.
        form = wanted;
        (Texture, frame) = (gl.GenTexture(), gl.GenFramebuffer());
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.WorkUnit);
        gl.BindTexture(TextureTarget.Texture2D, Texture);
        // Only reserves storage: 256 x 64 with three levels gives 256 x 64, 128 x 32 and 64 x 16.
        for (var level = 0; level < levels; level++)
            gl.TexImage2D(TextureTarget.Texture2D, level, format, (uint)Math.Max(1, Width >> level), (uint)Math.Max(1, Height >> level),
                0, PixelFormat.Red, PixelType.Float, null);
        Textures.Sampling(gl, isSmooth ? TextureMinFilter.Linear : TextureMinFilter.Nearest, repeats);
        // Comes after Sampling, whose filter would read the first level only.
        if (levels > 1)
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.NearestMipmapNearest);
        // Without this limit, GL expects a full chain of levels and treats a shorter one as
        // incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMaxLevel, levels - 1);
        return this;
    }

    public void Bind() => BindLevel(0);

    public void BindLevel(int level)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        // One framebuffer serves all levels, so the level is attached anew at each bind.
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Texture,
            level);
        gl.Viewport(0, 0, (uint)Math.Max(1, Width >> level), (uint)Math.Max(1, Height >> level));
    }

    public void Clear(Vector4 color)
    {
        Bind();
        gl.ClearColor(color.X, color.Y, color.Z, color.W);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public void Dispose()
    {
        if (Texture == 0)
            return;
        gl.DeleteTexture(Texture);
        gl.DeleteFramebuffer(frame);
        (Texture, frame) = (0, 0);
    }
}
