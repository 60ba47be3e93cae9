using System;

namespace Quillmar.Engine;

/// <summary>
/// On a static function without parameters: it makes the asset of that name. Without a name, the function answers many:
/// an enumeration of pairs of a name and the function that makes it.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class AssetAttribute(string name = "") : Attribute
{
    public string Name { get; } = name;
}
