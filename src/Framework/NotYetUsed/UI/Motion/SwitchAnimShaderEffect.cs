using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Lets a picture grow from its corners to the middle, and go the same way. Its material says how; "Switch" is made for it.
/// </summary>
public class SwitchAnimShaderEffect : SceneComponent
{
    const float Gone = 0.46f, Whole = -0.1f;

    /// <summary>None: the one on the same object.</summary>
    [Authored] public RawImage? m_Image;
    [Authored] public Material? m_Material;
    [Authored] public float m_FadeInDuration = 1;
    [Authored] public float m_FadeOutDuration = 1;
    [Authored] public float m_Radium = 0.5f;

    protected override void OnCreated() => Show();
    protected override void OnLateFrame() => Show();

    void Show()
    {
        if (m_Material == null)
            return;
        m_Material.Set("_Radium", m_Radium);
        m_Image ??= Object.Get<RawImage>();
        m_Image?.Material = m_Material;
    }

    public void FadeIn(Run? callBack = null) => Fade(Gone, Whole, m_FadeInDuration, Ease.Linear, callBack);
    public void FadeOut(Run? callBack = null) => Fade(Whole, Gone, m_FadeOutDuration, Ease.InQuad, callBack);

    void Fade(float from, float to, float seconds, Ease ease, Run? callBack)
    {
        Tweens.Kill(this);
        m_Radium = from;
        Tweens.Value(this, static effect => effect.m_Radium, static (effect, value) => effect.m_Radium = value, to, seconds)
            .Eased(ease).OnComplete(() => callBack?.Invoke());
    }
}
