using System;
using System.Collections.Generic;
using System.IO;
using System.Security.Cryptography;
using System.Text.RegularExpressions;

namespace Quillmar.Engine;

/// <summary>Files by name as they were at one moment, in one file that tells whether it is whole.</summary>
static partial class Moment
{
    /// <summary>
    /// All that the game ever saves: the preferences, and roots by the number of their class, or by its full name while they are
    /// not locked. A player may have the file from somebody else, and any other name could lead to any file of his.
    /// </summary>
    [GeneratedRegex(@"^(preferences\.json|cache/(-?[0-9]{1,10}|Quillmar(\.[A-Z][A-Za-z]{1,30}){1,4})[0-9a-z_]{0,20})\z")]
    private static partial Regex Names { get; }

    /// <summary>The game has one for each root, and the preferences.</summary>
    const int MostFiles = 100;

    /// <summary>Ten times as much as the richest player has. Each save writes all again, also what only a newer release knows.</summary>
    const int MostBytes = 8 << 20;

    public static bool IsName(string name) => Names.IsMatch(name);

    public static byte[] Write(Dictionary<string, byte[]> files)
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(stackalloc byte[SHA256.HashSizeInBytes]);
        writer.Write(files.Count);
        foreach (var (name, content) in files)
        {
            writer.Write(name);
            writer.Write(content.Length);
            writer.Write(content);
        }
        var moment = stream.ToArray();
        SHA256.HashData(moment.AsSpan(SHA256.HashSizeInBytes), moment);
        return moment;
    }

    /// <summary>Throws if it is damaged, or nothing that the game has written: anybody can compute the checksum.</summary>
    public static Dictionary<string, byte[]> Read(byte[] moment)
    {
        if (moment.Length > MostBytes)
            throw new InvalidDataException("it is longer than any saved game");
        if (moment.Length < SHA256.HashSizeInBytes ||
            !SHA256.HashData(moment.AsSpan(SHA256.HashSizeInBytes)).AsSpan().SequenceEqual(moment.AsSpan(0, SHA256.HashSizeInBytes)))
            throw new InvalidDataException("its checksum is wrong");
        var stream = new MemoryStream(moment) { Position = SHA256.HashSizeInBytes };
        using var reader = new BinaryReader(stream);
        Dictionary<string, byte[]> files = [];
        var count = reader.ReadInt32();
        if (count > MostFiles)
            throw new InvalidDataException("it holds more files than the game has");
        while (stream.Position < stream.Length)
        {
            var (name, length) = (reader.ReadString(), reader.ReadInt32());
            if (!IsName(name))
                throw new InvalidDataException("it names a file that is no part of a saved game");
            if (length < 0 || length > stream.Length - stream.Position)
                throw new InvalidDataException($"the length of {name} cannot be");
            files.Add(name, reader.ReadBytes(length));
        }
        return files.Count == count ? files : throw new InvalidDataException("it holds more or fewer files than it says");
    }
}
