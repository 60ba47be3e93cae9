using Quillmar.Engine;

namespace Tolvane;

/// <summary>Short messages of the system, for when the game's own interface cannot show any.</summary>
public static class AndroidToastUtils
{
    public static void showToast(string content) => App.Device.ShowMessage(content);
}
