using System;

namespace Tolvane;

/// <summary>What a system offers for sharing, rating and competing. What it lacks does nothing.</summary>
public interface ISocialAdapter
{
    void ShowLeaderboardUI() { }
    void ReportScore(string leaderboard, long score) { }
    void ShowAchievmentsUI() { }
    void ReportAchievementsUI(string id, double progress) { }
    void ShareTextWithURL(string title, string msg, string url) { }
    /// <summary>With one other program.</summary>
    void ShareTextWithURLByPackage(string title, string msg, string url, string package) { }
    void OpenMarketRatePage() { }
    void OpenMarketDownloadPage(string identifier) { }
    void ShareImage(string title, string path) { }
    void RecommandApp(string identifier) { }
    string GetMarketDetailPageURL() => "";
    bool supportShare2Social => false;
    void NotificationMessage(string title, string message, DateTime date) { }
    void CleanNotification() { }
}
