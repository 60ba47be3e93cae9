/*
 * Fades a picture in when its panel opens and out when it closes, tweening only the alpha. The
 * colour stored at init gives the alpha to rise to.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Darkens the screen softly.</summary>
public class MyMaskPanel : AbstractPanel
{
    const float FadeSeconds = 0.2f;

    [Authored] public RawImage m_BgImage = null!;

    Vector4 m_OriginColor;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_OriginColor = m_BgImage.Color;
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        // Starts clear, even if a closing fade was cut short.
        m_BgImage.Color = m_OriginColor with { W = 0 };
        Fade(m_OriginColor.W);
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        Fade(0);
    }

    void Fade(float alpha)
    {
        // A fade still running would write the same alpha.
        Tweens.Kill(m_BgImage);
        Tweens.Value(m_BgImage, static image => image.Alpha, static (image, value) => image.Alpha = value, alpha, FadeSeconds);
    }
}
