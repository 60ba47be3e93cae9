using System;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Offers the values of a type's public fields for a text field of a layout.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class String2Enum : Attribute
{
    /// <summary>In the order of their declaration; none if they could not be read.</summary>
    public string[]? List { get; }

    public String2Enum(Type type)
    {
        try
        {
            List = [.. type.GetFields().Select(field => field.GetValue(null)!.ToString()!)];
        }
        catch (Exception exception)
        {
            Log.e(exception);
        }
    }
}
