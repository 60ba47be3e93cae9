using Quillmar.Engine;

namespace Tolvane;

public interface IClipBoard
{
    void SetText(string str);
    string GetText();
}

/// <summary>The one of the player's computer.</summary>
public sealed class EditorClipBoard : IClipBoard
{
    public void SetText(string str)
    {
        Log.i("Copied: " + str);
        App.Device.Clipboard = str;
    }

    public string GetText() => App.Device.Clipboard;
}

/// <summary>The same, but the player is told.</summary>
public sealed class AndroidClipBoard : IClipBoard
{
    public void SetText(string str)
    {
        FloatMessage.S.ShowMsg("已复制");
        App.Device.Clipboard = str;
    }

    public string GetText() => App.Device.Clipboard;
}
