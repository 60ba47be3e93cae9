using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Lets one effect of flying money serve every currency.</summary>
public sealed class EffMoneyColorCtrller : SceneComponent
{
    [Authored] public ParticleSystem ps = null!;

    public void SetColor(Vector4 color) => ps.Tint = color;
}
