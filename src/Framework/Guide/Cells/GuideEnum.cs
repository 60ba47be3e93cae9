using System;

namespace Tolvane;

/// <summary>Members of enumerations that the tables name: "Quillmar.Game.EventID" and "OnMgrHire".</summary>
public static class GuideEnum
{
    /// <summary>-1, and an error in the log, if there is no such member.</summary>
    public static int Read(object? typeName, object? member)
    {
        var number = -1;
        ERunner.Run(() =>
        {
            var type = CustomExtensions.GetTypeByName($"{typeName}");
            number = type is { IsEnum: true } ? (int)Enum.Parse(type, $"{member}")
                : throw new ArgumentException($"There is no enumeration {typeName}");
        });
        return number;
    }
}
