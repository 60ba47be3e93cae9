using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The amount over a heap of money.</summary>
public class MoneyBubble : SceneComponent
{
    public Vector3 followPosition;

    public void UpdateInfo(long money) { }
}
