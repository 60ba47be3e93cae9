using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the game tells the analytics services. Whatever fails there, the game goes on.</summary>
static class GameReports
{
    public static void Send(string name, params ReadOnlySpan<(string Key, object? Value)> parameters) =>
        Send(name, name + " evt error: ", parameters);

    /// <param name="fault">Begins the line in the log if it fails.</param>
    public static void Send(string name, string fault, params ReadOnlySpan<(string Key, object? Value)> parameters)
    {
        try
        {
            var report = DataAnalysisMgr.S.ResetEventMap();
            foreach (var (key, value) in parameters)
                report.AddEventParam(key, value);
            report.CustomEventDic(name, ZOVA.ThinkingData);
        }
        catch (Exception exception)
        {
            Log.e(fault + exception.StackTrace);
        }
    }
}
