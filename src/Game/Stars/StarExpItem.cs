using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The star experience that a button brings.</summary>
public class StarExpItem : SceneComponent
{
    [Authored] public Transform m_ExpIconRoot = null!;
    [Authored] public Label m_TxtCount = null!;

    /// <summary>Where the stars fly off.</summary>
    public Transform transIcon => m_ExpIconRoot;

    public void SetExp(int count)
    {
        Object.SetActive(count > 0);
        m_TxtCount.Text = $"+{count}";
    }
}
