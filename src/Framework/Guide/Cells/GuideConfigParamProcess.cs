using System;
using System.Globalization;

namespace Tolvane;

public static class GuideConfigParamProcess
{
    /// <summary>The arguments of an item, which are parted by commas. "#0" stands for the first of the row's common values.</summary>
    public static object?[]? ProcessParam(string? paramMsg, object?[]? commonParams) =>
        string.IsNullOrEmpty(paramMsg) ? null : Array.ConvertAll(paramMsg.Split(','),
            piece => commonParams != null && piece.StartsWith('#') ? Common(piece, commonParams, paramMsg) : piece);

    static object? Common(string piece, object?[] commonParams, string paramMsg)
    {
        if (int.TryParse(piece.AsSpan(1), NumberStyles.None, CultureInfo.InvariantCulture, out var index) && index < commonParams.Length)
            return commonParams[index];
        Log.w("Invalid Param For Process:" + paramMsg);
        return null;
    }
}
