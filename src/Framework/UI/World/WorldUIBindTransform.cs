using Quillmar.Engine;

namespace Tolvane;

/// <summary>Hangs over a thing of the world, wherever it goes. When the thing is gone, it stays where it was.</summary>
public class WorldUIBindTransform : WorldUI
{
    Transform? m_FollowObject;

    public Transform? followTransform
    {
        get => m_FollowObject;
        set
        {
            m_FollowObject = value;
            Bind();
        }
    }

    protected override void OnWorldUIBinding() => m_Binding.Set(targetUI, m_FollowObject, uiOffset, worldOffset);
    protected override bool IsNeedUpdate() => m_FollowObject != null && IsInView(m_Binding.followed + worldOffset);
}
