using Quillmar.Engine;

namespace Tolvane;

/// <summary>How a pool hides the scene objects that lie in it.</summary>
public interface IGameObjectPoolStrategy
{
    void ProcessContainer(SceneObject container);
    void OnAllocate(SceneObject instance);
    void OnRecycle(SceneObject instance);
}

/// <summary>They hang below a root that is switched off.</summary>
public sealed class DefaultPoolStrategy : TSingleton<DefaultPoolStrategy>, IGameObjectPoolStrategy
{
    public void ProcessContainer(SceneObject container) => container.SetActive(false);
    public void OnAllocate(SceneObject instance) { }
    public void OnRecycle(SceneObject instance) { }
}

/// <summary>They stay switched on, on a layer that is not drawn: showing them again costs less.</summary>
public sealed class UIPoolStrategy : TSingleton<UIPoolStrategy>, IGameObjectPoolStrategy
{
    public void ProcessContainer(SceneObject container) => container.SetLayerBelow(LayerDefine.LAYER_HIDE_UI);
    public void OnAllocate(SceneObject instance) => instance.SetLayerBelow(LayerDefine.LAYER_UI);
    public void OnRecycle(SceneObject instance) => instance.SetLayerBelow(LayerDefine.LAYER_HIDE_UI);
}
