/*
 * Plays the server's side of a short SMTP talk, so that mails can be sent without leaving the
 * machine. The constructor starts listening and hands the waiting to a background thread, which
 * serves one client after another. Talk answers line by line and puts what it read into Lines, a
 * concurrent queue because the test reads it from another thread.
 */
using System;
using System.Collections.Concurrent;
using System.IO;
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Threading;

namespace Quillmar.Tests;

/// <summary>Takes mails on this machine. With encryption it shows a certificate that nobody vouches for.</summary>
sealed class MailServer : IDisposable
{
    /// <summary>
    /// Port 0 lets the system choose a free port, which Port tells once the listener has started.
    /// </summary>
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly bool isEncrypted;

    public MailServer(bool isEncrypted)
    {
        this.isEncrypted = isEncrypted;
        listener.Start();
        new Thread(Serve) { IsBackground = true }.Start();
    }

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;
    public ConcurrentQueue<string> Lines { get; } = [];

    void Serve()
    {
        try
        {
            // The catch lies outside this loop, so a broken talk or a refused certificate also
            // ends the taking of further clients.
            while (true)
                using (var client = listener.AcceptTcpClient())
                    Talk(client.GetStream());
        }
        catch (Exception exception) when (exception is SocketException or IOException or InvalidOperationException or System.Security.Authentication.AuthenticationException)
        {
            // The other side, or the test, has ended it.
        }
    }

    void Talk(Stream stream)
    {
        var reader = new StreamReader(stream, Encoding.UTF8);
        Say("220 here");
        var isData = false;
        while (reader.ReadLine() is { } line)
        {
            Lines.Enqueue(line);
            // The text of a mail gets no answers. The lone dot falls through, gets "250 fine" and
            // ends the data.
            if (isData && line != ".")
                continue;
            if (line == "STARTTLS")
            {
                Say("220 go");
                using var key = RSA.Create(2048);
                using var made = new CertificateRequest("CN=127.0.0.1", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
                    .CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
                new SslStream(stream).AuthenticateAsServer(X509CertificateLoader.LoadPkcs12(made.Export(X509ContentType.Pfx), null));
                // Nothing is read after the handshake, and the client is closed on return.
                return;
            }
            Say(line.Split(' ')[0] switch
            {
                "EHLO" => isEncrypted ? "250-here\r\n250 STARTTLS" : "250-here\r\n250 AUTH PLAIN",
                "AUTH" => "235 welcome",
                "DATA" => "354 go on",
                "QUIT" => "221 bye",
                _ => "250 fine",
            });
            isData = line == "DATA";
        }

        void Say(string text) => stream.Write(Encoding.ASCII.GetBytes(text + "\r\n"));
    }

    /// <summary>
    /// Stopping makes the waiting AcceptTcpClient throw, which ends the thread.
    /// </summary>
    public void Dispose() => listener.Stop();
}
