/*
 * Darkens the vertex colours of a mesh in place, according to how much of their surroundings is
 * blocked. Bake measures the bounds, marks the grid cells its triangles pass through, and then
 * sends short feelers from a point just off each vertex. The grid must be filled before the first
 * feeler, and all of it belongs to one call; only the fixed directions are shared.
 */
using System;
using System.Collections;

namespace Quillmar.Content;

/// <summary>
/// Darkens corners that little sky reaches. The model is filled into a coarse grid and every vertex feels
/// its way outwards through it: about a millisecond a model, and no lighting pass at run time.
/// </summary>
public static class Occlusion
{
    const int Cells = 30;
    static readonly Vector3[] directions = Directions();

    public static void Bake(Mesh mesh, float strength)
    {
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in mesh.Vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        var extent = high - low;
        // The longest side spans 30 cells, but no cell is smaller than 0.02: a model 0.3 long uses
        // only 15. The floor also keeps the divisions by cell valid.
        var cell = MathF.Max(0.02f, MathF.Max(extent.X, MathF.Max(extent.Y, extent.Z)) / Cells);
        // One spare cell on each side makes 32 along each axis.
        var filled = new BitArray((Cells + 2) * (Cells + 2) * (Cells + 2));
        Fill();

        // A corner is darker than the face it belongs to, so large faces are felt a little way in from their corners.
        var inside = new Vector4[mesh.Vertices.Length];
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var a = mesh.Vertices[mesh.Indices[i]].Position;
            var b = mesh.Vertices[mesh.Indices[i + 1]].Position;
            var c = mesh.Vertices[mesh.Indices[i + 2]].Position;
            var area = Vector3.Cross(b - a, c - a).Length();
            // Sums triangle centres weighted by area, with the weight in W. The cross product
            // gives twice the area, which cancels out in the division by W.
            for (var corner = 0; corner < 3; corner++)
                inside[mesh.Indices[i + corner]] += new Vector4((a + b + c) / 3, 1) * area;
        }

        for (var i = 0; i < mesh.Vertices.Length; i++)
        {
            ref var vertex = ref mesh.Vertices[i];
            var normal = vertex.Normal;
            var inwards = new Vector3(inside[i].X, inside[i].Y, inside[i].Z) / MathF.Max(inside[i].W, 1e-9f) - vertex.Position;
            // Moves at most halfway to the centre and at most 0.3 units, then 1.3 cells off the
            // surface, whose own cells are filled and would block every feeler.
            var from = vertex.Position + inwards * MathF.Min(0.5f, 0.3f / MathF.Max(inwards.Length(), 1e-6f)) + normal * cell * 1.3f;
            float blocked = 0, total = 0;
            foreach (var direction in directions)
            {
                var facing = Vector3.Dot(direction, normal);
                // Directions behind or almost along the surface would mostly strike the face
                // itself.
                if (facing < 0.15f)
                    continue;
                total += facing;
                // Feels at 0.7, 2.3, 3.9 and 5.5 cells. The first hit ends the feeler and counts
                // 1, 0.8, 0.6 or 0.4.
                for (var step = 0; step < 4; step++)
                    if (IsFilled(from + direction * cell * (0.7f + step * 1.6f)))
                    {
                        blocked += facing * (1 - step * 0.2f);
                        break;
                    }
            }
            // Half blocked at strength 1 gives a shade of 0.31; 0.6 is the darkest.
            var shade = Math.Clamp(blocked / total * 0.62f * strength, 0, 0.6f);
            // The top byte, the gloss, is carried over unchanged.
            vertex.Color = Vertex.PackColor(Tint.Shade(vertex.Paint, shade), (vertex.Color >> 24) / 255f);
        }

        void Fill()
        {
            for (var i = 0; i < mesh.Indices.Length; i += 3)
            {
                var a = mesh.Vertices[mesh.Indices[i]].Position;
                var b = mesh.Vertices[mesh.Indices[i + 1]].Position - a;
                var c = mesh.Vertices[mesh.Indices[i + 2]].Position - a;
                // Samples lie less than a cell apart along both edges, so the surface gets no
                // holes: 10 cells make 16 steps.
                var steps = (int)(MathF.Max(b.Length(), c.Length()) / cell * 1.5f) + 1;
                for (var u = 0; u <= steps; u++)
                    for (var v = 0; u + v <= steps; v++)
                        if (Index(a + b * u / steps + c * v / steps) is >= 0 and var index)
                            filled[index] = true;
            }
        }

        // Below the model lies the ground, which takes light away as well.
        bool IsFilled(Vector3 place) => place.Y < low.Y - cell * 0.5f || Index(place) is >= 0 and var index && filled[index];

        // The lowest corner falls into cell 1, inside the spare margin. Outside the grid the
        // answer is -1, which callers take as empty.
        int Index(Vector3 place)
        {
            var x = (int)((place.X - low.X) / cell + 1);
            var y = (int)((place.Y - low.Y) / cell + 1);
            var z = (int)((place.Z - low.Z) / cell + 1);
            return x < 0 || y < 0 || z < 0 || x >= Cells + 2 || y >= Cells + 2
                || z >= Cells + 2 ? -1 : (x * (Cells + 2) + y) * (Cells + 2) + z;
        }
    }

    static Vector3[] Directions()
    {
        var result = new Vector3[40];
        for (var i = 0; i < result.Length; i++)
        {
            // Equal steps in height, from 0.975 down to -0.975, cover equal areas of the sphere,
            // so no side is favoured.
            var y = 1 - (i + 0.5f) * 2 / result.Length;
            var (sin, cos) = MathF.SinCos(i * 2.399963f);
            result[i] = new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + new Vector3(0, y, 0);
        }
        return result;
    }
}
