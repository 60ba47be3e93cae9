using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

/// <summary>The services run; what they were told can be read.</summary>
public abstract class ServiceTest : PanelTest
{
    static ServiceTest() => Assets.Register("Config/SDKConfig", static () => new SDKConfig());

    protected static DataAnalysisMgr Hub => DataAnalysisMgr.S;

    /// <summary>Until the first answers have come.</summary>
    protected static void StartServices()
    {
        SDKMgr.S.Init();
        Frames(8);
    }

    protected static List<ServiceCall> Calls(string service, string operation) =>
        [.. ServiceRecorder.Calls.Where(call => call.Service == service && call.Operation == operation)];

    /// <summary>The names of the events that a service got, in order.</summary>
    protected static string Events(string service, string operation, string prefix) =>
        string.Join(" ", Calls(service, operation).Select(static call => (string)call.Arguments[0]!)
            .Where(name => name.StartsWith(prefix)));

    protected static string Tracked(string prefix) => Events("thinkingdata", "Track", prefix);

    /// <summary>What the product analytics got with the last event of that name.</summary>
    protected static Dictionary<string, object?> Parameters(string name) =>
        (Dictionary<string, object?>)Calls("thinkingdata", "Track").Last(call => (string)call.Arguments[0]! == name).Arguments[1]!;
}
