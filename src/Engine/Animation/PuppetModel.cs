using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A joint of a puppet, seen from its parent: moved in canvas units, y up, turned in degrees.</summary>
public sealed record PuppetBone(string Name, string? Parent = null, float X = 0, float Y = 0, float Turn = 0);

/// <summary>Holds a picture, by its middle, on a bone. The skin says what the picture of that name looks like.</summary>
public sealed record PuppetSlot(string Name, string Bone, string? Picture);

/// <summary>A slot's pictures in the course of a movement, each from its moment on; before the first it shows its own.</summary>
public sealed record PuppetPictures(string Slot, params (float At, string? Picture)[] Keys);

/// <summary>
/// How a puppet's bones move, pictures change and what is told meanwhile. All moments lie from 0 to 1.
/// </summary>
public sealed record PuppetMove(string Name, ObjectClip Bones)
{
    public PuppetPictures[] Pictures { get; init; } = [];
    public (float At, string Name)[] Events { get; init; } = [];
}

/// <summary>
/// A figure in one plane, such as a chest that opens: pictures on bones, drawn in the order of the slots. Skins are
/// pictures by name; what a skin lacks is taken from the one called "". A <see cref="Puppet"/> plays it.
/// </summary>
public sealed record PuppetModel(PuppetBone[] Bones, PuppetSlot[] Slots, PuppetMove[] Moves,
    IReadOnlyDictionary<string, IReadOnlyDictionary<string, Picture>> Skins) : IShared;
