using System;

namespace Tolvane;

/// <summary>On a row class: the name of its file, if that is not the name of the class without "TD".</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TableAttribute(string fileName) : Attribute
{
    public string FileName { get; } = fileName;
}
