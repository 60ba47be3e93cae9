/*
 * Gives three systems their own form of ISocialAdapter; what a class does not define falls back to
 * the interface's empty defaults. The Android one passes sharing and shop pages to system objects
 * fetched on first use. The iOS one signs in to Game Center during its setup and lets scores and
 * achievements through only after that has succeeded. The last one turns both shop calls into a
 * record at SocialMgr.
 */
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shares by what the system offers, and opens its shop.</summary>
public sealed class AndroidSocialAdapter : AbstractSDKAdapter, ISocialAdapter
{
    AndroidObject? m_ActivityObject, m_ShareClass, m_recommendClass;

    /// <summary>
    /// Looked up on first use and then kept. If Class gives null, nothing is kept and the next use
    /// tries again.
    /// </summary>
    AndroidObject? Activity => m_ActivityObject ??= AndroidObject.Class("activity");
    AndroidObject? ShareClass => m_ShareClass ??= AndroidObject.Class("com.corvel.share.AndroidShare");
    AndroidObject? RecommendClass => m_recommendClass ??= AndroidObject.Class("com.corvel.share.MarketHelper");

    public bool supportShare2Social => true;

    /// <summary>A computer has no sheet of programs to choose from: the text waits to be pasted.</summary>
    public void ShareTextWithURL(string title, string msg, string url)
    {
        // If the class is missing, the question mark skips the whole chain, not just the first
        // call, and chooser is null; then neither the sheet opens nor the clipboard changes.
        var chooser = AndroidObject.Class("android.content.Intent")?.Call("setAction", "ACTION_SEND").Call("setType", "text/plain")
            .Call("putExtra", "EXTRA_SUBJECT", title).Call("putExtra", "EXTRA_TEXT", $"{msg}\n{url}").Call("createChooser", title);
        if (chooser == null)
            return;
        Activity?.Call("startActivity", chooser);
        App.Device.Clipboard = $"{msg}\n{url}";
    }

    /// <summary>
    /// Without ShareClass the call is skipped silently, like those of the next two methods.
    /// </summary>
    public void ShareTextWithURLByPackage(string title, string msg, string url, string package) =>
        ShareClass?.Call("shareText", Activity, title, $"{msg}\n{url}", package);
    public void ShareImage(string title, string path) => ShareClass?.Call("sharePicture", Activity, title, path);
    public void RecommandApp(string identifier) => RecommendClass?.Call("openMarket", Activity, identifier);

    public string GetMarketDetailPageURL() => PageOf(App.Identifier);
    /// <summary>
    /// Rating and downloading lead to the same kind of page; here it is the program's own.
    /// </summary>
    public void OpenMarketRatePage() => OpenMarketDownloadPage(App.Identifier);

    /// <summary>Nothing on a computer opens such links.</summary>
    public void OpenMarketDownloadPage(string identifier) => LocalService.Android.Call("OpenURL", PageOf(identifier));

    static string PageOf(string identifier) => "market://details?id=" + identifier;
}

/// <summary>Reports scores and achievements to the system.</summary>
public sealed class IOSSocialAdapter : AbstractSDKAdapter, ISocialAdapter
{
    static readonly LocalService service = LocalService.GameCenter;

    /// <summary>
    /// False until the sign-in has succeeded; calls made before that are dropped, not kept for
    /// later.
    /// </summary>
    bool m_GameCenterState;

    public bool supportShare2Social => true;

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // The setup reports true without waiting for the sign-in, whose outcome arrives later on
        // the main thread.
        service.Ask("Authenticate").ContinueWithOnMainThread(OnAuthenticatedEvent);
        return true;
    }

    void OnAuthenticatedEvent(Task task)
    {
        m_GameCenterState = task.IsCompletedSuccessfully;
        Log.i($"[GameCenter]OnAuthenticatedEvent:{task.IsCompletedSuccessfully} Auth:{m_GameCenterState}");
    }

    public string GetMarketDetailPageURL() => "itms-apps://itunes.apple.com/app/id" + SDKConfig.S.iosAppID;

    public void ShowLeaderboardUI()
    {
        if (m_GameCenterState)
            service.Call("ShowLeaderboardUI");
        else
            Log.i("GameCenter Not Auth Now.");
    }

    public void ReportScore(string leaderboard, long score)
    {
        if (!m_GameCenterState)
            return;
        // leaderboard is a key of the table, not the name Game Center gets: that stands in param1
        // of the row. An empty key, an unknown one and an empty param1 are logged and end the
        // report.
        if (string.IsNullOrEmpty(leaderboard))
            Log.e("Invalid Leaderboard.");
        else if (TDSocialAdapterTable.GetData(leaderboard) is not { } row)
            Log.w("Not Find Leaderboard Data:" + leaderboard);
        else if (row.param1 == "")
            Log.w("Invalid GameCenter leaderboard Config");
        else
            Report("OnReportScoreEvent", service.Ask("ReportScore", row.param1, score));
    }

    public void ShowAchievmentsUI()
    {
        if (m_GameCenterState)
            service.Call("ShowAchievementsUI");
    }

    public void ReportAchievementsUI(string id, double progress)
    {
        // Unlike a leaderboard, id goes out as given, without a look into the table.
        if (m_GameCenterState)
            Report("OnReportAchievementsEvent", service.Ask("ReportProgress", id, progress));
    }

    /// <summary>
    /// The outcome goes to the log alone; callers of the two report methods do not learn of a
    /// failure.
    /// </summary>
    static void Report(string name, Task task) =>
        task.ContinueWithOnMainThread(ended => Log.i($"[GameCenter]{name}:{ended.IsCompletedSuccessfully}"));
}

/// <summary>For a system that offers nothing.</summary>
public sealed class DefauleSocialAdapter : AbstractSDKAdapter, ISocialAdapter
{
    /// <summary>
    /// Neither method opens a page; the identifier of the second has no effect.
    /// </summary>
    public void OpenMarketRatePage() => SocialMgr.S.RecordShowRatePanel();
    public void OpenMarketDownloadPage(string identifier) => SocialMgr.S.RecordShowRatePanel();
}
