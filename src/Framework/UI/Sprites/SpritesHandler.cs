using Quillmar.Engine;

namespace Tolvane;

/// <summary>Looks pictures up in several sets; the last one goes first.</summary>
public sealed class SpritesHandler
{
    SpritesData?[] m_SpritesData = [];

    public void SetData(params SpritesData?[] data) => m_SpritesData = data;

    public Picture? FindSprite(string spriteName)
    {
        for (var i = m_SpritesData.Length - 1; i >= 0; i--)
            if (m_SpritesData[i]?.Find(spriteName) is { } sprite)
                return sprite;
        return null;
    }
}
