using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What somebody feels.</summary>
public class EmojiBubble : WorldUIBindTransform
{
    /// <summary>The last one is anger; it comes only when it is asked for.</summary>
    [Authored] public Picture[] m_SprEmos = [];
    [Authored] public Image m_ImgIcon = null!;

    readonly PopUp m_PopUp = new(0.3f);

    /// <param name="sureID">Below 0: any.</param>
    public void Show(int sureID = -1)
    {
        m_ImgIcon.Picture = m_SprEmos[sureID < 0 ? RandomHelper.Range(0, m_SprEmos.Length - 1) : sureID];
        m_ImgIcon.SetNaturalSize();
        m_PopUp.Show(Transform);
    }

    public void Hide(Action? callback) => m_PopUp.Hide(Transform, callback);
}
