/*
 * Sends feedback mails through MailMgr to a local mail server and reads what arrived there. Each
 * test puts its own MailConfig into the static field, from which the registered asset is made on
 * demand. MailMgr.S outlives a single test, so the constructor releases the cached config and
 * points the callback at the new instance. Success shows up as isSent, failure as a log entry
 * starting with "Mail Error: ", and the tests wait for one of them.
 */
using System;
using System.IO;
using System.Linq;
using System.Text;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class MailTests : GameTest
{
    static MailConfig config = new();

    bool isSent;

    /// <summary>
    /// The lambda reads the field when the asset is loaded, so a config put there before that
    /// moment is the one used.
    /// </summary>
    static MailTests() => Assets.Register("Config/MailConfig", () => config);

    public MailTests()
    {
        // Without this release a config loaded by an earlier test could still be served from the
        // cache.
        Assets.Release<MailConfig>("Config/MailConfig");
        MailMgr.S.sentCallback = () => isSent = true;
    }

    static void Use(MailServer server, bool isEncrypted) => config = new()
    {
        m_MailSender = "game@example.com",
        m_MailPWD = "secret",
        m_MailReceiver = "studio@example.com",
        m_EnableSSL = isEncrypted,
        m_SmtpPort = server.Port,
        m_MailClient = MailConfig.MailClientType.CUSTOM,
        m_CustomSmtp = "127.0.0.1",
    };

    [Fact]
    public void Feedback_reaches_the_studio()
    {
        using var server = new MailServer(isEncrypted: false);
        Use(server, isEncrypted: false);
        var file = DataFolder.Of("save.txt");
        File.WriteAllText(file, "state");
        // The text holds a line with a lone dot, which in SMTP would end the mail. It has to
        // travel as two dots, as the expected mail shows.
        MailMgr.S.SendFeedbackMail("Ann", "ann@example.com", "More trees!\n.\nPlease", file);
        Assert.True(WebServer.Await(() => isSent));
        var mail = string.Join("\n", server.Lines);
        // AUTH PLAIN carries the user and the password, each after a zero byte, in one Base64
        // text.
        Assert.Contains("AUTH PLAIN " + Convert.ToBase64String(Encoding.UTF8.GetBytes("\0game@example.com\0secret")), mail);
        Assert.Contains("RCPT TO:<studio@example.com>", mail);
        Assert.Contains("Subject: Feedback from Quillmar", mail);
        Assert.Contains("Name: Ann\nEmail: ann@example.com\n\nFeedback\n\nMore trees!\n..\nPlease", mail);
        Assert.Contains("filename=save.txt", mail);
    }

    /// <summary>
    /// The first case fails over the certificate of the encrypted server, the second over the
    /// receiver's address on a plain connection.
    /// </summary>
    [Theory]
    [InlineData(true, "studio@example.com")]
    [InlineData(false, "the studio <")]
    public void No_password_goes_out_with_an_unknown_certificate_or_a_malformed_address(bool isEncrypted, string receiver)
    {
        using var server = new MailServer(isEncrypted);
        Use(server, isEncrypted);
        config.m_MailReceiver = receiver;
        var isFailed = false;
        // Listening starts before the sending, so an early failure is heard too.
        EngineLog.Written += Hear;
        MailMgr.S.SendFeedbackMail("Ann", "ann@example.com", "Hello");
        Assert.True(WebServer.Await(() => isFailed));
        EngineLog.Written -= Hear;
        ExpectLog("Mail Error: ");
        Assert.False(isSent);
        // A failure alone is not enough: the server must not have seen the login line, which holds
        // the password.
        Assert.DoesNotContain(server.Lines, line => line.StartsWith("AUTH"));

        void Hear(string text, string stack, LogKind kind) => isFailed |= text.StartsWith("Mail Error: ");
    }

    /// <summary>
    /// A receiver of blanks counts as missing, just like an empty password or host. The host goes
    /// into m_DefaultSmtp because m_MailClient is left at its default.
    /// </summary>
    [Theory]
    [InlineData("game@example.com", "secret", "studio@example.com", "127.0.0.1", true)]
    [InlineData("game@example.com", "secret", " ", "127.0.0.1", false)]
    [InlineData("game@example.com", "", "studio@example.com", "127.0.0.1", false)]
    [InlineData("game@example.com", "secret", "studio@example.com", "", false)]
    public void Without_an_account_nothing_is_sent(string sender, string password, string receiver, string host, bool isValid)
    {
        config = new() { m_MailSender = sender, m_MailPWD = password, m_MailReceiver = receiver, m_DefaultSmtp = host };
        Assert.Equal(isValid, MailMgr.S.IsMailConfValid());
        if (!isValid)
            ExpectLog("MailConfig info missing.");
    }
}
