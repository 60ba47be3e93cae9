using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

public class UserInfoBase
{
    /// <summary>The best one; -1 for none.</summary>
    public int gameSocre = -1;

    /// <summary>From 1 on; 0 without a score.</summary>
    public int rank;
    public string userID = "", userName = "";
}

public sealed class FacebookUserInfo : UserInfoBase;

/// <summary>Whom the social network has told of.</summary>
public sealed class FacebookUserInfoMgr
{
    readonly Dictionary<string, FacebookUserInfo> m_UserInfoDic = [];

    public List<FacebookUserInfo> allUserInfoList { get; } = [];

    /// <summary>Those who have a score, the best first.</summary>
    public List<FacebookUserInfo> gamerUserInfoList { get; private set; } = [];

    /// <summary>Empty if nobody is signed in.</summary>
    public string userID => SocialNetwork.CurrentToken?.UserId ?? "";

    public FacebookUserInfo? GetSelfUserBase() => GetUserBase(userID);

    public FacebookUserInfo? GetUserBase(string userID, bool create = false)
    {
        if (m_UserInfoDic.TryGetValue(userID, out var user) || !create)
            return user;
        m_UserInfoDic[userID] = user = new() { userID = userID };
        allUserInfoList.Add(user);
        return user;
    }

    public void RebuildGamerUserInfoList()
    {
        gamerUserInfoList = allUserInfoList.FindAll(static user => user.gameSocre >= 0);
        SortGamerUserInfo();
    }

    public void SortGamerUserInfo()
    {
        gamerUserInfoList.Sort(SortComparor);
        for (var i = 0; i < gamerUserInfoList.Count; i++)
            gamerUserInfoList[i].rank = i + 1;
    }

    public static int SortComparor(FacebookUserInfo a, FacebookUserInfo b) => b.gameSocre.CompareTo(a.gameSocre);

    /// <summary>The next one to overtake.</summary>
    public FacebookUserInfo? GetNextUserInfoBeyondScore(int score) => gamerUserInfoList.LastOrDefault(user => user.gameSocre > score);

    /// <summary>The ranking stays until it is made anew.</summary>
    public void ClearAllData()
    {
        m_UserInfoDic.Clear();
        allUserInfoList.Clear();
    }
}

/// <summary>Keeps questions apart by so many seconds.</summary>
public sealed class DataRefreshTimeRecorder(float minRefreshOffset)
{
    double m_LastRefreshTime = double.NegativeInfinity;

    public bool needRefresh => Clock.RealNow - m_LastRefreshTime > minRefreshOffset;
    public void RecordRefreshTime() => m_LastRefreshTime = Clock.RealNow;
    public void Reset() => m_LastRefreshTime = double.NegativeInfinity;
}
