/*
 * A small HTTP server for the download tests, answering one request after another on its own
 * thread until Dispose closes the listener. Tests fill Files and read Requests from their thread,
 * so both are built for use by several threads.
 */
using System;
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Threading;
using Quillmar.Engine;

namespace Quillmar.Tests;

/// <summary>Serves a few files on this machine. Others are missing.</summary>
sealed class WebServer : IDisposable
{
    readonly HttpListener listener = new();
    int requests;

    public WebServer()
    {
        // Port 0 lets the system choose a free port, since HttpListener needs a definite number.
        // The probe is closed before the listener takes the port.
        using (var port = new TcpListener(IPAddress.Loopback, 0))
        {
            port.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)port.LocalEndpoint).Port}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        // A background thread doesn't keep the process alive.
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public string Address { get; }
    public ConcurrentDictionary<string, byte[]> Files { get; } = [];
    public int Requests => Volatile.Read(ref requests);

    void Serve()
    {
        try
        {
            while (true)
            {
                // Blocks until a request comes. Closing the listener makes it throw, which is the
                // way out of this endless loop.
                var call = listener.GetContext();
                Interlocked.Increment(ref requests);
                // Drops the leading slash, so "/face.png" is looked up as "face.png".
                if (!Files.TryGetValue(call.Request.Url!.AbsolutePath[1..], out var file))
                    call.Response.StatusCode = 404;
                call.Response.Close(file ?? [], willBlock: true);
            }
        }
        catch (Exception exception) when (exception is HttpListenerException or ObjectDisposedException)
        {
            // The test is over.
        }
    }

    public void Dispose() => listener.Close();

    /// <summary>Lets frames pass until something from another thread has arrived.</summary>
    public static bool Await(Func<bool> condition) => SpinWait.SpinUntil(() =>
    {
        // SpinUntil repeats this for up to ten seconds, so each check moves the game on by one
        // frame.
        GameLoop.Frame();
        return condition();
    }, 10000);
}
