using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Quillmar.Engine.Desktop;

/// <summary>Draws the pictures and lines of the world, from far to near.</summary>
sealed unsafe class Sheets : IDisposable
{
    /// <summary>Pixels for a unit of the world: a little more than the nearest view shows.</summary>
    const float PixelsPerUnit = 96;

    [StructLayout(LayoutKind.Sequential)]
    readonly record struct Corner(Vector3 Position, Vector2 Picture, Vector3 Facing, Vector4 Color);

    readonly record struct Sheet(int Order, float Depth, uint Texture, float OwnLight, bool Repeats, int First, int Count);

    readonly GL gl;
    readonly Textures textures;
    readonly PaintedPictures pictures;
    readonly Shader shader;
    readonly uint array, buffer;
    readonly Texture white;
    readonly List<Sheet> sheets = [];
    readonly List<Corner> corners = [];

    public Sheets(GL gl, Textures textures)
    {
        (this.gl, this.textures, pictures) = (gl, textures, new(gl));
        shader = new(gl, "Sheet", Surfaces.SheetVertex, Surfaces.SheetFragment);
        var pixel = new SKBitmap(new SKImageInfo(1, 1, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixel.Erase(SKColors.White);
        white = new(pixel);
        (array, buffer) = (gl.GenVertexArray(), gl.GenBuffer());
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        var (size, offset) = ((uint)sizeof(Corner), 0);
        foreach (var (index, numbers) in ((uint, int)[])[(0, 3), (1, 2), (2, 3), (3, 4)])
        {
            gl.VertexAttribPointer(index, numbers, VertexAttribPointerType.Float, false, size, (void*)offset);
            gl.EnableVertexAttribArray(index);
            offset += numbers * sizeof(float);
        }
    }

    /// <summary>Once a frame.</summary>
    public void Update() => pictures.Update();

    public void Collect(List<Renderer> renderers, in Sight sight, in WorldInputs world)
    {
        sheets.Clear();
        corners.Clear();
        foreach (var renderer in renderers)
        {
            var (middle, radius) = renderer.Reach;
            if ((renderer.LayerBit & sight.Layers) == 0 || !sight.Camera.Touches(middle, radius))
                continue;
            if (renderer is PictureRenderer picture)
                Add(picture, world.Eye);
            else if (renderer is LineRenderer line)
                Add(line, world.Eye);
        }
        sheets.Sort(static (one, other) => one.Order != other.Order ? one.Order.CompareTo(other.Order) : other.Depth.CompareTo(one.Depth));
    }

    void Add(PictureRenderer renderer, Vector3 eye)
    {
        var (size, texture) = (renderer.Shape, 0u);
        if (renderer.Texture != null)
            texture = textures.Of(renderer.Texture);
        else if (renderer.Picture is { } picture)
        {
            var frame = renderer.Transform.Drawn;
            texture = pictures.Of(picture, PixelsPerUnit * size.X * new Vector3(frame.M11, frame.M12, frame.M13).Length() / picture.Width);
            // Ink lines and shadows lie around the area.
            size += 2 * picture.Outside * new Vector2(size.X / picture.Width, size.Y / picture.Height);
        }
        if (texture == 0 || renderer.Color.W <= 0)
            return;
        var place = renderer.Transform.Drawn;
        var (right, up) = (new Vector3(place.M11, place.M12, place.M13) * size.X / 2, new Vector3(place.M21, place.M22, place.M23) * size.Y / 2);
        var facing = -Vector3.Normalize(new(place.M31, place.M32, place.M33));
        var (at, color) = (place.Translation, renderer.Color);
        sheets.Add(new(renderer.Order, Vector3.DistanceSquared(at, eye), texture, renderer.OwnLight, false, corners.Count, 6));
        AddSquare(new(at - right + up, new(0, 0), facing, color), new(at + right + up, new(1, 0), facing, color),
            new(at - right - up, new(0, 1), facing, color), new(at + right - up, new(1, 1), facing, color));
    }

    void AddSquare(Corner topLeft, Corner topRight, Corner bottomLeft, Corner bottomRight) =>
        corners.AddRange([topLeft, topRight, bottomLeft, bottomLeft, topRight, bottomRight]);

    void Add(LineRenderer line, Vector3 eye)
    {
        var points = line.Points;
        var texture = line.Picture == null ? textures.Of(white) : pictures.Of(line.Picture, PixelsPerUnit * line.Width / line.Picture.Width);
        if (points.Count < 2 || texture == 0 || line.Width <= 0)
            return;
        var length = line.PictureLength > 0 ? line.PictureLength : line.Picture == null ? 1 : line.Width * line.Picture.Height / line.Picture.Width;
        var (first, along) = (corners.Count, -line.Speed * (float)(Clock.Now % (length / MathF.Max(0.001f, MathF.Abs(line.Speed)))));
        var before = Side(0);
        for (var i = 0; i + 1 < points.Count; i++)
        {
            var (after, end) = (Side(i + 1), along + Vector3.Distance(points[i], points[i + 1]));
            AddSquare(At(i + 1, -after, 0, end), At(i + 1, after, 1, end), At(i, -before, 0, along), At(i, before, 1, along));
            (before, along) = (after, end);
        }
        sheets.Add(new(0, Vector3.DistanceSquared(line.Reach.Middle, eye), texture, 1, true, first, corners.Count - first));

        // To the right of the way, half as long as the line is wide; longer at bends, so that the width stays.
        Vector3 Side(int i)
        {
            var (way, next) = (Way(Math.Max(0, i - 1)), Way(Math.Min(i, points.Count - 2)));
            var broad = line.IsFlat ? Vector3.UnitY : eye - points[i];
            var across = Vector3.Cross(broad, way + next);
            if (across.LengthSquared() < 1e-9f)
                return default;
            return Vector3.Normalize(across) * line.Width / 2 / MathF.Max(0.5f, MathF.Sqrt((1 + Vector3.Dot(way, next)) / 2));
        }

        Vector3 Way(int i)
        {
            var way = points[i + 1] - points[i];
            return way.LengthSquared() < 1e-9f ? Vector3.UnitZ : Vector3.Normalize(way);
        }

        Corner At(int i, Vector3 side, float across, float distance) => new(points[i] + side, new(across, -distance / length), Vector3.UnitY, line.Color);
    }

    public void Draw()
    {
        if (sheets.Count == 0)
            return;
        gl.Enable(EnableCap.Blend);
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(corners), BufferUsageARB.StreamDraw);
        shader.Use();
        shader.Set("picture", Shader.FirstFreeUnit);
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.FirstFreeUnit);
        foreach (var sheet in sheets)
        {
            gl.BindTexture(TextureTarget.Texture2D, sheet.Texture);
            if (sheet.Repeats)
                gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.Repeat);
            shader.Set("ownLight", sheet.OwnLight);
            gl.DrawArrays(PrimitiveType.Triangles, sheet.First, (uint)sheet.Count);
        }
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    public int Count => sheets.Count;

    public void Dispose()
    {
        pictures.Dispose();
        shader.Dispose();
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(buffer);
    }
}
