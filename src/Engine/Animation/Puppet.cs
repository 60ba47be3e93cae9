using System;
using System.Collections.Generic;
using System.Numerics;

namespace Quillmar.Engine;

/// <summary>A picture as a puppet shows it: its middle at the frame's origin, y up, as large as stated.</summary>
public readonly record struct PlacedPicture(Picture Picture, Matrix3x2 Frame, Vector2 Size);

/// <summary>Plays a flat figure. Whoever shows it lets its time go on and draws its pictures.</summary>
public sealed class Puppet
{
    readonly PuppetModel model;
    readonly Dictionary<string, Picture?> replaced = [];
    readonly Dictionary<string, Matrix3x2> frames = [];
    readonly List<PlacedPicture> pictures = [];
    string skin = "";
    bool isPlaced;

    public Puppet(PuppetModel model) => this.model = model;

    /// <summary>A new skin also ends what is played.</summary>
    public string Skin
    {
        get => skin;
        set
        {
            if (!model.Skins.ContainsKey(value))
                EngineLog.Warning($"A puppet has no skin called {value}");
            (skin, Current, isPlaced) = (value, null, false);
        }
    }

    public PuppetPlay? Current { get; private set; }

    /// <summary>In place of whatever was played; the movement's start is shown at once.</summary>
    public PuppetPlay Play(string name, bool loops)
    {
        var move = Array.Find(model.Moves, move => move.Name == name)
            ?? throw new ArgumentException($"A puppet has no movement called {name}");
        isPlaced = false;
        return Current = new(this, move, loops);
    }

    /// <summary>Shows another picture wherever the slot shows one, as large as that. None: back to its own.</summary>
    public void Replace(string slot, Picture? picture)
    {
        replaced[slot] = picture;
        isPlaced = false;
    }

    public void Advance(float seconds)
    {
        if (Current == null)
            return;
        isPlaced = false;
        Current.Advance(seconds);
    }

    /// <summary>From the hindmost to the foremost. The list is good until the puppet moves on.</summary>
    public IReadOnlyList<PlacedPicture> Pictures
    {
        get
        {
            if (!isPlaced)
                Place();
            return pictures;
        }
    }

    void Place()
    {
        isPlaced = true;
        pictures.Clear();
        foreach (var bone in model.Bones)
        {
            var key = Current?.KeyOf(bone.Name) ?? default;
            frames[bone.Name] = Matrix3x2.CreateScale(1 + key.Growth.X, 1 + key.Growth.Y)
                * Matrix3x2.CreateRotation((bone.Turn + key.Turn.Z) * MathF.PI / 180)
                * Matrix3x2.CreateTranslation(bone.X + key.Shift.X, bone.Y + key.Shift.Y)
                * (bone.Parent == null ? Matrix3x2.Identity : frames[bone.Parent]);
        }
        foreach (var slot in model.Slots)
            if ((Current == null ? slot.Picture : Current.PictureOf(slot)) is { } name && Find(name) is { } picture)
                pictures.Add(new(replaced.GetValueOrDefault(slot.Name) ?? picture, frames[slot.Bone], new(picture.Width, picture.Height)));
    }

    Picture? Find(string name) =>
        model.Skins.GetValueOrDefault(skin)?.GetValueOrDefault(name) ?? model.Skins.GetValueOrDefault("")?.GetValueOrDefault(name);
}
