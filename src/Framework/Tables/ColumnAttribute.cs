using System;

namespace Tolvane;

/// <summary>For a column of a base class that stands behind some of the derived class's own: its number in the table, from 0.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ColumnAttribute(int index) : Attribute
{
    public int Index => index;
}
