/*
 * Draws each frame by taking every camera through the same steps. Draw refreshes the shared
 * stores, then gives a camera with a target the film kept for that target, and draws the others,
 * except Cameras.UI, into one screen film that is shown in the window at the end. For each camera
 * the view gathers passes from the standard list, the features and Collecting, prepares itself,
 * has its inputs and placements uploaded, and runs the passes. Those passes come back here to draw
 * sky, shadows and groups of models. shaderInUse and materialInUse remember what OpenGL has bound,
 * so code that binds programs by itself has to call Forget.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Engine.Desktop;

/// <summary>
/// Draws what the cameras see: every model once for all its places, first into the shadow map, then in colour. Render
/// features add passes of their own through <see cref="Collecting"/>.
/// </summary>
public sealed unsafe class WorldRenderer : IDrawingDevice, IDisposable
{
    readonly View view;
    readonly Film screen;
    /// <summary>
    /// Filled by FilmOf on first use; an entry stays until Release or Dispose, which also free its
    /// film.
    /// </summary>
    readonly Dictionary<RenderTarget, Film> films = [];
    readonly Dictionary<Surface, Shader> shaders = [];
    readonly RenderPass[] standard;
    readonly FeatureRenderers features;
    readonly Shader shadowShader, skyShader, copyShader;
    readonly uint inputs, bones, boneTexture, shadowMap, shadowTarget, corners;
    readonly int mostPlacements, mostSamples;
    /// <summary>
    /// The side the shadow map has storage for. It starts at 0, so the first camera drawn makes
    /// PrepareShadowMap allocate it.
    /// </summary>
    int shadowSize;
    /// <summary>
    /// Null means that nothing is known about what is bound, and the next Use or DrawGroup sends
    /// everything again.
    /// </summary>
    Shader? shaderInUse;
    Material? materialInUse;
    bool hasWarned;

    public WorldRenderer(GL gl, Quality? quality = null)
    {
        GL = gl;
        Quality = quality ?? Quality.For(gl.GetStringS(StringName.Renderer) ?? "");
        Textures = new(gl);
        Stock = new(gl);
        Sheets = new(gl, Textures);
        view = new(this);
        screen = new(gl);
        shadowShader = new(gl, "Shadow", Surfaces.ShadowVertex, Surfaces.ShadowFragment);
        skyShader = new(gl, "Sky", Surfaces.ScreenVertex, Surfaces.SkyFragment);
        copyShader = new(gl, "Copy", Surfaces.ScreenVertex, Surfaces.CopyFragment);
        // Stays empty: a core profile refuses to draw without a vertex array, and Fill's three
        // vertices differ only by their number.
        corners = gl.GenVertexArray();

        inputs = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.UniformBuffer, inputs);
        // Only reserves the room. SendInputs overwrites it for each camera.
        gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(WorldInputs), null, BufferUsageARB.StreamDraw);

        (bones, boneTexture) = (gl.GenBuffer(), gl.GenTexture());
        gl.BindBuffer(BufferTargetARB.TextureBuffer, bones);
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.BonesUnit);
        gl.BindTexture(TextureTarget.TextureBuffer, boneTexture);
        // The texture refers to the buffer object itself, so SendInputs may give the buffer new
        // storage without calling this again.
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, bones);
        // The limit counts texels of four floats, and a placement takes four of them. With 65536
        // texels that makes 16384 placements.
        mostPlacements = gl.GetInteger(GetPName.MaxTextureBufferSize) / 4;
        mostSamples = gl.GetInteger(GLEnum.MaxSamples);

        (shadowMap, shadowTarget) = (gl.GenTexture(), gl.GenFramebuffer());

        // Compiled now, no frame has to wait for them.
        foreach (var surface in Surfaces.All)
            ShaderOf(surface);

        (Painter, features) = (new(this), new(this));
        standard =
        [
            new OwnPass(PassPoint.Shadows, DrawShadows), new OwnPass(PassPoint.Opaque, static view => view.DrawModels()),
            new SilhouettePass(gl), new OwnPass(PassPoint.Sky, DrawSky), new OwnPass(PassPoint.Transparent, DrawTransparent),
        ];
    }

    sealed class OwnPass(PassPoint point, Action<View> draw) : RenderPass(point)
    {
        internal override bool IsNeeded => true;
        public override void Draw(View view) => draw(view);
    }

    public GL GL { get; }
    public Quality Quality { get; set; }
    /// <summary>
    /// Worked out anew whenever a film is fitted, so a change of Quality reaches films at their
    /// next drawing.
    /// </summary>
    int Samples => Math.Min(Quality.Samples, mostSamples);
    public Textures Textures { get; }
    internal Stock Stock { get; }
    internal Sheets Sheets { get; }
    public EffectPainter Painter { get; }

    /// <summary>Of the last frame.</summary>
    public int DrawCalls { get; private set; }
    public int Triangles { get; private set; }
    public int ShadowTriangles { get; private set; }
    /// <summary>What the last frame cost the game's thread.</summary>
    public TimeSpan Cost { get; private set; }

    /// <summary>Asked for each camera in each frame: whoever wants to draw something adds its passes to the view.</summary>
    public event Action<View>? Collecting;

    /// <summary>All cameras, into their targets and into a window of that size.</summary>
    public void Draw(int width, int height)
    {
        var start = Stopwatch.GetTimestamp();
        (DrawCalls, Triangles, ShadowTriangles) = (0, 0, 0);
        Refresh();
        // The first camera without a target clears the screen film. Later ones may draw on top of
        // its picture, if they clear only the depth.
        var isShown = false;
        for (var i = 0; i < Cameras.All.Count; i++)
        {
            var camera = Cameras.All[i];
            if (camera.Target != null)
                Draw(camera);
            else if (camera != Cameras.UI)
            {
                var size = Quality.For(width, height);
                screen.Fit(size.Width, size.Height, Samples);
                Draw(camera, screen, !isShown);
                isShown = true;
            }
        }
        if (isShown)
            screen.Show(width, height);
        // Leaves the window's own framebuffer bound at full size, where GameWindow draws its
        // overlay next.
        GL.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        GL.Viewport(0, 0, (uint)width, (uint)height);
        // Without a camera for the window, nothing has covered what the buffer held before.
        if (!isShown)
        {
            GL.ClearColor(0, 0, 0, 1);
            GL.Clear(ClearBufferMask.ColorBufferBit);
        }
        Cost = Stopwatch.GetElapsedTime(start);
    }

    void IDrawingDevice.Draw(Camera camera)
    {
        // Draws one camera outside the frame, so it refreshes the stores itself and adds to the
        // counters without resetting them.
        if (camera.Target == null)
            return;
        Refresh();
        Draw(camera);
    }

    void Refresh()
    {
        Stock.Update();
        Sheets.Update();
        Textures.Sweep();
    }

    void Draw(Camera camera)
    {
        // Asked before FilmOf, which would otherwise make a film for a disposed target and keep
        // it.
        if (!camera.Target!.IsDisposed)
            Draw(camera, FilmOf(camera.Target), true);
    }

    Film FilmOf(RenderTarget target)
    {
        if (!films.TryGetValue(target, out var film))
            films[target] = film = new(GL);
        film.Fit(target.Width, target.Height, Samples, target.IsSmooth, target.Repeats);
        return film;
    }

    /// <summary>What cameras drew last into a target. Its first row is the lowest.</summary>
    public uint TextureOf(RenderTarget target)
    {
        var film = FilmOf(target);
        film.Flatten();
        return film.Color;
    }

    void Draw(Camera camera, Film film, bool isFirst)
    {
        // Comes first because view.Begin takes the size it settles. It may leave the shadow
        // framebuffer bound; the film is begun only later.
        PrepareShadowMap();
        view.Begin(camera, film, shadowSize);
        Painter.Begin();
        foreach (var pass in standard)
            view.Add(pass);
        features.Collect(view);
        Collecting?.Invoke(view);
        view.Prepare();
        // Uploads what the view holds at this moment, so passes must have been added and prepared
        // before.
        SendInputs();
        GL.FrontFace(FrontFaceDirection.CW); // The world's axes are left-handed, which turns every triangle round on the screen.
        // Equal depth passes, too: a fragment at the far end, depth 1, still shows on a buffer
        // cleared to 1.
        GL.DepthFunc(DepthFunction.Lequal);
        GL.Disable(EnableCap.Blend);
        GL.Disable(EnableCap.ScissorTest);
        Begin(film, keep: !isFirst && camera.Clear == ClearMode.Depth);
        view.Run();
        GL.Disable(EnableCap.DepthTest);
        GL.Disable(EnableCap.CullFace);
        GL.FrontFace(FrontFaceDirection.Ccw);
    }

    void Begin(Film film, bool keep)
    {
        // Asked before film.Begin starts the next picture in the same film.
        var wasFlat = film.IsFlat;
        film.Begin();
        view.Bind();
        if (keep)
        {
            // What post-processing made of the picture lies beside the film.
            if (wasFlat)
                Copy(film.Color);
            GL.Clear(ClearBufferMask.DepthBufferBit);
            return;
        }
        var color = view.Camera.Background;
        // Colours are multiplied by their alpha, as the blending in DrawTransparent expects: (1,
        // 0.5, 0) with alpha 0.5 becomes (0.5, 0.25, 0).
        GL.ClearColor(color.X * color.W, color.Y * color.W, color.Z * color.W, color.W);
        GL.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Someone else has drawn meanwhile.</summary>
    internal void Forget() => (shaderInUse, materialInUse) = (null, null);

    void SendInputs()
    {
        // This also binds the buffer to the general uniform target, through which the next call
        // writes.
        GL.BindBufferBase(BufferTargetARB.UniformBuffer, 0, inputs);
        GL.BufferSubData(BufferTargetARB.UniformBuffer, 0, (nuint)sizeof(WorldInputs), in view.inputs);
        var placements = view.Placements;
        // What lies beyond the limit is cut off here, and DrawGroup leaves out groups that reach
        // into it. The warning comes once, not in each frame.
        if (placements.Length > mostPlacements)
        {
            if (!hasWarned)
                EngineLog.Warning($"More than {mostPlacements} things in one picture: some are left out");
            hasWarned = true;
            placements = placements[..mostPlacements];
        }
        GL.BindBuffer(BufferTargetARB.TextureBuffer, bones);
        // Fresh storage for each camera: draws still waiting from the one before keep reading
        // their old data.
        GL.BufferData(BufferTargetARB.TextureBuffer, placements, BufferUsageARB.StreamDraw);
        GL.ActiveTexture(TextureUnit.Texture0 + Shader.BonesUnit);
        GL.BindTexture(TextureTarget.TextureBuffer, boneTexture);
        GL.ActiveTexture(TextureUnit.Texture0 + Shader.ShadowUnit);
        GL.BindTexture(TextureTarget.Texture2D, shadowMap);
    }

    void PrepareShadowMap()
    {
        if (shadowSize == Quality.ShadowSize)
            return;
        shadowSize = Quality.ShadowSize;
        GL.ActiveTexture(TextureUnit.Texture0 + Shader.ShadowUnit);
        GL.BindTexture(TextureTarget.Texture2D, shadowMap);
        GL.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)shadowSize,
            (uint)shadowSize, 0, PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        Textures.Sampling(GL, TextureMinFilter.Linear, repeats: false);
        // A lookup gives the result of a depth comparison instead of the depth, and the linear
        // filter can blend neighbouring results into softer edges.
        GL.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        GL.BindFramebuffer(FramebufferTarget.Framebuffer, shadowTarget);
        GL.FramebufferTexture2D(FramebufferTarget.Framebuffer,
            FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, shadowMap, 0);
        // Only depth is attached, so no colour may be written or read.
        GL.DrawBuffer(DrawBufferMode.None);
        GL.ReadBuffer(ReadBufferMode.None);
    }

    void DrawShadows(View view)
    {
        if (!view.Settings.HasShadows)
            return;
        // Framebuffer and viewport stay like this afterwards; the film must be bound again before
        // anything is drawn in colour.
        GL.BindFramebuffer(FramebufferTarget.Framebuffer, shadowTarget);
        GL.Viewport(0, 0, (uint)shadowSize, (uint)shadowSize);
        GL.Clear(ClearBufferMask.DepthBufferBit);
        GL.Enable(EnableCap.PolygonOffsetFill);
        // Pushes depths away from the light, by 1.5 times the slope and 4 of the smallest depth
        // steps, so that lit surfaces do not shade themselves. A slope of 0.01 gives a little over
        // 0.015.
        GL.PolygonOffset(1.5f, 4);
        view.DrawShadows(shadowShader);
        GL.Disable(EnableCap.PolygonOffsetFill);
    }

    void DrawSky(View view)
    {
        if (view.Camera.Clear != ClearMode.Sky)
            return;
        Fill(skyShader);
    }

    /// <summary>Draws over the whole picture, with a shader made with <see cref="Surfaces.ScreenVertex"/>.</summary>
    public void Fill(Shader shader)
    {
        Use(shader);
        GL.Disable(EnableCap.CullFace);
        GL.BindVertexArray(corners);
        GL.DrawArrays(PrimitiveType.Triangles, 0, 3);
        DrawCalls++;
    }

    /// <summary>Copies a texture into what is bound.</summary>
    public void Copy(uint texture)
    {
        // The texture takes the unit of a material's first one. That does no harm to later models:
        // their own shader makes Use forget the material, and it is applied again.
        Use(copyShader);
        copyShader.Set("picture", Shader.FirstFreeUnit);
        GL.ActiveTexture(TextureUnit.Texture0 + Shader.FirstFreeUnit);
        GL.BindTexture(TextureTarget.Texture2D, texture);
        GL.Disable(EnableCap.DepthTest);
        Fill(copyShader);
    }

    void DrawTransparent(View view)
    {
        GL.Enable(EnableCap.Blend);
        // Colours arrive multiplied by alpha: (0.5, 0, 0) with alpha 0.5 over white gives (1, 0.5,
        // 0.5).
        GL.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // Transparent things write no depth, or a near one drawn first would cut out those behind
        // it.
        GL.DepthMask(false);
        view.DrawModels(transparent: true);
        Sheets.Draw();
        DrawCalls += Sheets.Count;
        // Clearing depth obeys this mask, too; left off, the next camera would keep old depths.
        GL.DepthMask(true);
        GL.Disable(EnableCap.Blend);
    }

    internal void DrawGroup(Group group, (int First, int Count) copies, Detail detail, Shader? instead)
    {
        // Each copy takes BonesEach placements in a row. Three copies of 20 bones from 100 on use
        // 100 to 159, so the limit must be at least 160.
        if (copies.First + copies.Count * group.BonesEach > mostPlacements)
            return;
        var shader = instead ?? ShaderOf(group.Surface);
        Use(shader);
        // A replacing shader, such as the one for shadows, gets no material values. Otherwise
        // neighbours in the order that share shader and material send them once.
        if (instead == null && group.Material != materialInUse)
            Apply(group.Material, shader);
        // Acts on the program in use, so it has to follow Use.
        GL.Uniform2(shader.BoneRange, copies.First, group.BonesEach);
        if (group.Surface.HasTwoSides)
            GL.Disable(EnableCap.CullFace);
        var triangles = group.Model.Draw(copies.Count, detail);
        if (group.Surface.HasTwoSides)
            GL.Enable(EnableCap.CullFace);
        DrawCalls++;
        if (detail == Detail.Shadow)
            ShadowTriangles += triangles;
        else
            Triangles += triangles;
    }

    internal Shader ShaderOf(Surface surface)
    {
        // A surface outside Surfaces.All is compiled here when first drawn, within the frame.
        if (!shaders.TryGetValue(surface, out var shader))
            shaders[surface] = shader = new(GL, surface.Name, surface.Vertex, surface.Fragment);
        return shader;
    }

    void Use(Shader shader)
    {
        if (shader == shaderInUse)
            return;
        // Uniform values belong to each program, so a change of shader makes the material count as
        // not yet applied.
        shader.Use();
        (shaderInUse, materialInUse) = (shader, null);
    }

    /// <summary>Gives a shader the values of a material.</summary>
    public void Apply(Material material, Shader shader)
    {
        materialInUse = material;
        foreach (var (name, value) in material.Numbers)
            shader.Set(name, value);
        foreach (var (name, value) in material.Vectors)
            shader.Set(name, value);
        // Textures take units upwards from here, in the material's order: the second one lies one
        // unit higher.
        var unit = Shader.FirstFreeUnit;
        foreach (var (name, texture) in material.Textures)
        {
            var uploaded = Textures.Of(texture);
            GL.ActiveTexture(TextureUnit.Texture0 + unit);
            GL.BindTexture(TextureTarget.Texture2D, uploaded);
            shader.Set(name, unit++);
        }
    }

    void IDrawingDevice.Read(RenderTarget target, SKBitmap pixels)
    {
        // A target without a film leaves the bitmap as it was.
        if (!films.TryGetValue(target, out var film))
            return;
        var rows = new byte[target.Width * target.Height * 4];
        film.Read(rows);
        CopyUpright(rows, pixels);
    }

    /// <summary>OpenGL's first row is the lowest, a picture's the upper one.</summary>
    internal static void CopyUpright(byte[] rows, SKBitmap pixels)
    {
        // In a picture of three rows, row 0 comes from row 2 of the bytes. The source is packed
        // tightly, while the bitmap's rows may be padded, hence RowBytes. Both must have the same
        // width.
        for (var row = 0; row < pixels.Height; row++)
            Marshal.Copy(rows, (pixels.Height - 1 - row) * pixels.Width * 4, pixels.GetPixels() + row * pixels.RowBytes, pixels.Width * 4);
    }

    bool IDrawingDevice.DrawsFloats
    {
        get
        {
            // Finds out by trial: a target of one pixel is made, and the driver says whether it
            // could draw into it.
            using var target = new EffectTarget(GL);
            target.Fit(1, 1, InternalFormat.Rgba32f).Bind();
            return GL.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete;
        }
    }

    void IDrawingDevice.Release(RenderTarget target)
    {
        if (films.Remove(target, out var film))
            film.Dispose();
    }

    /// <summary>
    /// Needs the OpenGL context still current; GameWindow destroys it only afterwards.
    /// </summary>
    public void Dispose()
    {
        foreach (var film in films.Values)
            film.Dispose();
        films.Clear();
        screen.Dispose();
        foreach (var shader in shaders.Values)
            shader.Dispose();
        // Passes that Collecting handlers added are not disposed here.
        foreach (var pass in standard)
            pass.Dispose();
        features.Dispose();
        Painter.Dispose();
        shadowShader.Dispose();
        skyShader.Dispose();
        copyShader.Dispose();
        Stock.Dispose();
        Sheets.Dispose();
        Textures.Dispose();
        GL.DeleteBuffer(inputs);
        GL.DeleteBuffer(bones);
        GL.DeleteTexture(boneTexture);
        GL.DeleteTexture(shadowMap);
        GL.DeleteFramebuffer(shadowTarget);
        GL.DeleteVertexArray(corners);
    }
}
