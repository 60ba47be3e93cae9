/*
 * Finds a building's configuration by id, through an index built from the list at the first
 * lookup.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The buildings of the hometown.</summary>
public sealed class HometownBuildingSO
{
    public List<HometownBuildConf> buildConfs = [];

    /// <summary>
    /// Once built it is kept: entries added to the list later are not found.
    /// </summary>
    Dictionary<int, HometownBuildConf>? m_DictBuildConfs;

    public HometownBuildConf? GetBuildConfById(int id) => (m_DictBuildConfs ??= ById()).GetValueOrDefault(id);

    Dictionary<int, HometownBuildConf> ById()
    {
        var byId = new Dictionary<int, HometownBuildConf>();
        // Of entries sharing an id, the first stays.
        foreach (var conf in buildConfs)
            if (!byId.TryAdd(conf.id, conf))
                Log.e("conf error, there's a same type prod");
        return byId;
    }
}
