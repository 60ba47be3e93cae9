using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Flickers through a few pictures when it appears; the last one stays.</summary>
public class UITweenSprite : SceneComponent
{
    const int Changes = 30;

    [Authored] public List<Picture> m_LstSprite = [];
    /// <summary>None: that on its own object.</summary>
    [Authored] public Image? m_ImgThis;
    [Authored] public float m_Duration = 0.1f;

    Picture? m_SpriteOriginal;
    int m_TimeId = -1;

    protected override void OnEnabled()
    {
        m_ImgThis ??= Object.Get<Image>();
        m_SpriteOriginal = m_ImgThis?.Picture;
        Timer.S.Cancel(m_TimeId);
        m_TimeId = Timer.S.Post2Really(_ => m_ImgThis?.Picture = UtilTools.GetRandomLItem(m_LstSprite), m_Duration, Changes);
    }

    protected override void OnDisabled()
    {
        m_ImgThis?.Picture = m_SpriteOriginal;
        Timer.S?.Cancel(m_TimeId);
        m_TimeId = -1;
    }
}
