using System.Collections.Generic;

namespace Tolvane;

public static class ABUnitHelper
{
    /// <summary>The bundles that the new table has in a newer version; with those that the old one lacks, if wanted.</summary>
    public static List<ABUnit>? CalculateLateList(AssetDataTable? oldTable, AssetDataTable? newTable, bool addNew)
    {
        if (oldTable == null || newTable == null)
            return null;
        var late = new List<ABUnit>();
        var units = newTable.GetAllABUnit();
        for (var i = units.Count - 1; i >= 0; i--)
        {
            var known = oldTable.GetABUnit(units[i].abName);
            if (known == null ? addNew : known.md5 != units[i].md5 && known.buildTime < units[i].buildTime)
                late.Add(units[i]);
        }
        return late;
    }
}
