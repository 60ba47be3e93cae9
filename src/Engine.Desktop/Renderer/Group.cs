using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Quillmar.Engine.Desktop;

/// <summary>What makes copies of a model alike, so that one draw shows them all.</summary>
readonly record struct Likeness(Type Kind, Mesh Mesh, Material Material, bool CastsShadow, uint RenderingLayers);

/// <summary>
/// All copies of one model that look alike. Their placements lie side by side: those that only the camera sees, those in
/// both spaces, those that only cast a shadow.
/// </summary>
abstract class Group(Likeness likeness, ModelBuffer model)
{
    protected const byte InCamera = 1, InSun = 2;

    public readonly Mesh Mesh = likeness.Mesh;
    public readonly Material Material = likeness.Material;
    public readonly bool CastsShadow = likeness.CastsShadow;
    public readonly uint RenderingLayers = likeness.RenderingLayers;
    public readonly Likeness Likeness = likeness;
    public readonly Surface Surface = Surfaces.Of(likeness.Material);
    public readonly ModelBuffer Model = model;

    public int Members { get; protected set; }
    public int BonesEach { get; protected init; } = 1;

    /// <summary>The first placement and the number of copies, for the camera and for the shadow map.</summary>
    public (int First, int Count) Seen, Shading;

    /// <summary>Of those that are seen.</summary>
    public Detail Detail { get; protected set; }

    public abstract void Collect(in Sight sight, Placements places);

    /// <summary>Any of its members does.</summary>
    public abstract bool StandsOn(uint layers);

    protected byte Look(in Sight sight, uint layer, Vector4 ball)
    {
        if ((layer & sight.Layers) == 0)
            return 0;
        var middle = new Vector3(ball.X, ball.Y, ball.Z);
        var seen = sight.Camera.Touches(middle, ball.W) ? InCamera : (byte)0;
        if (CastsShadow && sight.HasShadows && sight.SeesShadowOf(middle, ball.W))
            seen |= InSun;
        return seen;
    }

    /// <summary>Passes on the copies that are seen or cast a shadow, in their three runs.</summary>
    protected void Sort(ReadOnlySpan<Placement> places, ReadOnlySpan<byte> looks, Placements stream)
    {
        var onlyCamera = looks.Count(InCamera);
        var both = looks.Count((byte)(InCamera | InSun));
        var onlySun = looks.Count(InSun);
        Seen = (stream.Count, onlyCamera + both);
        Shading = (stream.Count + onlyCamera, both + onlySun);
        var room = stream.Take(onlyCamera + both + onlySun);
        (onlyCamera, both, onlySun) = (0, onlyCamera, onlyCamera + both);
        for (var i = 0; i < looks.Length; i++)
            if (looks[i] == InCamera)
                room[onlyCamera++] = places[i];
            else if (looks[i] == InSun)
                room[onlySun++] = places[i];
            else if (looks[i] != 0)
                room[both++] = places[i];
    }
}

/// <summary>A list of placements that is filled anew for each picture.</summary>
sealed class Placements
{
    Placement[] items = new Placement[1024];

    public int Count { get; private set; }
    public ReadOnlySpan<Placement> All => items.AsSpan(0, Count);

    public void Clear() => Count = 0;

    public Span<Placement> Take(int count)
    {
        if (Count + count > items.Length)
            Array.Resize(ref items, Math.Max(items.Length * 2, Count + count));
        Count += count;
        return items.AsSpan(Count - count, count);
    }
}

/// <summary>Things that keep their place until something moves them: they cost a glance at their ball.</summary>
sealed class ModelGroup(Likeness likeness, ModelBuffer model) : Group(likeness, model)
{
    ModelMemory[] members = new ModelMemory[4];
    Placement[] places = new Placement[4];
    Vector4[] balls = new Vector4[4];
    uint[] layers = new uint[4];
    byte[] seen = new byte[4];

    public int Add(ModelMemory member)
    {
        if (Members == members.Length)
        {
            Array.Resize(ref members, Members * 2);
            Array.Resize(ref places, Members * 2);
            Array.Resize(ref balls, Members * 2);
            Array.Resize(ref layers, Members * 2);
            Array.Resize(ref seen, Members * 2);
        }
        members[Members] = member;
        return Members++;
    }

