using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Things that fly from the player to a place: coins, gems and logs, used again and again.</summary>
public sealed class GamePoolMgr : TSingleton<GamePoolMgr>
{
    readonly Dictionary<string, SceneObject> m_DicPrefabName = [];

    public void Init()
    {
        foreach (var name in (string[])["Pre_Cash", "Pre_Gem", "Pre_Wood3"])
            AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(name, (template, _) =>
            {
                if (template != null)
                    m_DicPrefabName.TryAdd(name, template);
            });
    }

    public SceneObject? GetPrefab(string name) => m_DicPrefabName.GetValueOrDefault(name);

    /// <summary>None if it is not loaded. Give it back to the <see cref="Clones"/>.</summary>
    public SceneObject? AllocateObj(string prefabName) => GetPrefab(prefabName) is { } template ? Clones.Take(template) : null;
}
