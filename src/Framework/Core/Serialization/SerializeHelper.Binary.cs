using System;
using System.IO;
using Quillmar.Engine;

namespace Tolvane;

public static partial class SerializeHelper
{
    /// <summary>The object with all that it refers to, in the format [MS-NRBF].</summary>
    public static bool SerializeBinary(string? path, object? obj)
    {
        if (string.IsNullOrEmpty(path) || obj == null)
        {
            Log.w("SerializeBinary Failed!");
            return false;
        }
        try
        {
            var content = new MemoryStream();
            BinaryGraphWriter.Write(content, obj);
            SafeFile.Write(path, content.GetBuffer().AsSpan(0, (int)content.Length));
            return true;
        }
        catch (Exception exception)
        {
            Log.e(exception);
            return false;
        }
    }

    /// <summary>
    /// An object of the type if the stream holds one; the bare record of what it holds, if that is of another class; none,
    /// and a line in the log, if it cannot be read. Closes the stream.
    /// </summary>
    public static object? DeserializeBinary(Stream? stream, Type type)
    {
        if (stream == null)
        {
            Log.w("DeserializeBinary Failed!");
            return null;
        }
        using (stream)
            try
            {
                return BinaryGraphReader.Read(stream, type);
            }
            catch (Exception exception)
            {
                Log.e(exception);
                return null;
            }
    }
}
