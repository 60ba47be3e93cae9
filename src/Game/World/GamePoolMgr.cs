using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Things that fly from the player to a place: coins, gems and logs, used again and again.</summary>
public sealed class GamePoolMgr : TSingleton<GamePoolMgr>
{
    public void Init() { }

    public SceneObject? GetPrefab(string name) => null;

    public SceneObject? AllocateObj(string prefabName) => null;
}
