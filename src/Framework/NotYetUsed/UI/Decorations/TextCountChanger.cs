using Quillmar.Engine;

namespace Tolvane;

/// <summary>A number that pops when it changes.</summary>
public class TextCountChanger : SceneComponent
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Label? m_Label;

    int m_Count = -1;
    Tween? m_Tweener;

    /// <summary>The first one never pops.</summary>
    public void SetCount(int count, bool anim)
    {
        m_Label ??= Object.Get<Label>()!;
        if (m_Count > 0 && anim)
            Pop(m_Label.Transform);
        m_Count = count;
        m_Label.Text = $"{count}";
    }

    void Pop(Transform label)
    {
        m_Tweener?.Kill();
        m_Tweener = Tweens.Sequence().Append(label.ScaleTo(1.2f, 0.3f)).Append(label.ScaleTo(1, 0.2f));
    }
}
