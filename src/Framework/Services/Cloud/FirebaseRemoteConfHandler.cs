using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Values that can be changed from afar. Before the services run, and for keys that nobody has changed, the defaults hold.
/// The values that tune the game itself come from <see cref="TDRemoteConfigTable"/>.
/// </summary>
public sealed class FirebaseRemoteConfHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    static readonly LocalService service = LocalService.CloudValues;

    /// <summary>Also those that were made before the services ran.</summary>
    static readonly Dictionary<string, object?> m_DefaultsDataWrap = [];

    /// <summary>The values from afar.</summary>
    static readonly Dictionary<string, string> remote = [];

    static FirebaseRemoteConfHandler() => Statics.OnReset(() =>
    {
        remote.Clear();
        m_DefaultsDataWrap.Clear();
        ThrottledUntil = null;
    });

    /// <summary>Why the service refuses, if not for a fault.</summary>
    internal static DateTime? ThrottledUntil { get; set; }

    internal static void SetRemote(string key, string value) => remote[key] = value;

    public override void RegisterFunc()
    {
        if (m_DefaultsDataWrap.Count > 0)
            SetDefaults();
        FetchDataAsync();
    }

    static void SetDefaults() => service.Call("SetDefaults", m_DefaultsDataWrap);

    public Task FetchDataAsync() => service.Ask("Fetch").ContinueWithOnMainThread(FetchComplete);

    public void FetchComplete(Task task)
    {
        if (task.IsCanceled)
        {
            Log.i("Fetch canceled.");
            Log.i("Latest Fetch call still pending.");
        }
        else if (task.IsFaulted)
        {
            Log.i("Fetch encountered an error.");
            Log.i(ThrottledUntil is { } end ? "Fetch throttled until " + end.ToString(CultureInfo.InvariantCulture)
                : "Fetch failed for unknown reason");
            EventSystem.S.Send(SDKEventID.OnFirebaseRemoteConfFetched, false);
        }
        else
        {
            Log.i("Fetch completed successfully!");
            service.Ask("Activate").ContinueWithOnMainThread(static _ => EventSystem.S.Send(SDKEventID.OnFirebaseRemoteConfFetched, true));
        }
    }

    /// <summary>The first default of a key stays.</summary>
    public void AddDefaultsValue(FirebaseDataWrap wrap)
    {
        if (KeepDefault(wrap) && isInited)
            SetDefaults();
    }

    internal static bool KeepDefault(FirebaseDataWrap wrap) => m_DefaultsDataWrap.TryAdd(wrap.key, wrap.defaultValue);

    /// <summary>As the service keeps it; empty if it has none.</summary>
    public string GetConfigValue(string key) => remote.GetValueOrDefault(key)
        ?? Convert.ToString(m_DefaultsDataWrap.GetValueOrDefault(key), CultureInfo.InvariantCulture) ?? "";

    public long GetValueLong(FirebaseDataWrap wrap) => GetValueLong(wrap.key, wrap.defaultValueLong);
    public long GetValueLong(string key, long defaultValue) => isInited ? Helper.String2Int64(GetConfigValue(key)) : defaultValue;
    public bool GetValueBool(FirebaseDataWrap wrap) => GetValueBool(wrap.key, wrap.defaultValueBool);
    public bool GetValueBool(string key, bool defaultValue) => isInited ? Helper.String2Bool(GetConfigValue(key)) : defaultValue;
    public double GetValueDouble(FirebaseDataWrap wrap) => GetValueDouble(wrap.key, wrap.defaultValueDouble);
    public double GetValueDouble(string key, double defaultValue) => isInited ? Helper.String2Double(GetConfigValue(key)) : defaultValue;
    public string GetValueString(FirebaseDataWrap wrap) => GetValueString(wrap.key, wrap.defaultValueString);
    public string GetValueString(string key, string defaultValue) => isInited ? GetConfigValue(key) : defaultValue;

    public List<string> GetAllKeys() => [.. remote.Keys.Union(m_DefaultsDataWrap.Keys)];
    public List<string> GetAllKeysWithPrefix(string prefix) =>
        GetAllKeys().FindAll(key => key.StartsWith(prefix, StringComparison.Ordinal));
}

/// <summary>A key with its default, which must be of the kind that is asked for.</summary>
public sealed class FirebaseDataWrap
{
    public FirebaseDataWrap(string key, object? defaultValue)
    {
        (this.key, this.defaultValue) = (key, defaultValue);
        if (FirebaseMgr.S.remoteConfHandler is { } handler)
            handler.AddDefaultsValue(this);
        else
            FirebaseRemoteConfHandler.KeepDefault(this);
    }

    public string key { get; }
    public object? defaultValue { get; }
    public long defaultValueLong => (long)(defaultValue ?? 0L);
    public bool defaultValueBool => (bool)(defaultValue ?? false);
    public string defaultValueString => (string)(defaultValue ?? "");
    public double defaultValueDouble => (double)(defaultValue ?? 0.0);
}
