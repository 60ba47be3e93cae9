using Tolvane;

namespace Quillmar.Game;

/// <summary>Gives the player what he bought.</summary>
public sealed partial class IapRewardMgr : TSingleton<IapRewardMgr>
{
    bool m_IsSubscribed;

    public bool IsSubscribed => m_IsSubscribed;

    public void Init() => m_IsSubscribed = false;
}
