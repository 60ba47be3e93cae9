/*
 * Runs one role in a second process of the same test program. Start hands over the role and the
 * folders in environment variables. Play, a module initializer, runs in each process that loads
 * this assembly: without a role it returns at once, otherwise it sets the folders, carries out the
 * role and exits before a test can begin.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>A game of its own, which can be killed or may fail to start.</summary>
static class OtherProcess
{
    const string Role = "QUILLMAR_TEST_ROLE", Folder = "QUILLMAR_TEST_FOLDER", Shipped = "QUILLMAR_TEST_SHIPPED";

    /// <summary>
    /// The keys are the bare method names, so no two roles may share one: ToDictionary would throw.
    /// </summary>
    static readonly Dictionary<string, Action> roles = ((Action[])[Begin, BusyPlayer.Earn, SteadyPlayer.Dig, SteadyPlayer.Ride, SteadyPlayer.Work])
        .ToDictionary(static role => role.Method.Name);

    public static Process Start(string role, string folder, string? shipped = null)
    {
        var program = Environment.ProcessPath!;
        // The caller has to read both streams, as a child with a full pipe stops at its next
        // write.
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true, RedirectStandardError = true };
        // The dotnet host needs to be told which assembly to run.
        if (Path.GetFileNameWithoutExtension(program) == "dotnet")
            start.ArgumentList.Add(typeof(OtherProcess).Assembly.Location);
        start.Environment[Role] = role;
        start.Environment[Folder] = folder;
        start.Environment[Shipped] = shipped ?? DataFolder.Shipped;
        return Process.Start(start)!;
    }

    [ModuleInitializer]
    internal static void Play()
    {
        if (Environment.GetEnvironmentVariable(Role) is not { } role)
            return;
        DataFolder.Path = Environment.GetEnvironmentVariable(Folder)!;
        DataFolder.Shipped = Environment.GetEnvironmentVariable(Shipped)!;
        roles[role]();
        Environment.Exit(0);
    }

    /// <summary>Says what went wrong, and at last whether the player can play.</summary>
    static void Begin()
    {
        EngineLog.Written += static (text, stack, kind) =>
        {
            if (kind >= LogKind.Error)
                Console.WriteLine($"{text} {stack.Split('\n')[0]}");
        };
        Assets.IsImmediate = true;
        Clock.Simulate(new(2026, 5, 4, 12, 0, 0));
        Preferences.Set("IsGuide", 1);
        FirstScene.Open();
        for (var i = 0; i < 3600 && !PlayedGame.IsPlaying(); i++)
            GameLoop.Frame();
        // These frames let late errors reach the console before the verdict.
        for (var i = 0; i < 120; i++)
            GameLoop.Frame();
        Console.WriteLine(PlayedGame.IsPlaying() ? "He plays" : "He cannot play");
    }
}
