using System;
using System.IO;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Fetches something from the network while the frames go on. Having no network is nothing special: it ends with an error
/// text. Servers must show a valid certificate.
/// </summary>
public sealed class Download : IDisposable
{
    /// <summary>A server that says nothing for so long is given up.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    static readonly HttpClient client = new() { Timeout = patience };
    static int running;

    readonly CancellationTokenSource cancel = new();
    volatile bool isDone;

    static Download() => Statics.WaitFor(() => SpinWait.SpinUntil(() => Volatile.Read(ref running) == 0, TimeSpan.FromSeconds(2)));

    Download() { }

    public bool IsDone => isDone;

    /// <summary>None if it failed.</summary>
    public byte[]? Content { get; private set; }
    public string Error { get; private set; } = "";

    /// <summary>In bytes; 0 as long as it is not known.</summary>
    public int Size { get; private set; }
    public int Loaded { get; private set; }
    public float Progress => IsDone ? 1 : Size > 0 ? (float)Loaded / Size : 0;

    /// <param name="largest">More bytes than these are not taken.</param>
    /// <param name="answer">Told of the end in a later frame.</param>
    public static Download Start(string address, int largest = 16 << 20, Action<Download>? answer = null)
    {
        var download = new Download();
        Interlocked.Increment(ref running);
        Task.Run(() => download.Run(address, largest, answer));
        return download;
    }

    async Task Run(string address, int largest, Action<Download>? answer)
    {
        try
        {
            Content = await Fetch(address, largest);
        }
        catch (Exception exception)
        {
            Error = exception is OperationCanceledException ? "The server does not answer." : exception.Message;
        }
        isDone = true;
        if (answer != null)
            MainThread.Post(() => answer(this));
        Interlocked.Decrement(ref running);
    }

    async Task<byte[]> Fetch(string address, int largest)
    {
        using var answer = await client.GetAsync(address, HttpCompletionOption.ResponseHeadersRead, cancel.Token);
        answer.EnsureSuccessStatusCode();
        if (answer.Content.Headers.ContentLength > largest)
            throw new IOException("It is too large.");
        Size = (int)(answer.Content.Headers.ContentLength ?? 0);
        await using var stream = await answer.Content.ReadAsStreamAsync(cancel.Token);
        var (content, part) = (new MemoryStream(), new byte[1 << 16]);
        while (true)
        {
            cancel.CancelAfter(patience);
            var count = await stream.ReadAsync(part, cancel.Token);
            if (count == 0)
                return content.ToArray();
            content.Write(part, 0, count);
            Loaded = (int)content.Length;
            if (Loaded > largest)
                throw new IOException("It is too large.");
        }
    }

    /// <summary>Gives up if it still runs.</summary>
    public void Dispose() => cancel.Cancel();
}
