/*
 * Turns picture, text and line renderers into textured triangles in world space and draws them
 * blended. Update comes once a frame; then, for each camera, Collect gathers what it sees and Draw
 * must follow before the next Collect, which overwrites the shared lists. Collect writes six
 * corners for each square into corners and one Sheet for each renderer that yielded some, sorts
 * the sheets, and lets Join copy the corners into sorted and merge neighbours into batches. Draw
 * uploads sorted and issues one call for each batch. A picture for which no version is found adds
 * no corners.
 */
using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>Draws the pictures, texts and lines of the world, from far to near.</summary>
sealed unsafe class Sheets : IDisposable
{
    /// <summary>Where colours come from: a layer of the painted pictures, or one of these.</summary>
    const float OwnTexture = -1, Plain = -2;

    /// <summary>
    /// The kind is the source of its colours, the share of its own light and, where the picture is
    /// repeated downwards, its upper edge and height.
    /// </summary>
    [StructLayout(LayoutKind.Sequential)]
    readonly record struct Corner(Vector3 Position, Vector2 Picture, Vector3 Facing, Vector4 Color, Vector4 Kind);

    /// <summary>
    /// First and Count mark a range in corners, the order of finding; those of a Batch mark one in
    /// sorted, the order of drawing. Texture 0 asks for no texture of its own.
    /// </summary>
    readonly record struct Sheet(int Order, float Depth, uint Texture, int First, int Count);

    /// <summary>Corners that are drawn together.</summary>
    record struct Batch(uint Texture, int First, int Count);

    readonly GL gl;
    readonly Textures textures;
    readonly Pictures pictures;
    readonly Shader shader;
    readonly uint array, buffer;
    readonly List<Sheet> sheets = [];
    readonly List<Corner> corners = [], sorted = [];
    readonly List<Batch> batches = [];

    /// <summary>Of the camera: its place and forward axis, and the pixels that a unit has at a distance of 1.</summary>
    Vector3 eye;
    Vector4 ahead;
    float pixels;

    public Sheets(GL gl, Textures textures)
    {
        (this.gl, this.textures, pictures) = (gl, textures, new(gl, levels: 3));
        shader = new(gl, "Sheet", Surfaces.SheetVertex, Surfaces.SheetFragment);
        (array, buffer) = (gl.GenVertexArray(), gl.GenBuffer());
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        // The fields of Corner one after another, as 3, 2, 3, 4 and 4 floats: offsets 0, 12, 20,
        // 32 and 48 in a stride of 64 bytes. A change to Corner needs the same change in this list
        // and in the shader's inputs.
        var (size, offset) = ((uint)sizeof(Corner), 0);
        foreach (var (index, numbers) in ((uint, int)[])[(0, 3), (1, 2), (2, 3), (3, 4), (4, 4)])
        {
            gl.VertexAttribPointer(index, numbers, VertexAttribPointerType.Float, false, size, (void*)offset);
            gl.EnableVertexAttribArray(index);
            offset += numbers * sizeof(float);
        }
    }

    /// <summary>Once a frame.</summary>
    public void Update() => pictures.BeginFrame();

    /// <summary>Pictures that are still being painted.</summary>
    public int Waiting => pictures.Waiting;

    /// <param name="height">Of the camera's picture, in pixels.</param>
    public void Collect(List<Renderer> renderers, in Sight sight, in WorldInputs world, int height)
    {
        sheets.Clear();
        corners.Clear();
        (eye, ahead) = (world.Eye, new(world.View.M14, world.View.M24, world.View.M34, world.View.M44));
        // The length of the second column is free of the camera's turning and leaves the vertical
        // zoom. Clip space spans 2 over the height, hence the half: with a vertical angle of 90
        // degrees the length is 1, and 1080 pixels give 540.
        pixels = new Vector3(world.View.M12, world.View.M22, world.View.M32).Length() * height / 2;
        foreach (var renderer in renderers)
        {
            var (middle, radius) = renderer.Reach;
            if ((renderer.LayerBit & sight.Layers) == 0 || !sight.Camera.Touches(middle, radius))
                continue;
            if (renderer is PictureRenderer picture)
                Add(picture);
            else if (renderer is TextRenderer text)
                Add(text);
            else if (renderer is LineRenderer line)
                Add(line, world.Eye);
        }
        pictures.EndFrame();
        // Lower orders come first, then the farther ones. List.Sort does not keep equals in place,
        // so First settles ties; otherwise sheets at one depth could swap between frames and
        // flicker.
        sheets.Sort(static (one, other) => one.Order != other.Order ? one.Order.CompareTo(other.Order)
            : one.Depth != other.Depth ? other.Depth.CompareTo(one.Depth) : one.First.CompareTo(other.First));
        Join();
    }

