using System;
using System.Collections.Generic;
using System.Threading;
using System.Threading.Tasks;

namespace Quillmar.Engine;

/// <summary>
/// All that the player has earned. Its parts reach the disk together, as they were between two frames, so that nothing is ever paid
/// without the mark that it was paid.
/// </summary>
public static class SavedGame
{
    /// <summary>Nothing that was earned is older than two seconds when the disk has it, and a slow disk takes its time.</summary>
    const double SecondsBetweenSaves = 1.8;
    const double SecondsUntilNextTry = 5;

    /// <summary>The saves in between write a tenth as much. At an orderly end, all is written in full.</summary>
    const double SecondsBetweenFullSaves = 60;

    static readonly List<SavedPart> parts = [];
    static SavedFiles? files;
    static Task<Exception?>? writing;
    static bool isWanted, isLastInFull;
    static double nextSave, nextFullSave, nextTry;

    static SavedGame()
    {
        Statics.WaitFor(static () => writing?.Wait());
        Statics.OnReset(static () =>
        {
            parts.Clear();
            files = null;
            writing = null;
            isWanted = false;
            isLastInFull = false;
            nextSave = 0;
            nextFullSave = 0;
            nextTry = 0;
            IsFailing = false;
            Failed = null;
        });
    }

    static SavedFiles Files => files ??= new();

    /// <summary>The disk takes nothing. The game goes on trying.</summary>
    public static bool IsFailing { get; private set; }

    /// <summary>From now on, until it works again. Raised once.</summary>
    public static event Action? Failed;

    /// <summary>Throws if there is a saved game, but another program holds it: nobody may begin a new one then.</summary>
    public static void Open() => _ = Files;

    /// <summary>The newest version that the parser accepts. It answers null, or throws, for damaged content.</summary>
    public static T? Read<T>(string name, Func<byte[], T?> parse) where T : class => Files.Read(name, parse);

    /// <summary>Saved from now on, before those that have joined earlier are asked.</summary>
    public static void Join(SavedPart part)
    {
        parts.RemoveAll(other => other.Name == part.Name);
        parts.Insert(0, part);
    }

    /// <summary>Saves what has changed as soon as this frame is over. Cheap; no frame waits for the disk.</summary>
    public static void Save()
    {
        isWanted = true;
        if (!GameLoop.IsInFrame)
            Advance();
    }

    /// <summary>Answers when everything is on the disk, or false if it cannot be.</summary>
    public static bool SaveNow()
    {
        Finish();
        Begin(isInFull: true);
        Finish();
        return !IsFailing;
    }

    /// <summary>Between two frames.</summary>
    internal static void Advance()
    {
        if (writing is { IsCompleted: true })
            Finish();
        if (Clock.RealNow >= nextSave)
            isWanted = true;
        if (isWanted && writing == null && (!IsFailing || Clock.RealNow >= nextTry))
            Begin(Clock.RealNow >= nextFullSave);
    }

    static void Begin(bool isInFull)
    {
        (isWanted, nextSave) = (false, Clock.RealNow + SecondsBetweenSaves);
        // Each is asked, since all are written together.
        var hasChanged = false;
        foreach (var part in parts)
            hasChanged |= part.HasChanged();
        isInFull |= parts.Exists(static part => part.IsForced);
        if (!hasChanged && !IsFailing && (isLastInFull || !isInFull))
        {
            parts.ForEach(static part => part.Settle());
            return;
        }
        Start(isInFull);
    }

    static void Start(bool isInFull)
    {
        isLastInFull = isInFull;
        if (isInFull)
            nextFullSave = Clock.RealNow + SecondsBetweenFullSaves;
        var (target, known) = (Files, parts.FindAll(static part => part.IsKnown));
        // The disk may be slow, and whoever waits for it must not do the work between two frames.
        writing = Task.Factory.StartNew(() => Write(target, known, isInFull), CancellationToken.None,
            TaskCreationOptions.LongRunning, TaskScheduler.Default);
        // So that each run is the same.
        if (Workers.IsImmediate)
            Finish();
    }

    static Exception? Write(SavedFiles target, List<SavedPart> known, bool isInFull)
    {
        try
        {
            target.Write(known.ConvertAll(part => part.Take(isInFull)), isInFull);
            return null;
        }
        catch (Exception exception)
        {
            return exception;
        }
    }

    static void Finish()
    {
        if (writing == null)
            return;
        var problem = writing.Result;
        writing = null;
        if (problem == null)
        {
            IsFailing = false;
            parts.ForEach(static part => part.Settle());
            return;
        }
        (isWanted, nextFullSave, nextTry) = (true, 0, Clock.RealNow + SecondsUntilNextTry);
        if (IsFailing)
            return;
        IsFailing = true;
        EngineLog.Error($"The game cannot be saved: {problem.Message}");
        Guard.Run(static () => Failed?.Invoke());
    }
}
