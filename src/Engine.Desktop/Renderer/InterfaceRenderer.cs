/*
 * Turns the interface's quads into instances and draws them in as few calls as their order allows.
 * Draw passes each quad to Add, which drops what cannot be seen, finds the source of its colours
 * and either extends the last batch or opens another. Submit then uploads all instances at once
 * and draws batch after batch as four-corner strips. Both lists are refilled on each Draw, and a
 * batch only stores where it begins, so instances must stay in the order they were added.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>Draws the quads of the interface into the bound framebuffer: in their order, yet most of them together.</summary>
/// <param name="world">Lends its textures, and what its cameras drew.</param>
public sealed unsafe class InterfaceRenderer(WorldRenderer world) : IDisposable
{
    /// <summary>Where the colours of a quad come from: a layer of the sheet, or one of these.</summary>
    const float OwnTexture = -1, Plain = -2;

    /// <summary>
    /// As the shader reads it. The kind is the source of its colours, whether it is grey, the share
    /// of a turn that is seen, and its light.
    /// </summary>
    record struct Instance(Vector4 Upper, Vector4 Lower, Vector4 Part, Vector4 Clip, Vector4 Color, Vector4 Kind);

    /// <summary>Instances that are drawn together.</summary>
    record struct Batch(int First, uint Texture, Material? Material);

    readonly GL gl = world.GL;
    readonly Pictures pictures = new(world.GL);

    /// <summary>Compiled now, no frame has to wait for them.</summary>
    readonly Dictionary<string, Shader> shaders = InterfaceShaders.Names.ToDictionary(name => name, name => Compile(world.GL, name));
    readonly List<Instance> instances = [];
    readonly List<Batch> batches = [];
    readonly uint array = world.GL.GenVertexArray(), buffer = world.GL.GenBuffer();

    /// <summary>In the last frame.</summary>
    public int DrawCalls => batches.Count;

    /// <summary>Pictures that are still being painted.</summary>
    public int Waiting => pictures.Waiting;

    /// <param name="width">Of the target, in pixels.</param>
    public void Draw(ReadOnlySpan<Quad> quads, int width, int height)
    {
        pictures.BeginFrame();
        instances.Clear();
        batches.Clear();
        // Null while assets load immediately, otherwise false until Add meets a picture that is
        // not ready.
        Interface.LacksPictures = Assets.IsImmediate ? null : false;
        foreach (ref readonly var quad in quads)
            Add(quad, new(0, 0, width, height));
        pictures.EndFrame();
        if (instances.Count > 0)
            Submit(width, height);
    }

    void Add(in Quad quad, Vector4 window)
    {
        // Quads may be turned, so the box around all four corners is tested. With a clip from 100
        // to 300, a quad spanning 310 to 350 is dropped, while one that just touches 300 stays.
        var (low, high) = (Vector2.Min(Vector2.Min(quad.TopLeft, quad.TopRight), Vector2.Min(quad.BottomLeft, quad.BottomRight)),
            Vector2.Max(Vector2.Max(quad.TopLeft, quad.TopRight), Vector2.Max(quad.BottomLeft, quad.BottomRight)));
        if (high.X < MathF.Max(quad.Clip.X, 0) || high.Y < MathF.Max(quad.Clip.Y, 0)
            || low.X > MathF.Min(quad.Clip.Z, window.Z) || low.Y > MathF.Min(quad.Clip.W, window.W))
            return;
        // Plain holds for quads with neither texture nor picture. If both are set, the texture
        // wins.
        var (place, source, texture) = (new InterfacePlace(quad), Plain, 0u);
        if (quad.Texture != null)
        {
            (source, texture) = (OwnTexture, TextureOf(quad.Texture));
            if (texture == 0)
                return;
            // What cameras draw has its lowest row first.
            if (quad.Texture is RenderTarget)
                (place.Part.Y, place.Part.W) = (1 - place.Part.Y, 1 - place.Part.W);
        }
        else if (quad.Picture != null)
        {
            if (pictures.Find(quad.Picture, quad.Sharpness) is not { } version)
            {
                // The quad is left out of this frame. On a nullable bool, null | true gives true
                // and null | false stays null, so the immediate case changes only when something
                // is really waiting.
                Interface.LacksPictures |= pictures.Waiting > 0;
                return;
            }
            place.Show(version, quad.Sharpness);
            (source, texture) = version.OwnTexture != 0 ? (OwnTexture, version.OwnTexture) : (version.Layer, 0);
        }
        // Tested after the picture was looked up, so a fully transparent quad still counts when
        // its picture is missing.
        if (quad.Color.W <= 0)
            return;
        // Only the last batch can be extended, or quads would change their order. Plain quads and
        // those from the sheet have texture 0 and fit in with any texture. For textures 0, 5, 0, 7
        // of one material, the first batch takes on 5 and keeps three quads, and 7 opens a second.
        // The span lets the texture be changed in place, as the list's indexer returns a copy.
        if (batches.Count == 0 || batches[^1].Material != quad.Material
            || texture != 0 && batches[^1].Texture != 0 && batches[^1].Texture != texture)
            batches.Add(new(instances.Count, texture, quad.Material));
        else if (texture != 0)
            CollectionsMarshal.AsSpan(batches)[^1].Texture = texture;
        instances.Add(new(new(place.TopLeft, place.TopRight.X, place.TopRight.Y),
            new(place.BottomLeft, place.BottomRight.X, place.BottomRight.Y),
            place.Part, quad.Clip, quad.Color, new(source, quad.IsGray ? 1 : 0, quad.Sweep, quad.Light)));
    }

    /// <summary>
    /// Answers 0 when there is nothing to show, and Add then skips the quad.
    /// </summary>
    uint TextureOf(object texture)
    {
        if (texture is not RenderTarget target)
            return texture is Texture pixels ? world.Textures.Of(pixels) : 0;
        if (target.IsDisposed)
            return 0;
        // Fetching a target's texture may bind other framebuffers, while the quads belong in the
        // one the caller had bound, so that is put back.
        var bound = (uint)gl.GetInteger(GetPName.DrawFramebufferBinding);
        var drawn = world.TextureOf(target);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, bound);
        return drawn;
    }

    void Submit(int width, int height)
    {
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Instance>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(instances), BufferUsageARB.StreamDraw);
        gl.Viewport(0, 0, (uint)width, (uint)height);
        // Without depth, the order of the quads alone decides what covers what; without culling,
        // mirrored quads stay visible.
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        for (var i = 0; i < 4; i++)
            gl.Enable(EnableCap.ClipDistance0 + i);
        gl.ActiveTexture(TextureUnit.Texture0);
        // The sheet stays on unit 0 for all batches; only unit 1 changes between them.
        gl.BindTexture(TextureTarget.Texture2DArray, pictures.Sheet);
        for (var i = 0; i < batches.Count; i++)
        {
            var batch = batches[i];
            Use(batch.Material, width, height);
            // Follows Use, so that unit 1 ends up with the batch's texture whatever applying the
            // material binds.
            gl.ActiveTexture(TextureUnit.Texture1);
            gl.BindTexture(TextureTarget.Texture2D, batch.Texture);
            PointTo(batch.First);
            gl.DrawArraysInstanced(PrimitiveType.TriangleStrip, 0, 4,
                (uint)((i + 1 < batches.Count ? batches[i + 1].First : instances.Count) - batch.First));
        }
        // Must not stay on: clipping is undefined for later shaders that write no clip distances.
        for (var i = 0; i < 4; i++)
            gl.Disable(EnableCap.ClipDistance0 + i);
        gl.Disable(EnableCap.Blend);
        gl.BindVertexArray(0);
    }

    /// <summary>
    /// Starts the attributes at the batch's first instance, so the draw call needs no base
    /// instance. An instance is six vectors of 16 bytes, 96 in all: for first 10, attribute 2
    /// begins at 960 + 32 = 992. The fields of Instance must therefore keep their order and type.
    /// </summary>
    void PointTo(int first)
    {
        for (uint i = 0; i < 6; i++)
        {
            gl.EnableVertexAttribArray(i);
            gl.VertexAttribDivisor(i, 1);
            gl.VertexAttribPointer(i, 4, VertexAttribPointerType.Float, false,
                (uint)sizeof(Instance), (void*)(first * sizeof(Instance) + i * sizeof(Vector4)));
        }
    }

    void Use(Material? material, int width, int height)
    {
        var shader = ShaderOf(material?.Shader ?? "");
        shader.Use();
        shader.Set("sheet", 0);
        shader.Set("single", 1);
        shader.Set("size", new Vector2(width, height));
        // Pixels for one unit of the reference size, by the tighter side: a reference of 1600 by
        // 900 on a target of 3200 by 1200 would give 1.33, not 2.
        shader.Set("unit", MathF.Min(width / Interface.Reference.X, height / Interface.Reference.Y));
        if (material != null)
            world.Apply(material, shader);
    }

    Shader ShaderOf(string name)
    {
        if (shaders.TryGetValue(name, out var shader))
            return shader;
        if (InterfaceShaders.Names.Contains(name))
            return shaders[name] = Compile(gl, name);
        EngineLog.Error($"The interface has no shader {name}");
        // The plain shader is stored under the unknown name, so the error is logged once and not
        // in each frame.
        return shaders[name] = shaders[""];
    }

    static Shader Compile(GL gl, string name) => new(gl, $"Interface {name}", InterfaceShaders.Vertex, InterfaceShaders.Fragment(name));

    public void Dispose()
    {
        pictures.Dispose();
        // Unknown names share the plain shader, and the set sees to it that it is disposed only
        // once. The world renderer is merely lent and stays alive.
        foreach (var shader in new HashSet<Shader>(shaders.Values))
            shader.Dispose();
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(buffer);
    }
}
