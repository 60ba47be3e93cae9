using System;
using Silk.NET.OpenGL;

namespace Quillmar.Engine.Desktop;

/// <summary>A mesh on the graphics card.</summary>
sealed unsafe class ModelBuffer : IDisposable
{
    readonly GL gl;
    readonly uint array, vertices, indices;
    readonly uint count;

    public ModelBuffer(GL gl, Mesh mesh)
    {
        (this.gl, count) = (gl, (uint)mesh.Indices.Length);
        (array, vertices, indices) = (gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        var size = (uint)sizeof(Vertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, (void*)0);
        // Facing and bone share four bytes. Both read all four: many cards are slow with less.
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Byte, true, size, (void*)12);
        gl.VertexAttribIPointer(2, 4, VertexAttribIType.UnsignedByte, size, (void*)12);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, size, (void*)16);
        for (uint i = 0; i < 4; i++)
            gl.EnableVertexAttribArray(i);
    }

    public void Draw(int copies)
    {
        gl.BindVertexArray(array);
        gl.DrawElementsInstanced(PrimitiveType.Triangles, count, DrawElementsType.UnsignedShort, null, (uint)copies);
    }

    public void Dispose()
    {
        gl.DeleteVertexArray(array);
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
    }
}
