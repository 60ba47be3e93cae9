using Quillmar.Engine;

namespace Tolvane;

/// <summary>A message that waits for its turn.</summary>
public sealed record FloatMsg(string message);

/// <summary>What shows one message.</summary>
public class FloatMessageItem : SceneComponent
{
    [Authored] public Label? m_Text;

    public void SetFloatMsg(FloatMsg? msg)
    {
        if (msg != null)
            m_Text?.Text = msg.message;
    }
}
