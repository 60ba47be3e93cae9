using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Something that a duel or a place in the ranking pays.</summary>
public class BattleRewardItem : SceneComponent
{
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Label m_TxtValue = null!;

    public void SetInfo(int value) => m_TxtValue.Text = $"x{value}";

    /// <summary>Hidden if there is none.</summary>
    public void ShowIfAny(int value)
    {
        Object.SetActive(value > 0);
        SetInfo(value);
    }
}
