using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is left of a tree or of somebody's stamina. It hangs over the place.</summary>
public partial class BattleSlideBar : WorldUIBindPos
{
    const float ShowSeconds = 0.2f, FillSeconds = 0.3f, NewsSeconds = 0.9f, NewsHeight = 110;

    [Authored] public Image m_ImgFill = null!;

    /// <summary>Rises from the bar: what a blow did.</summary>
    [Authored] public Label m_TxtNews = null!;

    Tween? m_Filling;
    bool m_Showed;

    public void Show(float progress)
    {
        m_Filling?.Kill();
        m_ImgFill.FillAmount = progress;
        if (m_Showed)
            return;
        m_Showed = true;
        Transform.LocalScale = default;
        Transform.ScaleTo(1, ShowSeconds);
    }

    /// <param name="completed">Not called if another change comes before this one has ended.</param>
    public void SetProgress(float progress, Action? completed = null)
    {
        m_Filling?.Kill();
        m_Filling = Tweens.Value(m_ImgFill.FillAmount, progress, FillSeconds, share => m_ImgFill.FillAmount = share)
            .For(m_ImgFill).OnComplete(() => completed?.Invoke());
    }

    public void Tell(string news)
    {
        var text = m_TxtNews.Transform;
        Tweens.Kill(text);
        m_TxtNews.Text = news;
        m_TxtNews.Object.SetActive(true);
        (text.LocalPosition, text.LocalScale) = (default, new(0.4f));
        text.ScaleTo(1, ShowSeconds).Eased(Ease.OutBack);
        text.MoveLocalYTo(NewsHeight, NewsSeconds).Eased(Ease.OutQuad).OnComplete(() => m_TxtNews.Object.SetActive(false));
    }
}