    /// <summary>Brings the corners into the order in which they are drawn. Neighbours with the same texture become one draw.</summary>
    void Join()
    {
        sorted.Clear();
        batches.Clear();
        foreach (var sheet in sheets)
        {
            // The common pictures and a single texture are bound side by side, so a sheet with
            // texture 0 can join any neighbour, and Max keeps the number that is not 0. Textures
            // 0, 7, 0, 9 with six corners each become two draws: 7 with 18 corners from 0, and 9
            // with 6 from 18.
            if (batches.Count > 0 && (batches[^1].Texture == sheet.Texture || batches[^1].Texture == 0 || sheet.Texture == 0))
                batches[^1] = new(Math.Max(batches[^1].Texture, sheet.Texture), batches[^1].First, batches[^1].Count + sheet.Count);
            else
                batches.Add(new(sheet.Texture, sorted.Count, sheet.Count));
            sorted.AddRange(CollectionsMarshal.AsSpan(corners).Slice(sheet.First, sheet.Count));
        }
    }

    /// <summary>As sharp as it is seen, in steps, so that nothing is painted anew whenever the camera moves.</summary>
    PicturesVersion? Find(Picture picture, Vector3 at, float units)
    {
        // Screen pixels for each pixel of the picture. The dot product is the depth along the
        // camera's forward axis; its floor of 0.1 keeps things beside or behind the camera from
        // giving a zero or negative result.
        var seen = pixels / MathF.Max(0.1f, Vector4.Dot(ahead, new(at, 1))) * units / picture.Width;
        // Rounds up to the next power of the square root of 2, so the version is never coarser
        // than what is seen, above the floor of 0.01. For example 1.2 becomes 1.41, and 0.6
        // becomes 0.71.
        return pictures.Find(picture, MathF.Pow(2, MathF.Ceiling(MathF.Log2(MathF.Max(seen, 0.01f)) * 2) / 2));
    }

    void Add(PictureRenderer renderer)
    {
        if (renderer.Color.W <= 0)
            return;
        var (frame, shape, first) = (renderer.Transform.Drawn, renderer.Shape, corners.Count);
        var area = Rect.Between(-shape / 2, shape / 2);
        var texture = 0u;
        if (renderer.Texture != null)
        {
            texture = textures.Of(renderer.Texture);
            AddSquare(frame, area, new(0, 0, 1, 1), renderer.Color, new(OwnTexture, renderer.OwnLight, 0, 0));
        }
        else if (renderer.Picture is { } picture)
        {
            // Ink lines and shadows lie around the area.
            var margin = picture.Outside * shape / new Vector2(picture.Width, picture.Height);
            // The place grows by the margin, in the same proportion as the picture: 100 pixels
            // wide with 10 outside, on a shape 2 units wide, gives 0.2 on each side and a place
            // 2.4 wide.
            texture = Stamp(picture, frame, Rect.Between(area.Low - margin, area.High + margin), renderer.Color, renderer.OwnLight);
        }
        Close(renderer.Order, frame.Translation, texture, first);
    }

    void Add(TextRenderer renderer)
    {
        var (frame, first) = (renderer.Transform.Drawn, corners.Count);
        foreach (var stamp in renderer.Stamps)
            Stamp(stamp.Picture, frame, stamp.Place, stamp.Color, renderer.OwnLight);
        Close(renderer.Order, frame.Translation, 0, first);
    }

    void Close(int order, Vector3 at, uint texture, int first)
    {
        // Nothing is listed when no corners were added, as for an empty text or a picture without
        // a version. The squared distance is enough, since depths are only compared.
        if (corners.Count > first)
            sheets.Add(new(order, Vector3.DistanceSquared(at, eye), texture, first, corners.Count - first));
    }

    /// <summary>Answers the texture if the picture is too large for the common one.</summary>
    uint Stamp(Picture picture, in Matrix4x4 frame, Rect place, Vector4 color, float ownLight)
    {
        // The width in world units without the margins, because Find measures against the
        // picture's bare width: 2.4 * 100 / 120 is 2 again.
        var width = place.Width * new Vector3(frame.M11, frame.M12, frame.M13)
            .Length() * picture.Width / (picture.Width + 2 * picture.Outside);
        if (Find(picture, frame.Translation, width) is not { } version)
            return 0;
        AddSquare(frame, place, version.Region, color, new(version.OwnTexture != 0 ? OwnTexture : version.Layer, ownLight, 0, 0));
        return version.OwnTexture;
    }

    /// <summary>It is upright for who looks along the frame's forward axis.</summary>
    void AddSquare(in Matrix4x4 frame, Rect place, Vector4 part, Vector4 color, Vector4 kind)
    {
        var facing = -Vector3.Normalize(new(frame.M31, frame.M32, frame.M33));
        var upper = Vector3.Transform(new(place.Left, place.Top, 0), frame);
        var lower = Vector3.Transform(new(place.Left, place.Bottom, 0), frame);
        // The frame's first row is its sideways axis with scale, so adding it to the left corners
        // gives the right ones without two more transforms.
        var across = new Vector3(frame.M11, frame.M12, frame.M13) * place.Width;
        AddSquare(new(upper, new(part.X, part.Y), facing, color, kind), new(upper + across, new(part.Z, part.Y), facing, color, kind),
            new(lower, new(part.X, part.W), facing, color, kind), new(lower + across, new(part.Z, part.W), facing, color, kind));
    }

