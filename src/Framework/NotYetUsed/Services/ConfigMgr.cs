using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What the game knows of its own state on the market.</summary>
public sealed class ConfigMgr : TSingleton<ConfigMgr>
{
    const string STARTTIMEKEY = "key_firstopen_second", APPSTATEKEY = "key_app_state";

    /// <summary>When the game was first opened, in the seconds of <see cref="Helper.GetCurrentTimeSecond"/>.</summary>
    public long m_FirstOpenTimeTicks { get; private set; }

    public override void OnSingletonInit()
    {
        if (long.TryParse(Preferences.GetText(STARTTIMEKEY), out var first))
        {
            m_FirstOpenTimeTicks = first;
            return;
        }
        m_FirstOpenTimeTicks = Helper.GetCurrentTimeSecond();
        Preferences.Set(STARTTIMEKEY, m_FirstOpenTimeTicks.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>An advertisement led the player here.</summary>
    public bool isBigBoomOpen => Is(Preferences.GetText("AppsFlyerAttr"), "non-organic");

    public bool GetBigBoomStateByTime(long ticks) => true;

    public bool isAppOnline => TDRemoteConfigTable.Find(APPSTATEKEY) is not { } row || Is(row.value, "online");

    static bool Is(string text, string word) => text.Trim().ToLowerInvariant() == word;
}
