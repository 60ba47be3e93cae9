/*
 * Holds a camera's picture in two forms: renderbuffers that models are drawn into, and one-sample
 * textures that passes can read. Fit sets the size, Begin returns to the renderbuffers, Bind
 * directs drawing, and Resolve copies finished parts into the textures. Flatten does a last copy
 * and then makes the colour texture itself the target, until the next Begin. Textures, the normal
 * storage and the helper framebuffers are only made when first needed, with an id of 0 meaning not
 * made yet.
 */
using System;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// What a camera's picture is drawn on. Models are drawn with several samples a pixel; what passes want to read lies in
/// textures beside them, as of the last <see cref="Resolve"/>. Their first row is the lowest.
/// </summary>
public sealed unsafe class Film(GL gl) : IDrawn, IDisposable
{
    /// <summary>
    /// These numbers index the formats, attachments, storages and textures alike, so the four
    /// arrays must keep the same order.
    /// </summary>
    const int ColorPart = 0, NormalPart = 1, DepthPart = 2;
    static readonly InternalFormat[] formats = [InternalFormat.Rgba8, InternalFormat.Rgba8, InternalFormat.DepthComponent24];
    static readonly FramebufferAttachment[] attachments =
        [FramebufferAttachment.ColorAttachment0, FramebufferAttachment.ColorAttachment1, FramebufferAttachment.DepthAttachment];

    readonly uint[] storages = new uint[3], textures = new uint[3];
    /// <summary>
    /// The first holds the renderbuffers, the second is a scratch target that gets a texture
    /// attached just for one copy, and the third draws straight into the colour texture.
    /// </summary>
    uint drawn, read, flat;
    int samples;
    bool isSmooth = true, repeats;

    public int Width { get; private set; }
    public int Height { get; private set; }

    /// <summary>Its pixels have one sample and lie in <see cref="Color"/>: full-screen passes draw there.</summary>
    public bool IsFlat { get; private set; }

    public uint Color => Texture(ColorPart);
    uint IDrawn.Texture => Color;
    void IDrawn.Bind() => Bind();
    /// <summary>Facings in the world, from 0 to 1 on each axis.</summary>
    public uint Normals => Texture(NormalPart);
    /// <summary>
    /// Asking for a texture makes it but does not fill it: it shows the depth only after a Resolve
    /// or Flatten that includes depth.
    /// </summary>
    public uint Depth => Texture(DepthPart);

    /// <summary>
    /// Cheap to repeat while size and sample count stay the same. Any change in them deletes all GL
    /// objects, so texture ids fetched earlier are no longer valid.
    /// </summary>
    internal void Fit(int width, int height, int samples, bool isSmooth = true, bool repeats = false)
    {
        if ((Width, Height, this.samples) == (width, height, samples))
            return;
        Dispose();
        Width = width;
        Height = height;
        this.samples = samples;
        this.isSmooth = isSmooth;
        this.repeats = repeats;
        drawn = gl.GenFramebuffer();
        AddStorage(ColorPart);
        AddStorage(DepthPart);
    }

