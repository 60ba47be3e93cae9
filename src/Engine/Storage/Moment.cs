using System;
using System.Collections.Generic;
using System.IO;
using System.Security.Cryptography;

namespace Quillmar.Engine;

/// <summary>Files by name as they were at one moment, in one file that tells whether it is whole.</summary>
static class Moment
{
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

    /// <summary>None if it is damaged.</summary>
    public static Dictionary<string, byte[]>? Read(byte[]? moment)
    {
        if (moment == null || moment.Length < SHA256.HashSizeInBytes ||
            !SHA256.HashData(moment.AsSpan(SHA256.HashSizeInBytes)).AsSpan().SequenceEqual(moment.AsSpan(0, SHA256.HashSizeInBytes)))
            return null;
        using var reader = new BinaryReader(new MemoryStream(moment));
        reader.BaseStream.Position = SHA256.HashSizeInBytes;
        Dictionary<string, byte[]> files = [];
        for (var count = reader.ReadInt32(); count > 0; count--)
            files.Add(reader.ReadString(), reader.ReadBytes(reader.ReadInt32()));
        return files;
    }
}
