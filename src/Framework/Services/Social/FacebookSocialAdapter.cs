/*
 * Holds the session with the social network and gathers what it tells of the player and his
 * friends. Init has to come first: it starts the network and derives m_SocialState from the token,
 * and the refresh and score calls return at once until that state reaches Logined. Friends and
 * scores are asked for through the commands, whose answers fill fbUserInfoMgr and note the time;
 * panels then read the lists from here when the event arrives. Sharing needs only an initialized
 * network and reports to a callback instead.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>How far the player has let the social network in; more is more.</summary>
public enum SocialState { UnInit, Error, Init = 4, Logining = 8, Logined = 16, AskPublishPermissioning = 32, PublishPermission = 64 }

/// <summary>The player's friends and their scores. Every answer comes as an event of <see cref="SDKEventID"/>.</summary>
public sealed partial class FacebookSocialAdapter : TSingleton<FacebookSocialAdapter>
{
    const string PublishActions = "publish_actions";

    static readonly string[] readPermissions = ["public_profile"], publishPermissions = [PublishActions];

    /// <summary>
    /// The commands live as long as the adapter because their busy state lives in them. Both login
    /// prompts share m_LoginCommand, so one blocks the other while it waits.
    /// </summary>
    readonly FBRefreshSelfScoreCommand m_RefreshSelfScoreCommand = new();
    readonly FBRefreshRankScoreCommand m_RefreshRankScoreCommand = new();
    readonly FBRefreshFriendsCommand m_RefreshFriendsCommand = new();
    readonly FBLoginCommand m_LoginCommand = new();
    /// <summary>
    /// Scores turn stale after more than 300 seconds, friends after more than 1200; at exactly 300
    /// the scores are still fresh. Both start stale.
    /// </summary>
    readonly DataRefreshTimeRecorder m_RankDataTimeRecorder = new(300), m_FriendsDataTimeRecorder = new(1200);
    SocialState m_SocialState;

    public FacebookUserInfoMgr fbUserInfoMgr { get; } = new();
    public IReadOnlyList<FacebookUserInfo> allUserInfoList => fbUserInfoMgr.allUserInfoList;

    /// <summary>Those who have a score, the best first.</summary>
    public IReadOnlyList<FacebookUserInfo> allGamerUserInfoList => fbUserInfoMgr.gamerUserInfoList;
    public FacebookUserInfo? selfUserInfo => fbUserInfoMgr.GetSelfUserBase();
    public string selfUserID => fbUserInfoMgr.userID;

    /// <summary>
    /// Rests on the order of SocialState: Logined (16) and larger values pass, Init (4) and Error
    /// (1) do not.
    /// </summary>
    public bool isLoggedIn => m_SocialState >= SocialState.Logined;
    public bool isPublishLoggedIn => m_SocialState == SocialState.PublishPermission;
    public bool isRankDataNeedRefresh => isLoggedIn && m_RankDataTimeRecorder.needRefresh;
    public bool isFriendsDataNeedRefresh => isLoggedIn && m_FriendsDataTimeRecorder.needRefresh;
    public bool havePublishActions => SocialNetwork.CurrentToken?.Permissions.Contains(PublishActions) == true;

    public void Init()
    {
        InitFBSDK();
        EventSystem.S.Register(EngineEventID.OnApplicationPauseChange, OnApplicationPauseChange);
        ResFactory.RegisterResCreate(FBPhotoRes.PREFIX_KEY, FBPhotoRes.Allocate);
    }

    void OnApplicationPauseChange(int key, params object[] args)
    {
        // A false first argument means the pause is over: the token is read again, and a start
        // that failed gets another try.
        if (args is [false, ..])
            InitFBSDK();
    }

    public void InitFBSDK()
    {
        if (SocialNetwork.IsInitialized)
        {
            OnInitComplateDelegate();
            return;
        }
        Log.i("Init[Facebook Socail adapter]");
        SocialNetwork.Init(OnInitComplateDelegate);
    }

    void OnInitComplateDelegate()
    {
        if (!SocialNetwork.IsInitialized)
        {
            m_SocialState = SocialState.Error;
            Log.e("FaceBook SDK Init Failed");
            return;
        }
        // No token gives Init, a token with publish_actions PublishPermission, one without it
        // Logined. Whatever state stood before is overwritten.
        m_SocialState = SocialNetwork.CurrentToken == null ? SocialState.Init
            : havePublishActions ? SocialState.PublishPermission : SocialState.Logined;
        SocialNetwork.ActivateApp();
    }

    public void PromptForLogin()
    {
        if (!isLoggedIn)
            m_LoginCommand.Execute(false);
    }

    public void PromptForPublishLogin()
    {
        if (!isPublishLoggedIn)
            m_LoginCommand.Execute(true);
    }

    public void LogOutSocialPlatform()
    {
        if (!SocialNetwork.IsInitialized || !isLoggedIn)
            return;
        // State, data and recorders are reset before the event goes out, so its listeners find
        // selfUserInfo null, and after the next login the data count as stale at once.
        m_SocialState = SocialState.Init;
        SocialNetwork.LogOut();
        fbUserInfoMgr.ClearAllData();
        m_RankDataTimeRecorder.Reset();
        m_FriendsDataTimeRecorder.Reset();
        EventSystem.S.Send(SDKEventID.OnFBLogoutEvent);
    }

    public void RefreshSelfPlayerInfo() => RefreshPlayerInfo(selfUserID);

    /// <summary>
    /// Has no busy guard, so questions about several players can be open together; the event
    /// therefore carries userID ahead of the outcome.
    /// </summary>
    public void RefreshPlayerInfo(string userID)
    {
        if (!isLoggedIn)
            return;
        SocialNetwork.Ask($"/{userID}?fields=first_name,last_name", answer =>
        {
            if (answer.Error == "")
                fbUserInfoMgr.GetUserBase(userID, true)!.userName = NameIn(answer.Result);
            EventSystem.S.Send(SDKEventID.OnFBRefreshPlayerInfoEvent, userID, answer.Error == "");
        });
    }

    /// <summary>
    /// Joins the parts with nothing between: "Ann" and "Lee" give "AnnLee". A missing part counts
    /// as empty.
    /// </summary>
    static string NameIn(JsonNode? person) => $"{person?["first_name"]}{person?["last_name"]}";

    public void RefreshFriends()
    {
        if (isLoggedIn)
            m_RefreshFriendsCommand.Execute();
    }

    public void RefreshRankScore(int limit)
    {
        if (isLoggedIn)
            m_RefreshRankScoreCommand.Execute(limit);
    }

    public void RefreshSelfScore()
    {
        if (isLoggedIn)
            m_RefreshSelfScoreCommand.Execute();
    }

    /// <summary>The entries of an answer, the last one first.</summary>
    static IEnumerable<JsonNode> DataOf(GraphAnswer answer) => (answer.Result?["data"] as JsonArray ?? []).OfType<JsonNode>().Reverse();

    /// <summary>
    /// Serves both score commands. An answer without data leaves the time and the ranking alone,
    /// while an empty list counts as a refresh. DataOf runs backwards, so of two entries with the
    /// same id the one that stands first in the answer wins.
    /// </summary>
    void ReadScores(GraphAnswer answer)
    {
        if (answer.Result?["data"] == null)
            return;
        m_RankDataTimeRecorder.RecordRefreshTime();
        foreach (var entry in DataOf(answer))
            if (entry["user"]?["id"]?.ToString() is { Length: > 0 } id)
            {
                var user = fbUserInfoMgr.GetUserBase(id, true)!;
                user.gameSocre = Helper.String2Int(entry["score"]?.ToString());
                user.userName = $"{entry["user"]!["name"]}";
            }
        fbUserInfoMgr.RebuildGamerUserInfoList();
    }

    /// <summary>Only a new best is sent.</summary>
    public void PostScore(int score)
    {
        if (!isLoggedIn)
            return;
        if (selfUserInfo is { } self)
        {
            // With 500 stored, 400 ends here without an event, while 500 and 600 go on. A player
            // without a score has -1, so 0 passes too.
            if (score < self.gameSocre)
                return;
            // Entered before the network answers and kept if the post fails. The sort then
            // renumbers those already in the ranking.
            self.gameSocre = score;
            fbUserInfoMgr.SortGamerUserInfo();
        }
        if (!havePublishActions)
        {
            EventSystem.S.Send(SDKEventID.OnFBPostScoreEvent, false);
            return;
        }
        SocialNetwork.Ask("/me/scores", static answer =>
        {
            if (answer.Error != "")
                Log.e("The Post Score Error" + answer.Error);
            EventSystem.S.Send(SDKEventID.OnFBPostScoreEvent, answer.Error == "");
        }, score);
    }

    public void RetrieveProfilePhoto()
    {
        if (!isLoggedIn)
            return;
        SocialNetwork.Ask("/me/picture", static answer =>
        {
            if (answer.Picture != null)
            {
                // Success brings the picture as second argument, failure sends false alone, so a
                // listener has to check the first before it reads the second.
                EventSystem.S.Send(SDKEventID.OnFBRetrievePhoto, true, answer.Picture);
                return;
            }
            Log.e(answer.Error == "" ? "Retrieve Profile Photo Null" : "Retrieve Profile Photo Error" + answer.Error);
            EventSystem.S.Send(SDKEventID.OnFBRetrievePhoto, false);
        });
    }

    public void ShareLink(string url, string title, string description, string photo, Action<bool>? callback) =>
        Share("ShareLink", "Share Context 2 FB Error:", callback, url, title, description, photo);

    public void FeedShare(string toId, string link, string linkName, string caption, string description, string picture, string media,
        Action<bool>? callback) =>
        Share("FeedShare", "FeedShare Context 2 FB Error:", callback, toId, link, linkName, caption, description, picture, media);

    public void RequestFriends(string message, string title, string data, Action<bool>? callback) =>
        Share("AppRequest", "RequestFriends2 FB Error:", callback, message, title, data);
    public void RequestFriends(string message, Action<bool>? callback) =>
        Share("AppRequest", "RequestFriends2 FB Error:", callback, message);

    /// <summary>
    /// The strings go on in the order given, without names. callback may be null; it hears false at
    /// once if the network is not initialized, otherwise the outcome once the answer comes. A login
    /// is not checked here.
    /// </summary>
    static void Share(string operation, string fault, Action<bool>? callback, params ReadOnlySpan<string> content)
    {
        if (!SocialNetwork.IsInitialized)
        {
            callback?.Invoke(false);
            return;
        }
        SocialNetwork.Share(operation, problem =>
        {
            if (problem != null)
                Log.e(fault + problem);
            callback?.Invoke(problem == null);
        }, content);
    }
}
