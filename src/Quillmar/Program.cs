/*
 * Starts the game on the desktop and returns its exit code. Main goes from the log filter to the
 * data folder, the log file, the save and at last the window. If the folder cannot be claimed, or
 * the log, the save or the window cannot be had, it ends in Refuse, which tells the player why and
 * returns 1.
 */
using System;
using System.IO;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;
using Tolvane;

namespace Quillmar;

static class Program
{
    static int Main(string[] words)
    {
        var least = words.Contains("--verbose") ? LogKind.Information : LogKind.Error;
        EngineLog.Written += (text, stack, kind) =>
        {
            if (kind >= least)
                Console.Error.WriteLine(kind == LogKind.Exception ? $"{text}\n{stack}" : text);
        };
        // SkipWhile leaves --data as the first word, so index 1 is the folder: "--debug --data
        // saves" gives "saves". Without the option, or with nothing after it, the path stays as it
        // was.
        if (words.SkipWhile(word => word != "--data").ElementAtOrDefault(1) is { } folder)
            DataFolder.Path = folder;
        if (!DataFolder.Claim())
            return Refuse("Game_Running");
        using var log = LogFile.Open();
        if (log == null)
            return Refuse("Save_NoFolder");
        try
        {
            SavedGame.Open();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning(exception.Message);
            return Refuse("Save_Busy");
        }

        FirstScene.Rehearse(typeof(GameWindow).Assembly);
        try
        {
            return GameWindow.Run(WindowOptions.Parse(words) with { Icon = "App_Quillmar" },
                _ => FirstScene.Open(words.Contains("--debug")));
        }
        catch (NoWindowException exception)
        {
            EngineLog.Warning($"{exception.Message} {exception.InnerException!.Message}");
            return Refuse("Game_NoWindow");
        }
    }

    /// <summary>The game cannot begin; the player learns why.</summary>
    static int Refuse(string text)
    {
        I18Mgr.S.UseLanguageOf(GameWindow.SystemLanguage);
        // Refuse can run before any scene has loaded the tables, so the texts are read here at
        // once, after the language is chosen.
        var texts = TDLanguageTable.GetLanguageMetaData();
        TableReadThreadWork.ReadSync(texts.onParse!, texts.tableName);
        GameWindow.Tell(TDLanguageTable.GetFormat(text, App.ProductName, DataFolder.Path));
        return 1;
    }
}
