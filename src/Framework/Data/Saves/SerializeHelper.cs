using System;
using System.IO;
using System.IO.Compression;
using System.Text;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Records as JSON files, encrypted if wanted. What cannot be written or read is logged and answered with false or none.</summary>
public static class SerializeHelper
{
    /// <summary>Fifty times as much as the richest player has.</summary>
    const int LongestSave = 16 << 20;

    /// <summary>The old file stays until the new one is safely there.</summary>
    public static bool SerializeJson(string? path, object? obj, bool encrypt)
    {
        if (string.IsNullOrEmpty(path) || obj == null)
        {
            Log.w(obj == null ? "SerializeJson obj is Null." : "SerializeJson Without Valid Path.");
            return false;
        }
        return WriteText(path, RecordJson.Write(obj), encrypt);
    }

    static bool WriteText(string path, string json, bool encrypt) => Try("SerializeJson", () =>
    {
        SafeFile.Write(path, Encoding.UTF8.GetBytes(encrypt ? Lock(json) : json));
        return path;
    }) != null;

    /// <summary>A damaged file is kept aside; the one before it is used if there is one.</summary>
    public static T? DeserializeJson<T>(string? path, bool encrypt, DataDirtyRecorder? recorder = null) where T : class
    {
        if (string.IsNullOrEmpty(path) || !SafeFile.Exists(path))
        {
            Log.e(string.IsNullOrEmpty(path) ? "DeserializeJson Without Valid Path." : "DeserializeJson fileInfo not exists.");
            return null;
        }
        return SafeFile.Read(path, content => FromText<T>(Encoding.UTF8.GetString(content), encrypt, recorder));
    }

    /// <summary>Closes the stream.</summary>
    public static T? DeserializeJson<T>(Stream? stream, bool encrypt) where T : class => Try("DeserializeJson", () =>
    {
        using var reader = new StreamReader(stream ?? throw new ArgumentNullException(nameof(stream)));
        return reader.ReadToEnd() is { Length: > 0 } text ? FromText<T>(text, encrypt) : null;
    });

    /// <summary>From the files that the game ships with, or what replaces them.</summary>
    public static T? DeserializeJsonRelativePath<T>(string? path, bool encrypt) where T : class
    {
        if (!string.IsNullOrEmpty(path))
            return FileMgr.S.ReadSync(path) is { } content ? DeserializeJson<T>(new MemoryStream(content), encrypt) : null;
        Log.w("DeserializeJson Without Valid Path.");
        return null;
    }

    /// <summary>Closes the stream. None if it holds anything but such an object.</summary>
    public static T? DeserializeBinary<T>(Stream? stream) where T : class => Try("DeserializeBinary", () =>
    {
        using (stream)
            return BinaryRecords.Read<T>(stream ?? throw new ArgumentNullException(nameof(stream)));
    });

    public static bool SerializeBinary(string path, object obj) => Try("SerializeBinary", () =>
    {
        SafeFile.Write(path, BinaryRecords.Write(obj));
        return path;
    }) != null;

    internal static string ToText(object record, bool encrypt) => encrypt ? Lock(RecordJson.Write(record)) : RecordJson.Write(record);

    internal static string Lock(string json) => EncryptUtil.AesStr(json, AppConfig.S.saveKeyText, AppConfig.S.saveIvText);

    /// <summary>A tenth as long.</summary>
    internal static string LockBriefly(string json)
    {
        var packed = new MemoryStream();
        using (var writer = new StreamWriter(new DeflateStream(packed, CompressionLevel.Fastest)))
            writer.Write(json);
        return Lock(Convert.ToBase64String(packed.ToArray()));
    }

    internal static string Unlock(string text)
    {
        var json = EncryptUtil.UnAesStr(text, AppConfig.S.saveKeyText, AppConfig.S.saveIvText);
        return json.StartsWith('{') ? json : Unpack(Convert.FromBase64String(json));
    }

    static string Unpack(byte[] packed)
    {
        using var stream = new DeflateStream(new MemoryStream(packed), CompressionMode.Decompress);
        var json = new byte[LongestSave];
        var length = stream.ReadAtLeast(json, json.Length, throwOnEndOfStream: false);
        return length < json.Length ? Encoding.UTF8.GetString(json, 0, length) : throw new InvalidDataException("it is too long");
    }

    /// <summary>Throws if the text is damaged.</summary>
    internal static T FromText<T>(string text, bool encrypt, DataDirtyRecorder? recorder = null) =>
        RecordJson.Read<T>(encrypt ? Unlock(text) : text, recorder);

    static T? Try<T>(string what, Func<T?> work) where T : class
    {
        try
        {
            return work();
        }
        catch (Exception exception)
        {
            Log.e(exception);
            Log.w(what + " Failed!");
            return null;
        }
    }
}
