/*
 * Runs the Firebase handlers against the simulated cloud in LocalService, where an Outcome decides
 * how the next answers end. A test first calls Hear, because StartServices already lets the first
 * answers come and their events would otherwise be missed. What is heard gathers in one list, and
 * calls into the cloud are read back through Calls. An Outcome must be set before the call it is
 * meant for, and frames must pass before the result is checked.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class CloudTests : ServiceTest
{
    /// <summary>
    /// xUnit makes a new instance for each test case, so the list starts empty.
    /// </summary>
    readonly List<string> heard = [];

    /// <summary>
    /// Notes each event as its name and then its arguments, each after a space, as in
    /// "OnFirebaseRemoteConfFetched True".
    /// </summary>
    void Hear(params SDKEventID[] events)
    {
        foreach (var name in events)
            EventSystem.S.Register(name, (_, args) => heard.Add($"{name}{string.Concat(args.Select(static value => " " + value))}"));
    }

    [Theory]
    [InlineData(Outcome.Success, true)]
    [InlineData(Outcome.Failure, false)]
    public void Ready_is_told_whatever_came_of_it(Outcome outcome, bool works)
    {
        Hear(SDKEventID.OnFirebaseReady);
        LocalService.Cloud.Outcome = outcome;
        StartServices();
        if (!works)
            ExpectLog("Could not resolve all Firebase dependencies: UnavailableOther");
        Assert.Equal(["OnFirebaseReady"], heard);
        Hub.CustomEventDic("mixed", ZOVA.Firebase, new() { ["a"] = 7, ["b"] = 2.5f, ["c"] = "x", ["d"] = -3 });
        // Keeps only the parameters: the text after the first brace, up to ", s_event". After a
        // failed start no LogEvent arrives, so the list is empty.
        Assert.Equal(works ? ["a: 7, b: 2.5, c: x, d: -3"] : [], Calls("cloud.analytics", "LogEvent")
            .Select(static call => call.ToString().Split("{")[1].Split(", s_event")[0]));
        Assert.Equal(works, FirebaseMgr.S.remoteConfHandler!.isInited);
    }

    [Fact]
    public void Switched_off_nothing_is_ever_ready()
    {
        Hear(SDKEventID.OnFirebaseReady);
        SDKConfig.S.firebaseConfig.isEnable = false;
        StartServices();
        Play(1);
        Assert.Empty(heard);
        Assert.Equal(5, new FirebaseDataWrap("k", 5L).defaultValueLong);
        // The config is shared, so it is switched on again for whoever reads it next.
        SDKConfig.S.firebaseConfig.isEnable = true;
    }

    [Theory]
    [InlineData(Outcome.Success, "OnFirebaseAuthUpdated OnFirebaseAuthComplete")]
    [InlineData(Outcome.Failure, "OnFirebaseAuthError")]
    [InlineData(Outcome.Cancelled, "OnFirebaseAuthCanceled")]
    [InlineData(Outcome.Silence, "")]
    public void Every_way_to_sign_in_ends_with_an_event(Outcome outcome, string events)
    {
        Hear(SDKEventID.OnFirebaseAuthUpdated, SDKEventID.OnFirebaseAuthComplete, SDKEventID.OnFirebaseAuthError,
            SDKEventID.OnFirebaseAuthCanceled);
        StartServices();
        // Set only after the start, so that it governs just the sign-ins below.
        LocalService.CloudAuth.Outcome = outcome;
        FirebaseMgr.S.authHandler!.SigninAnonymouslyAsync();
        Play(1);
        Assert.Equal(events, string.Join(" ", heard.Select(static line => line.Split(' ')[0])));
        heard.Clear();
        FirebaseMgr.S.authHandler.SignInWithFacebook();
        Play(1);
        // Only the last expected name counts here, since an OnFirebaseAuthUpdated before it is cut
        // out. For Silence both sides are empty.
        Assert.Equal(events.Split(' ')[^1], string.Join(" ", heard.Select(static line => line.Split(' ')[0]))
            .Replace("OnFirebaseAuthUpdated ", ""));
        FirebaseMgr.S.authHandler.SignInWithGoogle();
        ExpectLog("Firebase GPSignError");
        // A user that nobody holds any more.
        FirebaseMgr.S.authHandler.AuthStateChanged(this, System.EventArgs.Empty);
    }

    [Fact]
    public void Values_from_afar_hold_over_defaults()
    {
        Hear(SDKEventID.OnFirebaseRemoteConfFetched);
        var early = new FirebaseDataWrap("early", 5L);
        StartServices();
        var values = FirebaseMgr.S.remoteConfHandler!;
        Assert.Equal(5, values.GetValueLong(early));
        // Two wraps share one key, and the default given first holds: both read 3, not 4.
        var (first, second) = (new FirebaseDataWrap("speed", 3L), new FirebaseDataWrap("speed", 4L));
        Assert.Equal((3, 3), (values.GetValueLong(first), values.GetValueLong(second)));
        FirebaseRemoteConfHandler.SetRemote("speed", "9");
        FirebaseRemoteConfHandler.SetRemote("snow", "true");
        Assert.Equal((9, true, ""), (values.GetValueLong(first), values.GetValueBool("snow", false), values.GetValueString("rain", "x")));
        Assert.Equal(["speed"], values.GetAllKeysWithPrefix("sp"));
        LocalService.CloudValues.Outcome = Outcome.Failure;
        values.FetchDataAsync();
        Frames(8);
        // The True comes from the fetch during the start, the False from the failed one above.
        Assert.Equal(["OnFirebaseRemoteConfFetched True", "OnFirebaseRemoteConfFetched False"], heard);
    }

    [Fact]
    public void A_transaction_changes_one_place()
    {
        StartServices();
        var (data, results) = (FirebaseMgr.S.databaseHandler!, new List<bool>());
        foreach (var outcome in new[] { Outcome.Success, Outcome.Success, Outcome.Failure })
        {
            LocalService.CloudDatabase.Outcome = outcome;
            // A missing value counts as 0, so two successes give 2 and then 4, and the failure
            // leaves 4.
            data.RequestDataTransaction("a/b", static old => (old as int? ?? 0) + 2, _ => results.Add(true), _ => results.Add(false));
            Frames(4);
        }
        ExpectLog("refused: RunTransaction");
        Assert.Equal([true, true, false], results);
        Assert.Equal((4, null), (data.GetDataRefer("a/b").Value, data.GetRootRefer().Value));
        // A path that already has the scheme comes back unchanged. Another gets the scheme and the
        // persistent folder, joined without a separator.
        Assert.Equal(("file://x", $"file://{FilePath.persistentDataPath}x"),
            (FirebaseMgr.S.storageHandler!.PathToPersistentDataPathUriString("file://x"),
            FirebaseMgr.S.storageHandler.PathToPersistentDataPathUriString("x")));
    }
}