    void AddStorage(int part)
    {
        storages[part] = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, storages[part]);
        // A count of 0 asks for ordinary storage with one sample.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer,
            samples > 1 ? (uint)samples : 0, formats[part], (uint)Width, (uint)Height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, drawn);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachments[part], RenderbufferTarget.Renderbuffer, storages[part]);
    }

    uint Texture(int part)
    {
        if (textures[part] != 0)
            return textures[part];
        var texture = textures[part] = gl.GenTexture();
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.WorkUnit);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // Even without data to upload, GL refuses a depth texture whose pixel format is not a
        // depth format.
        var (format, type) = part == DepthPart ? (PixelFormat.DepthComponent, PixelType.UnsignedInt)
            : (PixelFormat.Rgba, PixelType.UnsignedByte);
        gl.TexImage2D(TextureTarget.Texture2D, 0, formats[part], (uint)Width, (uint)Height, 0, format, type, null);
        // Depths and facings are never smoothed: a mean across the edge between two surfaces would
        // belong to neither.
        Textures.Sampling(gl, isSmooth && part == ColorPart ? TextureMinFilter.Linear : TextureMinFilter.Nearest, repeats);
        return texture;
    }

    /// <summary>What follows is drawn on it.</summary>
    /// <param name="withNormals">Solid surfaces write their facing, too.</param>
    public void Bind(bool withNormals = false)
    {
        // Normals cost a further buffer, so it is added only once someone draws with them; a flat
        // film has no place for them.
        if (withNormals && !IsFlat && storages[NormalPart] == 0)
            AddStorage(NormalPart);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, IsFlat ? flat : drawn);
        var buffers = stackalloc DrawBufferMode[] { DrawBufferMode.ColorAttachment0, DrawBufferMode.ColorAttachment1 };
        // With one draw buffer, a shader's second output goes nowhere and the facings stay as they
        // were.
        gl.DrawBuffers(withNormals && !IsFlat ? 2u : 1u, buffers);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>
    /// Only switches the target back; it clears nothing.
    /// </summary>
    internal void Begin() => IsFlat = false;

    /// <summary>From now on its pixels have one sample.</summary>
    internal void Flatten(bool withDepth = false)
    {
        if (IsFlat)
            return;
        // Has to come before IsFlat is set, since Resolve does nothing on a flat film. For the
        // same reason this is the last chance to bring over the depth of this picture.
        Resolve(depth: withDepth);
        if (flat == 0)
        {
            flat = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, flat);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer,
                FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Color, 0);
        }
        IsFlat = true;
    }

    /// <summary>Brings what has been drawn so far into the textures.</summary>
    public void Resolve(bool color = true, bool depth = false, bool normals = false)
    {
        // Once flat, the texture is newer than the renderbuffer, and a copy would wipe out what
        // full-screen passes have drawn.
        if (IsFlat)
            return;
        if (color)
            Copy(ColorPart);
        if (depth)
            Copy(DepthPart);
        if (normals && storages[NormalPart] != 0)
            Copy(NormalPart);
    }

    /// <summary>
    /// The blit merges the samples of each pixel into one. It leaves its own framebuffers bound, so
    /// whoever goes on drawing must call Bind again.
    /// </summary>
    void Copy(int part)
    {
        var texture = Texture(part);
        if (read == 0)
        {
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, read = gl.GenFramebuffer());
            // Some drivers refuse to draw on a depth alone while colours could be read beside it.
            gl.ReadBuffer(ReadBufferMode.None);
        }
        var attachment = part == DepthPart ? FramebufferAttachment.DepthAttachment : FramebufferAttachment.ColorAttachment0;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, drawn);
        // Normals are read from the second attachment but written to the first one of the scratch
        // framebuffer, which only ever holds one texture.
        gl.ReadBuffer(part == NormalPart ? ReadBufferMode.ColorAttachment1 : ReadBufferMode.ColorAttachment0);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, read);
        gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, attachment, TextureTarget.Texture2D, texture, 0);
        gl.DrawBuffer(part == DepthPart ? DrawBufferMode.None : DrawBufferMode.ColorAttachment0);
        // GL wants equal rectangles when the source has several samples, and no smoothing when
        // depth is copied.
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height,
            part == DepthPart ? ClearBufferMask.DepthBufferBit : ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        // Detached again, so that a colour and a depth texture never sit in the scratch
        // framebuffer together.
        gl.FramebufferTexture2D(FramebufferTarget.DrawFramebuffer, attachment, TextureTarget.Texture2D, 0, 0);
    }

    /// <summary>Copies the picture into the window.</summary>
    internal void Show(int width, int height)
    {
        // A picture with several samples cannot be stretched by a blit, so it is merged first.
        // With one sample the renderbuffer is copied directly, which saves a step.
        if (samples > 1)
            Flatten();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, IsFlat ? flat : drawn);
        gl.ReadBuffer(ReadBufferMode.ColorAttachment0);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit,
            (width, height) == (Width, Height) ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
    }

    /// <summary>The picture's pixels, lowest row first.</summary>
    internal void Read(Span<byte> pixels)
    {
        // Pixels cannot be read from a target with several samples. The span needs four bytes a
        // pixel: 640 by 480 takes 1,228,800.
        Flatten();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, flat);
        gl.ReadBuffer(ReadBufferMode.ColorAttachment0);
        gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
    }

    /// <summary>
    /// Fit calls this too, so the film must be usable afterwards: ids go back to 0 for the parts
    /// made on demand, and a width of 0 makes the next Fit build anew even at the old size.
    /// </summary>
    public void Dispose()
    {
        foreach (var buffer in (ReadOnlySpan<uint>)[drawn, read, flat])
            if (buffer != 0)
                gl.DeleteFramebuffer(buffer);
        for (var part = 0; part < 3; part++)
        {
            if (storages[part] != 0)
                gl.DeleteRenderbuffer(storages[part]);
            if (textures[part] != 0)
                gl.DeleteTexture(textures[part]);
            storages[part] = textures[part] = 0;
        }
        (drawn, read, flat, IsFlat, Width) = (0, 0, 0, false, 0);
    }
}
