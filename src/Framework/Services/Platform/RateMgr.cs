using System.Threading.Tasks;

namespace Tolvane;

/// <summary>Leads players to the ratings of the shop that the game comes from.</summary>
public sealed class RateMgr : TMonoSingleton<RateMgr>
{
    RateHandler m_Handler = new RateHandler_Android();
    int m_RateCount, m_RequestTimes;

    public static string iOS_App_ID => SDKConfig.S.iosAppID;
    public static string Android_App_ID => SDKConfig.S.bundleIDAndroid;

    /// <summary>A computer's game comes from no shop; those who make it can still try the way there.</summary>
    public static bool hasShop => AppConfig.S.appMode == APP_MODE.DebugMode;

    /// <summary>Asks the player whether he likes the game.</summary>
    public static void OpenRatePanel(string occasion)
    {
        if (hasShop)
            UIMgr.S.OpenPanel(EngineUI.RatePanel, occasion);
    }

    public void SetHandler(RateHandler handler) => m_Handler = handler;

    public void RequestReview() => m_Handler.RequestReview();
    public void OpenRatingPage() => m_Handler.OpenRatingPage();
    public bool IsInSandbox() => m_Handler.IsInSandbox();

    /// <summary>Asks now and then again after so many calls; with 0 only the first time, with -1 always.</summary>
    public bool RequestReviewCount(int frequency)
    {
        var count = m_RateCount++;
        return Request(frequency == -1 || (frequency == 0 ? count == 0 : count % frequency == 0));
    }

    /// <summary>Asks after so many calls, and again after as many more; with 0 never, with -1 always.</summary>
    public bool RequestReviewAfterTimes(int times) => Request(IsTime(times));

    /// <summary>The same, but somebody else asks.</summary>
    public bool RequestCustomReviewAfterTimes(int times, System.Action? onShow)
    {
        if (!IsTime(times) || onShow == null)
            return false;
        onShow();
        return true;
    }

    bool IsTime(int times)
    {
        m_RequestTimes++;
        return times == -1 || times != 0 && m_RequestTimes % times == 0;
    }

    bool Request(bool isTime)
    {
        if (isTime)
            RequestReview();
        return isTime;
    }
}

public class RateHandler
{
    public virtual void RequestReview() { }
    public virtual void OpenRatingPage() { }
    public virtual bool IsInSandbox() => false;
}

/// <summary>Asks the shop to show its own question.</summary>
public sealed class RateHandler_Android : RateHandler
{
    static readonly LocalService service = LocalService.Review;

    public override void RequestReview() => service.Ask("RequestReviewFlow").ContinueWithOnMainThread(static task =>
    {
        if (Succeeds(task))
            service.Ask("LaunchReviewFlow").ContinueWithOnMainThread(static launch => Succeeds(launch));
    });

    static bool Succeeds(Task task)
    {
        if (task.Problem() is not { } problem)
            return true;
        Log.e(problem);
        return false;
    }

    public override void OpenRatingPage() => SocialMgr.S.OpenMarketRatePage();
}

/// <summary>For trying out the game's own question.</summary>
public sealed class RateHandler_Editor : RateHandler
{
    public override void RequestReview() => UIMgr.S.OpenTopPanel(EngineUI.RatePanel, null);
    public override void OpenRatingPage() => Log.i("No rating page for editor.");
}
