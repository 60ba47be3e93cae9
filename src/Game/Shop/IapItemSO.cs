/*
 * Finds products by id in a dictionary that is built from the list at the first request and then
 * kept, so the list must be complete by then.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>Everything that the shop and the offers sell.</summary>
public sealed class IapItemSO
{
    public List<IapItemConf> productConfs = [];

    Dictionary<string, IapItemConf>? m_DictProductConfs;

    public Dictionary<string, IapItemConf> GetProdConfDict() => m_DictProductConfs ??= productConfs.IndexBy(conf => conf.productId);
    public IapItemConf? GetProdConfById(string id) => GetProdConfDict().GetValueOrDefault(id);
}
