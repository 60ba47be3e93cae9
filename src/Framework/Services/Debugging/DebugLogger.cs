/*
 * Collects what the engine logs and passes it on in two steps. Hear may run on any thread and only
 * queues the line; OnFrame empties that queue through HandleLog, which sets lines aside for the
 * file and keeps errors in a short list for the console. WriteFile then appends the waiting lines
 * in one go. InitDebuggerLog chooses the file and whether to listen at all, and the console is
 * built only when openSwitch is first turned on.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Text;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Keeps the log in a file, and the last errors for a console on the screen.</summary>
[TMonoSingleton("[Tools]/DebugLogger")]
public sealed class DebugLogger : TMonoSingleton<DebugLogger>
{
    const int MAX_DUMP_STACK_LINE = 6, MostLines = 21, MostWaiting = 10_000;

    /// <summary>Written on any thread, heard on the main one.</summary>
    static readonly ConcurrentQueue<(string Text, string Stack, LogKind Kind)> heard = [];
    static readonly List<string> m_Lines = [];

    /// <summary>
    /// Lines not yet in the file; touched only by HandleLog and WriteFile.
    /// </summary>
    readonly Queue<string> m_WriteTxt = [];
    string m_Outpath = "";
    bool m_Dump2File, hasFailed;
    double nextTry;
    DebugConsole? console;

    static DebugLogger() => Statics.OnReset(() =>
    {
        EngineLog.Written -= Hear;
        heard.Clear();
        m_Lines.Clear();
    });

    public IReadOnlyList<string> Lines => m_Lines;

    /// <summary>Hides a line that repeats the one before it.</summary>
    public bool collapse { get; set; }

    /// <summary>Offers the button that opens the console.</summary>
    public bool openSwitch
    {
        get => console is { Object.IsSelfActive: true };
        set
        {
            // Builds a console only if there is none or the old one is gone; switching off without
            // one does nothing.
            if (value && !console.Exists())
                console = DebugConsole.Open(this);
            console?.Object.SetActive(value);
        }
    }

    public override void OnSingletonInit() => InitDebuggerLog("", true, true);

    /// <summary>Each run begins a new file. Without a folder it lies with the player's data.</summary>
    public void InitDebuggerLog(string dumpPath, bool dump2File, bool dump2Screen)
    {
        Log.i("Init[DebugLogger]");
        m_Dump2File = dump2File;
        m_Outpath = (dumpPath == "" ? FilePath.persistentDataPath : dumpPath) + "/outLog.txt";
        Log.i("日志记录文件：" + m_Outpath);
        if (dump2File)
            Guard.Run(() => File.Delete(m_Outpath));
        // Taken off first, so that a second call does not make each line heard twice.
        EngineLog.Written -= Hear;
        if (dump2File || dump2Screen)
            EngineLog.Written += Hear;
    }

    static void Hear(string text, string stack, LogKind kind) => heard.Enqueue((text, stack, kind));

    protected override void OnFrame()
    {
        // HandleLog must not log anything itself, or this loop would keep feeding itself.
        while (heard.TryDequeue(out var line))
            HandleLog(line.Text, line.Stack, line.Kind);
        if (m_WriteTxt.Count > 0 && Clock.RealNow >= nextTry)
            WriteFile();
    }

    protected override void OnDestroyed() => EngineLog.Written -= Hear;

    public void HandleLog(string logString, string stackTrace, LogKind type)
    {
        // When the file cannot be written for long, memory stays bounded: the waiting lines are
        // kept and newer ones are dropped.
        if (m_Dump2File && m_WriteTxt.Count < MostWaiting)
            m_WriteTxt.Enqueue(logString);
        var line = $"{logString}:{stackTrace}";
        // An error still in the list is not added again, so one that repeats each frame cannot
        // push the others out.
        if (type is LogKind.Error or LogKind.Exception && !m_Lines.Contains(line))
            SaveLog(line);
    }

    public static void SaveLog(params object[] objs)
    {
        // The oldest makes room, so at most 21 remain.
        if (m_Lines.Count >= MostLines)
            m_Lines.RemoveAt(0);
        m_Lines.Add(string.Join(", ", objs));
    }

    void WriteFile()
    {
        try
        {
            File.AppendAllLines(m_Outpath, m_WriteTxt);
            // Reached only if the append succeeded; after a failure the lines wait for the next
            // try.
            m_WriteTxt.Clear();
            hasFailed = false;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // What is logged here comes back here: one line is enough.
            if (!hasFailed)
                Log.w("The log cannot be written: " + exception.Message);
            (hasFailed, nextTry) = (true, Clock.RealNow + 10);
        }
    }

    /// <summary>
    /// Compares with the direct neighbour in the full list: A, A, B, A becomes A, B, A. HandleLog
    /// adds no such repeats, so this matters for lines given to SaveLog directly.
    /// </summary>
    internal IEnumerable<string> ShownLines() => m_Lines.Where((line, i) => !collapse || i == 0 || m_Lines[i - 1] != line);

    public void ClearLines() => m_Lines.Clear();

    public void CopyLogsToClipboard()
    {
        if (m_Lines.Count == 0)
            return;
        App.Device.Clipboard = string.Concat(ShownLines().Select(line => line + "\n"));
        Log.i($"日志已复制到剪贴板，共 {m_Lines.Count} 条记录");
    }

    /// <summary>Who called, and who called him.</summary>
    public static void DumpStack()
    {
        var (text, stack) = (new StringBuilder(), new StackTrace(true));
        // Frame 0 is this method itself, so it begins at 1 and names at most five callers, fewer
        // if the stack ends sooner.
        for (var i = 1; i < MAX_DUMP_STACK_LINE && stack.GetFrame(i) is { } frame; i++)
            text.Append($"{frame.GetFileName()}: {frame.GetMethod()?.Name}() :[{frame.GetFileLineNumber()}]\n");
        if (text.Length == 0)
            return;
        Log.w("********** BEGIN STACK **********");
        Log.w(text.ToString());
        Log.w("**********  END STACK **********");
    }
}
