using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps the cameras that film models so far from each other that none sees the model of another.</summary>
public sealed class ModelShow3DMgr : TMonoSingleton<ModelShow3DMgr>
{
    const int ModelLayer = 9, m_OffsetX = 100;

    int m_NextCount;

    public void AddModelShow(ModelShow3D target)
    {
        target.cameraRoot.SetParent(Transform);
        target.cameraRoot.Position = RequestNextPosition();
        target.cameraRoot.LocalScale = Vector3.One;
        Object.SetLayerBelow(ModelLayer);
    }

    public Vector3 RequestNextPosition()
    {
        m_NextCount = Transform.ChildCount == 1 ? 1 : m_NextCount + 1;
        return new(m_NextCount * m_OffsetX, 0, 0);
    }
}
