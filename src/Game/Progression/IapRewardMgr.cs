using Tolvane;

namespace Quillmar.Game;

/// <summary>Gives the player what he bought.</summary>
public sealed partial class IapRewardMgr : TSingleton<IapRewardMgr>
{
    public void Init() { }
}
