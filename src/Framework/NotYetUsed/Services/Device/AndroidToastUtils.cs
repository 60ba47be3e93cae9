namespace Tolvane;

/// <summary>
/// Short messages of the system. A desktop has none that a player would see over the game, so the game shows them itself.
/// </summary>
public static class AndroidToastUtils
{
    public static void showToast(string content) => FloatMessage.S.ShowMsg(content);
}
