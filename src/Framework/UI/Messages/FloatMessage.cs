namespace Tolvane;

/// <summary>Short texts that rise over everything and fade. The panel that shows them opens and closes by itself.</summary>
public sealed class FloatMessage : TSingleton<FloatMessage>
{
    public void ShowMsg(string? msg) => Show(EngineUI.FloatMessagePanel, msg);

    /// <summary>The same in the other look.</summary>
    public void ShowLightMsg(string? msg) => Show(EngineUI.LightMessagePanel, msg);

    static void Show(EngineUI panel, string? msg)
    {
        // Before the game knows its panels there is nowhere else to tell it.
        if (UIDataTable.Get(EngineUI.FloatMessagePanel) == null)
            Log.i(msg ?? "");
        else if (UIMgr.S.FindPanel(panel) is FloatMessagePanel open)
            open.ShowMsg(msg);
        else
            UIMgr.S.OpenPanel(panel, opened => (opened as FloatMessagePanel)?.ShowMsg(msg));
    }
}
