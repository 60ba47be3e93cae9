/*
 * Creates a handler for each cloud service and starts those that are switched on. Init asks for
 * the dependency check, and OnChecked continues on the main thread: it builds the handlers, starts
 * them if the check answered Available, and then sends the ready event. Each handler therefore
 * passes through two stages, existing and being inited, and code that uses one should look at
 * isInited as well as at null.
 */
using System;
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Tolvane;

/// <summary>What keeps the cloud services from running.</summary>
public enum DependencyStatus
{
    Available, UnavailableDisabled, UnavailableInvalid, UnavailableMissing, UnavailablePermission,
    UnavailableUpdaterequired, UnavailableUpdating, UnavailableOther,
}

/// <summary>Starts the cloud services. Whatever comes of it, <see cref="SDKEventID.OnFirebaseReady"/> tells when they are done.</summary>
public sealed class FirebaseMgr : TSingleton<FirebaseMgr>
{
    readonly List<AbstractFirebaseFuncHandler> m_LstFuncHanders = [];
    /// <summary>
    /// Also the value for a check that failed or was cancelled.
    /// </summary>
    DependencyStatus m_FirebaseDepStatus = DependencyStatus.UnavailableOther;

    /// <summary>None before the services are ready.</summary>
    public FirebaseAnalyticsHandler? analyticsHandler { get; private set; }
    public FirebaseAuthHandler? authHandler { get; private set; }
    public FirebaseCrashlyticsHandler? crashlyticsHandler { get; private set; }
    public FirebaseDatabaseHandler? databaseHandler { get; private set; }
    public FirebaseMessagingHandler? msgHandler { get; private set; }
    public FirebaseRemoteConfHandler? remoteConfHandler { get; private set; }
    public FirebaseStorageHandler? storageHandler { get; private set; }

    public bool inited { get; private set; }

    public void Init()
    {
        // With the services switched off no handler is created: the properties stay null and
        // inited stays false.
        if (!SDKConfig.S.firebaseConfig.isEnable)
            return;
        LocalService.Cloud.Ask("CheckAndFixDependencies", static () => DependencyStatus.Available).ContinueWithOnMainThread(OnChecked);
    }

    void OnChecked(Task<DependencyStatus> task)
    {
        // A handler that throws while starting is logged and does not keep the ready event from
        // being sent. The handlers after it in the list are not started.
        try
        {
            // Comes before the status is looked at, so the handlers exist even when the check
            // fails, only with isInited false. The remote values then answer with their defaults.
            SetupFuncHandlers();
            m_FirebaseDepStatus = task.IsCompletedSuccessfully ? task.Result : DependencyStatus.UnavailableOther;
            if (m_FirebaseDepStatus == DependencyStatus.Available)
                InitializeFirebase();
            else
                Log.e("Could not resolve all Firebase dependencies: " + m_FirebaseDepStatus);
        }
        catch (Exception exception)
        {
            Log.e(exception);
        }
        EventSystem.S.Send(SDKEventID.OnFirebaseReady);
        inited = true;
    }

    void SetupFuncHandlers()
    {
        var config = SDKConfig.S.firebaseConfig;
        // Analytics has its switch in the data analysis settings, not with the others.
        analyticsHandler = RegisterFuncHandler(new FirebaseAnalyticsHandler(SDKConfig.S.dataAnalysisConfig.firebaseConfig.isEnable));
        authHandler = RegisterFuncHandler(new FirebaseAuthHandler(config.isAuthEnable));
        crashlyticsHandler = RegisterFuncHandler(new FirebaseCrashlyticsHandler(config.isCrashlyticsEnable));
        databaseHandler = RegisterFuncHandler(new FirebaseDatabaseHandler(config.isDatabaseEnable));
        msgHandler = RegisterFuncHandler(new FirebaseMessagingHandler(config.isMessagingEnable));
        remoteConfHandler = RegisterFuncHandler(new FirebaseRemoteConfHandler(config.isRemoteConfEnable));
        storageHandler = RegisterFuncHandler(new FirebaseStorageHandler(config.isStorageEnable));
    }

    /// <summary>
    /// Adding does not start a handler; InitializeFirebase does that, in the order of adding. A
    /// RegisterFunc must not call this, because changing the list breaks the loop that is running
    /// over it.
    /// </summary>
    public T RegisterFuncHandler<T>(T handler) where T : AbstractFirebaseFuncHandler
    {
        m_LstFuncHanders.Add(handler);
        return handler;
    }

    void InitializeFirebase()
    {
        foreach (var handler in m_LstFuncHanders)
            if (handler.isEnabled)
            {
                handler.RegisterFunc();
                // Set only after RegisterFunc has returned, so a handler that threw does not count
                // as started.
                handler.isInited = true;
            }
    }
}

/// <summary>One of the cloud services.</summary>
public abstract class AbstractFirebaseFuncHandler(bool enabled)
{
    public bool isEnabled => enabled;
    public bool isInited { get; set; }

    public virtual void RegisterFunc() { }
    public virtual void UnregisterFunc() { }
}
