using System;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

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
        if (words.SkipWhile(word => word != "--data").ElementAtOrDefault(1) is { } folder)
            DataFolder.Path = folder;
        using var log = LogFile.Open();
        if (log == null)
        {
            Console.Error.WriteLine($"{App.ProductName} cannot keep your progress: it may not write into {DataFolder.Path}.");
            return 1;
        }

        FirstScene.Rehearse(typeof(GameWindow).Assembly);
        return GameWindow.Run(WindowOptions.Parse(words) with { Icon = "App_Quillmar" }, _ => FirstScene.Open(words.Contains("--debug")));
    }
}
