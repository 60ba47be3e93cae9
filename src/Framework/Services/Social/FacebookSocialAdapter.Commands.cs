/*
 * Wraps the network's questions in commands that hold their own busy state, so a second call of
 * the same command is dropped, without an event, while the first waits; different commands can run
 * side by side. Execute leads through OnExecuteBegin to SocialNetwork. The answer first frees the
 * command, then updates the adapter through its singleton S, and last sends the event, so
 * listeners find the new data in place and may ask again at once.
 */
using System;

namespace Tolvane;

public sealed partial class FacebookSocialAdapter
{
    /// <summary>Asks one question at a time.</summary>
    abstract class FBCommand
    {
        enum ExecuteState { Idle, Execute }

        int m_ExecuteTime;
        ExecuteState m_State;

        bool isExecuteAble => SocialNetwork.IsInitialized && m_State == ExecuteState.Idle;

        /// <summary>False: the last question is still open.</summary>
        protected bool OnExecuteBegin()
        {
            if (!isExecuteAble)
                return false;
            m_ExecuteTime++;
            m_State = ExecuteState.Execute;
            return true;
        }

        protected void OnExecuteFinish() => m_State = ExecuteState.Idle;

        /// <summary>
        /// read runs only when Error is empty, whereas news is sent either way, with the outcome as
        /// its argument.
        /// </summary>
        protected void Ask(string path, SDKEventID news, Action<GraphAnswer> read)
        {
            if (!OnExecuteBegin())
                return;
            SocialNetwork.Ask(path, answer =>
            {
                OnExecuteFinish();
                if (answer.Error == "")
                    read(answer);
                EventSystem.S.Send(news, answer.Error == "");
            });
        }
    }

    sealed class FBLoginCommand : FBCommand
    {
        public void Execute(bool publish)
        {
            if (!OnExecuteBegin())
                return;
            SocialNetwork.LogIn(publish ? publishPermissions : readPermissions, problem =>
            {
                OnExecuteFinish();
                if (problem == null)
                {
                    // The state comes first because RefreshSelfPlayerInfo returns at once unless
                    // isLoggedIn holds. A failure leaves the old state, so a player at Logined
                    // stays there when the publish prompt fails.
                    S.m_SocialState = publish ? SocialState.PublishPermission : SocialState.Logined;
                    S.RefreshSelfPlayerInfo();
                }
                else
                {
                    Log.e(problem);
                    Log.e(publish ? "#Facebook Not Logged In with public permission." : "#Facebook Not Logged In");
                }
                EventSystem.S.Send(SDKEventID.OnFBLoginEvent, problem == null);
            });
        }
    }

    sealed class FBRefreshFriendsCommand : FBCommand
    {
        public void Execute() => Ask("/me/friends?fields=first_name,last_name", SDKEventID.OnFBRefreshFriendEvent, static answer =>
        {
            // Recorded even if the list of friends is empty. Entries without an id are passed
            // over, and unknown friends are created.
            S.m_FriendsDataTimeRecorder.RecordRefreshTime();
            foreach (var friend in DataOf(answer))
                if (friend["id"]?.ToString() is { Length: > 0 } id)
                    S.fbUserInfoMgr.GetUserBase(id, true)!.userName = NameIn(friend);
        });
    }

    sealed class FBRefreshRankScoreCommand : FBCommand
    {
        public void Execute(int limit) =>
            Ask($"/app/scores?fields=score,user.limit({limit})", SDKEventID.OnFBRefreshRankScoreEvent, S.ReadScores);
    }

    sealed class FBRefreshSelfScoreCommand : FBCommand
    {
        public void Execute() => Ask("/me/scores", SDKEventID.OnFBRefreshSelfScoreEvent, S.ReadScores);
    }
}
