namespace Quillmar.Game;

public sealed partial class RailAroundItemCtrller
{
    /// <summary>Makes it as strong as that, and whole.</summary>
    public void SetOverrideHp(float hp) => m_MaxHp = curHp = hp;
}
