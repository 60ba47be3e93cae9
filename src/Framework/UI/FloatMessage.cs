namespace Tolvane;

/// <summary>Short texts that rise over everything and fade. As long as no panel shows them, they go to the log.</summary>
public sealed class FloatMessage : TSingleton<FloatMessage>
{
    public void ShowMsg(string? msg) => Log.i(msg ?? "");
}
