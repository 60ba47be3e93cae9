/*
 * Holds the configurations of the buildings and finds them by id through a dictionary that the
 * first lookup builds.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>The buildings of the hometown.</summary>
public sealed class HometownBuildingSO
{
    public List<HometownBuildConf> buildConfs = [];

    Dictionary<int, HometownBuildConf>? m_DictBuildConfs;

    public HometownBuildConf? GetBuildConfById(int id) => (m_DictBuildConfs ??= buildConfs.IndexBy(conf => conf.id)).GetValueOrDefault(id);
}
