using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>How much the town has of a building material.</summary>
public class HometownPropertyItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtVal = null!;

    readonly RollingNumber m_Amount = new();

    public void SetValue(long val) => m_Amount.RollTo(m_TxtVal, val);
}
