using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

/// <summary>Keeps a text of the layout in the player's language, until the panel's code writes something else.</summary>
sealed class SaidText : AutoTranslation
{
    [Authored] string shown = "";

    public void Say(Label label, string text)
    {
        m_Key = text;
        label.Text = shown = Kit.Read(text);
    }

    public override void Translate()
    {
        if (Object.Get<Label>() is { } label && label.Text == shown)
            label.Text = shown = Kit.Read(m_Key);
    }
}
