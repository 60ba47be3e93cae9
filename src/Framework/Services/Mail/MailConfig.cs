using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The account that sends the players' feedback. The game ships without one: whoever runs it puts his own into the file
/// "Res/config/MailConfig.json" of the data folder.
/// </summary>
public sealed class MailConfig
{
    public enum MailClientType { DEFAULT, GMAIL, CUSTOM }

    const string MAIL_CONFIG_PATH = "Resources/Config/MailConfig";

    public string m_MailSender = "", m_MailPWD = "", m_MailReceiver = "";
    /// <summary>Without it, the mail goes encrypted only if the server offers it.</summary>
    public bool m_EnableSSL = true;
    public int m_SmtpPort = 587;
    public MailClientType m_MailClient;
    /// <summary>The servers of the three kinds.</summary>
    public string m_DefaultSmtp = "", m_GmailSmtp = "", m_CustomSmtp = "";

    /// <summary>None, and an error, if there is no such asset.</summary>
    public static MailConfig? S
    {
        get
        {
            var config = Assets.Get<MailConfig>(ProjectPathConfig.ResourcesPath2Path(MAIL_CONFIG_PATH));
            if (config == null)
                Log.e("Not Find Mail Config File.");
            return config;
        }
    }

    public static string mailSender => S?.m_MailSender ?? "";
    public static string mailPWD => S?.m_MailPWD ?? "";
    public static string mailReceiver => S?.m_MailReceiver ?? "";
    public static string customSmtp => S?.m_CustomSmtp ?? "";
    public static bool enableSSL => S?.m_EnableSSL ?? true;
    public static int smtpPort => S?.m_SmtpPort ?? 0;
    public static MailClientType mailClient => S?.m_MailClient ?? default;

    public string Host => m_MailClient switch
    {
        MailClientType.DEFAULT => m_DefaultSmtp,
        MailClientType.GMAIL => m_GmailSmtp,
        MailClientType.CUSTOM => m_CustomSmtp,
        _ => "",
    };
}
