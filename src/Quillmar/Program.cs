using System;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Engine.Desktop;

namespace Quillmar;

static class Program
{
    static int Main(string[] words)
    {
        var folder = Array.IndexOf(words, "--data");
        if (folder >= 0 && folder + 1 < words.Length)
            DataFolder.Path = words[folder + 1];
        EngineLog.Written += (text, stack, kind) => Console.WriteLine(kind == LogKind.Exception ? $"{text}\n{stack}" : text);

        return GameWindow.Run(WindowOptions.Parse(words), window =>
        {
            var overlay = new InterfaceRenderer(window.Renderer);
            window.DrawingOver += (width, height) => overlay.Draw(Interface.Quads, width, height);
            FirstScene.Open();
        });
    }
}
