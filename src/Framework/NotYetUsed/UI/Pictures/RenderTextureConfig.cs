using Quillmar.Engine;

namespace Tolvane;

/// <summary>What a camera that films for the interface draws into.</summary>
public sealed class RenderTextureConfig
{
    /// <summary>In pixels.</summary>
    public Vector2Int m_Size = new(512, 512);
    /// <summary>Else its pixels can be seen when it is shown larger.</summary>
    public bool m_IsSmooth = true;
    public bool m_Repeats;

    public RenderTarget Allocate() => new(m_Size.x, m_Size.y) { IsSmooth = m_IsSmooth, Repeats = m_Repeats };
}
