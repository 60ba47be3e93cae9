using System;
using System.Reflection;

namespace Quillmar.Engine;

/// <summary>
/// On a static function without parameters: it makes the asset of that name. Without a name, the function answers many:
/// an enumeration of pairs of a name and the function that makes it.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public class AssetAttribute(string name = "") : Attribute
{
    public string Name { get; } = name;

    // Other marks can make something else of what the function answers.

    public virtual Type TypeOf(MethodInfo function) => function.ReturnType;
    public virtual object Make(MethodInfo function) => Call(function);

    protected internal static object Call(MethodInfo function, params object[] values) =>
        function.Invoke(null, BindingFlags.DoNotWrapExceptions, null, values, null)!;
}
