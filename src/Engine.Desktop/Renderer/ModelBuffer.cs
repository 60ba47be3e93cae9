using System;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>How closely the triangles that are drawn follow a mesh.</summary>
enum Detail { Full, FromAfar, Shadow }

/// <summary>
/// A mesh on the graphics card. Its plainer forms are made on the side when they are first asked for; until then it stands in for them.
/// </summary>
sealed unsafe class ModelBuffer : IDisposable
{
    /// <summary>In units: about a pixel of the ordinary view, and a texel of the shadow map.</summary>
    const float ToleranceFromAfar = 0.02f, ToleranceOfShadows = 0.03f;

    /// <summary>Fewer triangles are not worth the search.</summary>
    const int PlainEnough = 32;

    readonly GL gl;
    readonly Mesh mesh;
    readonly uint vertices;
    readonly (uint Array, uint Indices, int Triangles)[] forms = new (uint, uint, int)[3];
    readonly bool[] isAskedFor = [true, false, false];
    bool isDisposed;

    public ModelBuffer(GL gl, Mesh mesh)
    {
        (this.gl, this.mesh, vertices) = (gl, mesh, gl.GenBuffer());
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        Send(Detail.Full, mesh.Indices);
    }

    void Send(Detail detail, ushort[]? indices)
    {
        if (indices == null || isDisposed)
            return;
        var form = forms[(int)detail] = (Array: gl.GenVertexArray(), Indices: gl.GenBuffer(), indices.Length / 3);
        gl.BindVertexArray(form.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, form.Indices);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        var size = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        // Facing and bone share four bytes. Both read all four: many cards are slow with less.
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Byte, true, size, (void*)12);
        gl.VertexAttribIPointer(2, 4, VertexAttribIType.UnsignedByte, size, (void*)12);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        for (uint i = 0; i < 4; i++)
            gl.EnableVertexAttribArray(i);
    }

    void AskFor(Detail detail)
    {
        isAskedFor[(int)detail] = true;
        // Small models are often shown enlarged.
        var most = mesh.Reach.Radius / 12;
        if (mesh.Triangles > PlainEnough)
            Workers.Run(() => detail == Detail.Shadow ? Simplifier.Shape(mesh, MathF.Min(most, ToleranceOfShadows))
                : Simplifier.Look(mesh, MathF.Min(most, ToleranceFromAfar)),
                indices => Send(detail, indices), nameof(Simplifier));
    }

    /// <returns>How many triangles that were.</returns>
    public int Draw(int copies, Detail detail)
    {
        if (!isAskedFor[(int)detail])
            AskFor(detail);
        var (array, _, triangles) = forms[(int)(forms[(int)detail].Array != 0 ? detail : Detail.Full)];
        gl.BindVertexArray(array);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)triangles * 3, DrawElementsType.UnsignedShort, null, (uint)copies);
        return triangles * copies;
    }

    public void Dispose()
    {
        isDisposed = true;
        gl.DeleteBuffer(vertices);
        foreach (var (array, indices, _) in forms)
        {
            gl.DeleteVertexArray(array);
            gl.DeleteBuffer(indices);
        }
    }
}
