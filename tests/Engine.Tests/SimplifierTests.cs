/*
 * Checks that simplifying a mesh drops triangles but keeps its shape. Grid lays quads over a
 * function, Ball bends such a grid into a sphere, and Triangles turns the indices that are left
 * back into corners. The checks measure areas and distances, so they do not depend on which
 * triangles remain.
 */
using System;
using System.Linq;

namespace Quillmar.Engine.Tests;

public class SimplifierTests
{
    /// <summary>
    /// Makes 25 * 25 = 625 vertices and 1152 triangles, so two grids in one mesh still fit ushort
    /// indices.
    /// </summary>
    const int Steps = 24;

    /// <summary>A grid of quads, laid over a surface.</summary>
    static Mesh Grid(Func<float, float, Vertex> at) => new(
        [.. Enumerable.Range(0, (Steps + 1) * (Steps + 1)).Select(i => at(i % (Steps + 1) / (float)Steps, i / (Steps + 1) / (float)Steps))],
        [.. Enumerable.Range(0, Steps * Steps).Select(i => i + i / Steps)
            .SelectMany(i => new[] { i, i + Steps + 1, i + 1, i + 1, i + Steps + 1, i + Steps + 2 }).Select(i => (ushort)i)]);

    static Mesh Ball(float radius, int bone = 0) => Grid((around, up) =>
    {
        // The first and last column meet in space, as do all vertices of a pole's row. The ball is
        // closed by position, though not by index.
        var facing =
            Vector3.Transform(-Vector3.UnitY, Matrix4x4.CreateRotationZ(up * MathF.PI) * Matrix4x4.CreateRotationY(-around * MathF.Tau));
        return new(facing * radius, Vertex.PackFacing(facing, bone), 0);
    });

    static Vector3[][] Triangles(Mesh mesh, ushort[] indices) => [.. indices.Select(index => mesh.Vertices[index].Position).Chunk(3)];
    /// <summary>
    /// Half the cross product is as long as the triangle's area and points along its normal.
    /// </summary>
    static Vector3 Span(Vector3[] corners) => Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]) / 2;

    [Fact]
    public void A_ball_loses_most_triangles_and_stays_closed_and_round()
    {
        var ball = Ball(0.3f);
        var left = Triangles(ball, Simplifier.Shape(ball, 0.02f));
        Assert.InRange(left.Length, 20, ball.Triangles / 4);
        // The area vectors of a closed surface add up to zero; a hole would leave a remainder.
        Assert.True(left.Select(Span).Aggregate(Vector3.Add).Length() < 1e-4f);
        Assert.All(left, corners => Assert.InRange((corners[0] + corners[1] + corners[2]).Length() / 3, 0.27f, 0.3f));
    }

    [Fact]
    public void A_sheet_keeps_its_outline()
    {
        var sheet = Grid((x, z) => new(new(x, 0, z), 0, 0));
        var left = Triangles(sheet, Simplifier.Shape(sheet, 0.01f));
        Assert.InRange(left.Length, 2, sheet.Triangles / 4);
        // The sheet measures 1 by 1. A corner cut off the outline would make the sum smaller.
        Assert.Equal(1, left.Sum(corners => Span(corners).Y), 0.001f);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void What_lies_inside_stays_only_if_it_can_move_out(int bone, bool stays)
    {
        // The core lies wholly inside the shell. On the shell's own bone 0 it is dropped; on bone
        // 1 it has to stay.
        var (shell, core) = (Ball(0.3f), Ball(0.1f, bone));
        var both = new Mesh([.. shell.Vertices, .. core.Vertices],
            [.. shell.Indices, .. core.Indices.Select(index => (ushort)(index + shell.Vertices.Length))]);
        var left = Simplifier.Look(both, 0.02f);
        Assert.Contains(left, index => index < shell.Vertices.Length);
        Assert.Equal(stays, left.Any(index => index >= shell.Vertices.Length));
    }
}
