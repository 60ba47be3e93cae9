/*
 * Wraps the cloud's authenticator, which exists only between RegisterFunc and UnregisterFunc;
 * outside that time there is no current user. Anonymous, Google and Facebook sign-in come together
 * in SignIn or SignInToCloud, and HandleSignInWithUser turns the finished task into an event.
 * Separately, the authenticator's own StateChanged and IdTokenChanged are passed on as update
 * events, with the last known user kept so that a repeated notice is dropped. GetUserToken and
 * ReloadUser answer through callbacks instead of events.
 */
using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Tolvane;

/// <summary>
/// Three ways to sign in. Each ends with an event: <see cref="SDKEventID.OnFirebaseAuthComplete"/>,
/// <see cref="SDKEventID.OnFirebaseAuthCanceled"/> or <see cref="SDKEventID.OnFirebaseAuthError"/>. No token is ever logged.
/// </summary>
public sealed class FirebaseAuthHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    const int ShownLetters = 8;

    /// <summary>
    /// The user last seen for each app name. AuthStateChanged compares against it, so it must be
    /// written on a sign-out too, with null.
    /// </summary>
    readonly Dictionary<string, CloudUser?> m_DictUsersByAuth = [];
    readonly string m_GoogleSignInConfiguration = SDKConfig.S.firebaseConfig.webClientId;
    List<string> m_FBReadPermissions = ["public_profile"];
    CloudAuth? m_AuthInstance;
    /// <summary>
    /// True while GetUserToken waits for its answer; IdTokenChanged then stays quiet, as the token
    /// goes to that caller.
    /// </summary>
    bool m_FetchingToken;

    public override void RegisterFunc()
    {
        Log.i("Firebase >>>>>>> Setting up Firebase Auth");
        m_AuthInstance = new();
        m_AuthInstance.StateChanged += AuthStateChanged;
        m_AuthInstance.IdTokenChanged += IdTokenChanged;
    }

    public override void UnregisterFunc()
    {
        // Makes a call before RegisterFunc, or a second one in a row, do nothing.
        if (m_AuthInstance == null)
            return;
        m_AuthInstance.StateChanged -= AuthStateChanged;
        m_AuthInstance.IdTokenChanged -= IdTokenChanged;
        m_AuthInstance = null;
    }

    public CloudUser? GetCurrentUser() => m_AuthInstance?.CurrentUser;

    internal void AuthStateChanged(object? sender, EventArgs args)
    {
        // Once UnregisterFunc has dropped the instance, or another has taken its place, a late
        // notice from the old one ends here.
        if (m_AuthInstance is not { } instance || sender != instance)
            return;
        var (before, user) = (m_DictUsersByAuth.GetValueOrDefault(instance.AppName), instance.CurrentUser);
        if (user == before)
            return;
        // The two differ and the new one is null, so the old one cannot be null here.
        if (user == null)
            Log.i("Signed out " + before!.UserId);
        // Stored before the event goes out, so a listener that causes another notice for the same
        // user finds nothing changed.
        m_DictUsersByAuth[instance.AppName] = user;
        if (user != null)
            EventSystem.S.Send(SDKEventID.OnFirebaseAuthUpdated, user);
    }

    void IdTokenChanged(object? sender, EventArgs args)
    {
        if (sender != m_AuthInstance || GetCurrentUser() == null || m_FetchingToken)
            return;
        m_AuthInstance!.GetToken().ContinueWithOnMainThread(static task =>
        {
            // Only the beginning of the token is sent. Math.Min keeps the range valid for a short
            // one: 5 letters are sent whole, 900 are cut to 8.
            if (task.IsCompletedSuccessfully)
                EventSystem.S.Send(SDKEventID.OnFirebaseTokenUpdated, task.Result[..Math.Min(ShownLetters, task.Result.Length)]);
        });
    }

    public Task SigninAnonymouslyAsync() => SignIn("anonymously");

    /// <summary>
    /// Being async, it puts the exception for a missing authenticator into the task instead of
    /// throwing it at the caller, so it reaches HandleSignInWithUser like any other failure.
    /// </summary>
    async Task<CloudUser> SignInToCloud(string way) =>
        await (m_AuthInstance ?? throw new ServiceException("Firebase authenticator is null!")).SignIn(way);

    Task SignIn(string way) => SignInToCloud(way).ContinueWithOnMainThread(HandleSignInWithUser);

    public void HandleSignInWithUser(Task<CloudUser> task)
    {
        // The order matters: Result throws for a cancelled or failed task, so it is read only
        // after both cases are ruled out.
        if (task.IsCanceled)
            EventSystem.S.Send(SDKEventID.OnFirebaseAuthCanceled);
        else if (task.Problem() is { } problem)
            EventSystem.S.Send(SDKEventID.OnFirebaseAuthError, problem);
        else
        {
            Log.i("User signed in successfully: {0} ({1})", task.Result.DisplayName, task.Result.UserId);
            EventSystem.S.Send(SDKEventID.OnFirebaseAuthComplete);
        }
    }

    /// <summary>With the account of the player's device.</summary>
    public void SignInWithGoogle()
    {
        if (m_GoogleSignInConfiguration == "")
            Log.e("Firebase GPSignError >>>>>>>>> No web client id is set.");
        else
            SignInWithAccount().ContinueWithOnMainThread(task =>
            {
                Log.i(">>>>> Do game sign in");
                HandleSignInWithUser(task);
            });
    }

    async Task<CloudUser> SignInWithAccount()
    {
        Log.i(">>>>> Get Google Sign In ID Token");
        // A refusal or cancellation throws here, which skips the cloud sign-in and ends the task
        // for HandleSignInWithUser to report.
        await LocalService.AccountSignIn.Ask("SignIn");
        Log.i(">>>>> Get firebase credential");
        Log.i(">>>>> Do firebase sign in");
        return await SignInToCloud("account");
    }

    public void SignInWithFacebook()
    {
        if (!SocialNetwork.IsInitialized)
        {
            // Init comes back before the network is ready, so the rest of the sign-in has to wait
            // in its callback.
            SocialNetwork.Init(() => FetchFBAccessToken(GetFirebaseCredential));
            return;
        }
        SocialNetwork.ActivateApp();
        FetchFBAccessToken(GetFirebaseCredential);
    }

    public void FetchFBAccessToken(Action<AccessToken> callback)
    {
        if (!SocialNetwork.IsInitialized)
            return;
        // A token that is already there saves the player the login window.
        if (SocialNetwork.CurrentToken is { } token)
        {
            callback(token);
            return;
        }
        // A configured text replaces the whole list, so "public_profile" must be named in it if it
        // is still wanted. An empty text leaves the list as it is.
        if (SDKConfig.S.firebaseConfig.fbPermissions is not "" and var permissions)
            m_FBReadPermissions = Helper.String2ListString(permissions, "|");
        // The login's own result is ignored; whether a token exists afterwards decides.
        SocialNetwork.LogIn(m_FBReadPermissions, _ =>
        {
            if (SocialNetwork.CurrentToken is { } current)
                callback(current);
            else
                Log.i("User cancel fb login.");
        });
    }

    public void GetFirebaseCredential(AccessToken token) => SignIn("friends");

    public void SignOut() => m_AuthInstance?.SignOut();

    /// <summary>Never answers if nobody is signed in.</summary>
    public void GetUserToken(Action<bool, string?> callback)
    {
        if (GetCurrentUser() == null)
            return;
        m_FetchingToken = true;
        m_AuthInstance!.GetToken().ContinueWithOnMainThread(task =>
        {
            // Cleared before the callback runs, so that the callback can ask for a token again
            // without its flag being reset.
            m_FetchingToken = false;
            callback(task.IsCompletedSuccessfully, task.IsCompletedSuccessfully ? task.Result : null);
        });
    }

    /// <summary>Never answers if nobody is signed in.</summary>
    public void ReloadUser(Action<bool, CloudUser?> callback)
    {
        // The user is read again after the reload, not kept from before, so the callback gets the
        // one that is current by then.
        if (GetCurrentUser() != null)
            m_AuthInstance!.Reload().ContinueWithOnMainThread(task =>
                callback(task.IsCompletedSuccessfully, task.IsCompletedSuccessfully ? GetCurrentUser() : null));
    }
}