    void AddSquare(Corner topLeft, Corner topRight, Corner bottomLeft, Corner bottomRight) =>
        corners.AddRange((ReadOnlySpan<Corner>)[topLeft, topRight, bottomLeft, bottomLeft, topRight, bottomRight]);

    void Add(LineRenderer line, Vector3 eye)
    {
        var points = line.Points;
        if (points.Count < 2 || line.Width <= 0)
            return;
        // No picture means a plain colour; a picture without a version means that the line is left
        // out for now.
        var version = line.Picture == null ? null : Find(line.Picture, line.Reach.Middle, line.Width);
        if (line.Picture != null && version == null)
            return;
        var region = version?.Region ?? default;
        var source = version == null ? Plain : version.OwnTexture != 0 ? OwnTexture : version.Layer;
        var length = line.PictureLength > 0 ? line.PictureLength
            : line.Picture == null ? 1 : line.Width * line.Picture.Height / line.Picture.Width;
        var first = corners.Count;
        // Time is cut to one repeat, so the number stays small and precise however long the clock
        // has run. With length 2 and speed 0.5 a repeat takes 4 seconds; at second 9 the shift is
        // -0.5. A positive speed moves the picture towards the last point.
        var along = -line.Speed * (float)(Clock.Now % (length / MathF.Max(0.001f, MathF.Abs(line.Speed))));
        var before = Side(0);
        for (var i = 0; i + 1 < points.Count; i++)
        {
            var (after, end) = (Side(i + 1), along + Vector3.Distance(points[i], points[i + 1]));
            // Each square starts with the side that ended the one before, so no gap opens at a
            // bend.
            AddSquare(At(i + 1, -after, 0, end), At(i + 1, after, 1, end), At(i, -before, 0, along), At(i, before, 1, along));
            (before, along) = (after, end);
        }
        Close(0, line.Reach.Middle, version?.OwnTexture ?? 0, first);

        // To the right of the way, half as long as the line is wide; longer at bends, so that the width stays.
        Vector3 Side(int i)
        {
            // The directions before and after the point; at either end of the line both are the
            // same segment.
            var (way, next) = (Way(Math.Max(0, i - 1)), Way(Math.Min(i, points.Count - 2)));
            var broad = line.IsFlat ? Vector3.UnitY : eye - points[i];
            var across = Vector3.Cross(broad, way + next);
            if (across.LengthSquared() < 1e-9f)
                return default;
            // Divides by the cosine of half the turn. At a right angle that is 0.71, so a width of
            // 1 gives 0.71 instead of 0.5. The floor of 0.5 holds the result to one full width
            // from turns of 120 degrees on, where a spike would grow.
            return Vector3.Normalize(across) * line.Width / 2 / MathF.Max(0.5f, MathF.Sqrt((1 + Vector3.Dot(way, next)) / 2));
        }

        Vector3 Way(int i)
        {
            // Points that coincide have no direction, and normalizing zero would give NaN; any
            // fixed axis will do.
            var way = points[i + 1] - points[i];
            return way.LengthSquared() < 1e-9f ? Vector3.UnitZ : Vector3.Normalize(way);
        }

        // The second picture number counts repeats and runs past the region, so Kind carries the
        // region's upper edge and height for wrapping it.
        Corner At(int i, Vector3 side, float across, float distance) =>
            new(points[i] + side, new(across == 0 ? region.X : region.Z, -distance / length),
                Vector3.UnitY, line.Color, new(source, 1, region.Y, region.W - region.Y));
    }

    public void Draw()
    {
        if (batches.Count == 0)
            return;
        gl.Enable(EnableCap.Blend);
        // Expects colours already multiplied by their alpha.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        // Sheets do not write depth, so they never cut holes into one another; their order alone
        // decides what covers what.
        gl.DepthMask(false);
        gl.Disable(EnableCap.CullFace);
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffer);
        gl.BufferData<Corner>(BufferTargetARB.ArrayBuffer, CollectionsMarshal.AsSpan(sorted), BufferUsageARB.StreamDraw);
        shader.Use();
        shader.Set("single", Shader.FirstFreeUnit);
        shader.Set("sheet", Shader.FirstFreeUnit + 1);
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.FirstFreeUnit + 1);
        gl.BindTexture(TextureTarget.Texture2DArray, pictures.Sheet);
        // Must be the last unit made active, since the loop below binds each batch's texture to
        // it.
        gl.ActiveTexture(TextureUnit.Texture0 + Shader.FirstFreeUnit);
        foreach (var batch in batches)
        {
            gl.BindTexture(TextureTarget.Texture2D, batch.Texture);
            gl.DrawArrays(PrimitiveType.Triangles, batch.First, (uint)batch.Count);
        }
        // Puts back the state that the following passes count on.
        gl.Enable(EnableCap.CullFace);
        gl.DepthMask(true);
        gl.Disable(EnableCap.Blend);
    }

    /// <summary>Draws that it takes.</summary>
    public int Count => batches.Count;

    /// <summary>
    /// The textures were handed in and stay with their owner; the pictures were made here.
    /// </summary>
    public void Dispose()
    {
        pictures.Dispose();
        shader.Dispose();
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(buffer);
    }
}
