namespace Quillmar.Engine;

/// <summary>A component that shows a text, wherever it stands.</summary>
public interface IWritableText
{
    string Text { get; set; }
}
