/*
 * Sends a player's feedback by SMTP from the configured mailbox to the configured receiver.
 * SendFeedbackMail checks the settings and the attachment on the caller's thread, then leaves
 * writing and sending to a background task. Send hands back an exception instead of throwing it,
 * and MainThread.Post carries the result to OnMailSendComplete, which logs a failure or calls
 * sentCallback. A mail refused by the first checks leaves only a log entry.
 */
using System;
using System.IO;
using System.Threading.Tasks;
using MailKit.Net.Smtp;
using MailKit.Security;
using MimeKit;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Sends what a player has to say to the studio, while the game goes on.</summary>
public sealed class MailMgr : TSingleton<MailMgr>
{
    /// <summary>Called in a later frame when a mail has been taken.</summary>
    public Action? sentCallback { get; set; }

    public void SendFeedbackMail(string name, string addr, string content, string attachmentPath = "")
    {
        if (MailConfig.S is not { } config || !IsMailConfValid(config))
            return;
        if (attachmentPath != "" && !File.Exists(attachmentPath))
        {
            Log.e("Mail Error: there is no file " + attachmentPath);
            return;
        }
        Task.Run(async () =>
        {
            // Write is passed as a delegate so that it runs inside the try of Send. Called here
            // directly, its exceptions would end the task before the Post, and the failure would
            // not be logged.
            var problem = await Send(config, () => Write(config, name, addr, content, attachmentPath));
            MainThread.Post(() => OnMailSendComplete(problem));
        });
    }

    public bool IsMailConfValid() => MailConfig.S is { } config && IsMailConfValid(config);

    static bool IsMailConfValid(MailConfig config)
    {
        foreach (var setting in (ReadOnlySpan<string>)[config.m_MailSender, config.m_MailPWD, config.m_MailReceiver, config.Host])
            if (IsInputInvalid(setting))
            {
                Log.w("MailConfig info missing.");
                return false;
            }
        return true;
    }

    public static bool IsInputInvalid(string? input) => string.IsNullOrWhiteSpace(input);

    /// <summary>
    /// The player's name and address appear only in the body; the sender is the mailbox that also
    /// logs in to the server.
    /// </summary>
    static MimeMessage Write(MailConfig config, string name, string addr, string content, string attachmentPath)
    {
        var title = "Feedback from " + App.ProductName;
        var body = new BodyBuilder { TextBody = $"Name: {name}\nEmail: {addr}\n\nFeedback\n\n{content}" };
        if (attachmentPath != "")
            body.Attachments.Add(attachmentPath);
        return new([new MailboxAddress(title, config.m_MailSender)],
            [new MailboxAddress("", config.m_MailReceiver)], title, body.ToMessageBody());
    }

    /// <summary>None if all went well. The server must show a valid certificate.</summary>
    static async Task<Exception?> Send(MailConfig config, Func<MimeMessage> write)
    {
        try
        {
            // An address may be malformed, the file unreadable.
            using var mail = write();
            using var client = new SmtpClient();
            // Port 465 expects encryption from the first byte. Others, such as 587, begin in plain
            // text and must then switch, or connecting fails. With m_EnableSSL off the switch is
            // made only if the server offers it.
            var encryption = !config.m_EnableSSL ? SecureSocketOptions.StartTlsWhenAvailable
                : config.m_SmtpPort == 465 ? SecureSocketOptions.SslOnConnect : SecureSocketOptions.StartTls;
            await client.ConnectAsync(config.Host, config.m_SmtpPort, encryption);
            await client.AuthenticateAsync(config.m_MailSender, config.m_MailPWD);
            await client.SendAsync(mail);
            await client.DisconnectAsync(true);
            return null;
        }
        catch (Exception exception)
        {
            return exception;
        }
    }

    void OnMailSendComplete(Exception? problem)
    {
        if (problem != null)
        {
            Log.e("Mail Error: " + problem);
            return;
        }
        Log.i("Mail sent!");
        sentCallback?.Invoke();
    }
}
