using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A message that waits for its turn.</summary>
public sealed record FloatMsg(string message);

/// <summary>Which of an item's texts fades with it.</summary>
public enum TextRenderType { Text, TextMp }

/// <summary>What shows one message.</summary>
public class FloatMessageItem : SceneComponent
{
    const float Margin = 24;

    [Authored] public Label? m_Text, m_TextMp;

    float leastHeight;

    public void SetFloatMsg(FloatMsg? msg)
    {
        if (msg == null)
            return;
        m_Text?.Text = msg.message;
        m_TextMp?.Text = msg.message;
        MakeRoom();
    }

    /// <summary>What lies behind the words is as high as their lines.</summary>
    void MakeRoom()
    {
        var area = this.RectTransform;
        if (leastHeight == 0)
            leastHeight = area.Height;
        if ((m_Text ?? m_TextMp) is { } words)
            area.Height = MathF.Max(leastHeight, words.LineCount * words.ShownSize * words.LineHeight + Margin);
    }
}
