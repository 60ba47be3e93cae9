using System.Collections.Generic;

namespace Tolvane;

/// <summary>Knows the ads and the spots for them.</summary>
public sealed class AdsMgr : TSingleton<AdsMgr>
{
    internal readonly Dictionary<string, AdInterface> interfaces = [];
    internal readonly Dictionary<string, (AdPlacement Placement, string Interface)> placements = [];

    public AdInterface? GetAdInterface(string name) => interfaces.GetValueOrDefault(name);
    public AdPlacement? GetAdPlacement(string id) => placements.GetValueOrDefault(id).Placement;

    public AdInterface? GetAdInterfaceByPlacementID(string id, int index)
    {
        if (placements.TryGetValue(id, out var placement))
            return GetAdInterface(placement.Interface);
        Log.e("Not Find Placement:" + id);
        return null;
    }
}
