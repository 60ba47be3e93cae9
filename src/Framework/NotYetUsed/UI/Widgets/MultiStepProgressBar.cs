using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A bar of several pieces that fill one after another.</summary>
public sealed class MultiStepProgressBar : SceneComponent
{
    /// <summary>Each piece stands for as much as it is wide.</summary>
    [Authored] public bool m_AutoBiild;
    /// <summary>From left to right.</summary>
    [Authored] public Image?[] m_TargetImages = [];
    [Authored] public float m_Progress;
    /// <summary>How much of the whole each piece stands for; together 1.</summary>
    [Authored] public float[] m_Precents = [];

    public Image?[] targetImages { get => m_TargetImages; set => m_TargetImages = value; }
    public float[] precents { get => m_Precents; set => m_Precents = value; }

    public float progress
    {
        get => m_Progress;
        set
        {
            m_Progress = Math.Clamp(value, 0, 1);
            UpdateUI();
        }
    }

    protected override void OnCreated()
    {
        if (m_AutoBiild)
            m_Precents = Array.ConvertAll(m_TargetImages, image => (image?.RectTransform.Width ?? 0) / this.RectTransform.Width);
    }

    public void UpdateUI()
    {
        var sum = 0f;
        for (var i = 0; i < Math.Min(m_TargetImages.Length, m_Precents.Length); i++)
        {
            var share = m_Precents[i];
            if (m_TargetImages[i] is { } image)
                image.FillAmount = share > 0 ? (m_Progress - sum) / share : m_Progress >= sum ? 1 : 0;
            sum += share;
        }
    }
}