    public void Remove(int index)
    {
        Members--;
        members[index] = members[Members];
        places[index] = places[Members];
        balls[index] = balls[Members];
        layers[index] = layers[Members];
        members[index].Index = index;
        members[Members] = null!;
    }

    public void Put(int index, in Matrix4x4 frame, Vector4 tint, uint layer)
    {
        places[index] = new(frame, tint);
        var (middle, radius) = Mesh.Reach;
        // What has shrunk to nothing is not worth a copy.
        var scale = Frustum.LargestScale(frame);
        balls[index] = new(Vector3.Transform(middle, frame), scale > 0 ? radius * scale : float.NegativeInfinity);
        layers[index] = layer;
    }

    public override bool StandsOn(uint layers)
    {
        for (var i = 0; i < Members; i++)
            if ((this.layers[i] & layers) != 0)
                return true;
        return false;
    }

    public override void Collect(in Sight sight, Placements stream)
    {
        for (var i = 0; i < Members; i++)
            seen[i] = Look(sight, layers[i], balls[i]);
        Sort(places, seen.AsSpan(0, Members), stream);
    }
}

/// <summary>People and animals: their bones are only placed when someone sees them.</summary>
sealed class FigureGroup : Group
{
    public readonly List<FigureMemory> Figures = [];

    public FigureGroup(Likeness likeness, ModelBuffer model) : base(likeness, model)
    {
        var last = 0;
        foreach (var vertex in Mesh.Vertices)
            last = Math.Max(last, (int)(vertex.Facing >> 24));
        BonesEach = last + 1;
    }

    public void Add(FigureMemory figure)
    {
        Figures.Add(figure);
        Members++;
    }

    public void Remove(FigureMemory figure)
    {
        Figures.Remove(figure);
        Members--;
    }

    public override bool StandsOn(uint layers) => Figures.Exists(figure => (figure.Layer & layers) != 0);

    public override void Collect(in Sight sight, Placements stream)
    {
        Seen = (stream.Count, 0);
        Shading = (stream.Count, 0);
        Detail = sight.IsFromAfar ? Detail.FromAfar : Detail.Full;
        foreach (var figure in Figures)
            figure.Look = Look(sight, figure.Layer, figure.Ball);
        Seen.Count = Place(InCamera, stream);
        Shading.First = stream.Count;
        var both = Place(InCamera | InSun, stream);
        Seen.Count += both;
        Shading.Count = both + Place(InSun, stream);
    }

    int Place(int look, Placements stream)
    {
        var count = 0;
        foreach (var figure in Figures)
            if (figure.Look == look)
            {
                figure.Place(stream.Take(BonesEach));
                count++;
            }
        return count;
    }
}

/// <summary>Particles and grass: asked for their places only when someone sees some of them, and then looked at one by one.</summary>
sealed class SwarmGroup(Likeness likeness, ModelBuffer model) : Group(likeness, model)
{
    /// <summary>The wind moves blades out of their ball.</summary>
    const float Sway = 0.1f;

    readonly List<Placement> asked = [];
    readonly List<byte> looks = [];

    public readonly List<SwarmMemory> Swarms = [];

    public void Add(SwarmMemory swarm)
    {
        Swarms.Add(swarm);
        Members++;
    }

    public void Remove(SwarmMemory swarm)
    {
        Swarms.Remove(swarm);
        Members--;
    }

    public override bool StandsOn(uint layers) => Swarms.Exists(swarm => (swarm.Renderer.LayerBit & layers) != 0);

    public override void Collect(in Sight sight, Placements stream)
    {
        asked.Clear();
        foreach (var swarm in Swarms)
        {
            var (middle, radius) = swarm.Renderer.Reach;
            if (Look(sight, swarm.Renderer.LayerBit, new(middle, radius)) != 0)
                Guard.Run((swarm.Renderer, asked), static call => call.Renderer.Place(call.asked));
        }
        looks.Clear();
        var ball = Mesh.Reach;
        foreach (ref var place in CollectionsMarshal.AsSpan(asked))
            looks.Add(Look(sight, sight.Layers, place.Carry(ball.Middle, ball.Radius + Sway)));
        Sort(CollectionsMarshal.AsSpan(asked), CollectionsMarshal.AsSpan(looks), stream);
    }
}
