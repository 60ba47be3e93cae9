using Quillmar.Engine;

namespace Tolvane;

/// <summary>A message that waits for its turn.</summary>
public sealed record FloatMsg(string message);

/// <summary>Which of an item's texts fades with it.</summary>
public enum TextRenderType { Text, TextMp }

/// <summary>What shows one message.</summary>
public class FloatMessageItem : SceneComponent
{
    [Authored] public Label? m_Text, m_TextMp;

    public void SetFloatMsg(FloatMsg? msg)
    {
        if (msg == null)
            return;
        m_Text?.Text = msg.message;
        m_TextMp?.Text = msg.message;
    }
}
