using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows a picture that is another one in each language: the language table has its name.</summary>
public class AutoTranslationImg : AutoTranslation
{
    [Authored] public SpritesData m_Atlas = null!;
    /// <summary>None: the one on the same object.</summary>
    [Authored] public Image? m_Img;

    public override void Translate()
    {
        m_Img ??= Object.Get<Image>();
        if (m_Img == null)
        {
            Log.e("Not Find Image Componment On:" + Object.Name);
            return;
        }
        if (m_Atlas.Find(Words) is not { } sprite)
            return;
        m_Img.Picture = sprite;
        m_Img.SetNaturalSize();
    }
}
