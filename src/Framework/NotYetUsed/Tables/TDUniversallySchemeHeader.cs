using System.Collections.Generic;

namespace Tolvane;

/// <summary>A number for each field of a table, by the field's name.</summary>
public sealed class TDUniversallySchemeHeader
{
    public readonly Dictionary<string, int> fieldTypeIndex = [];

    /// <summary>0 for a field that it does not know.</summary>
    public int GetFieldTypeIndex(string fieldName) => fieldTypeIndex.GetValueOrDefault(fieldName);
}
