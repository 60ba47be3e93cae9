/*
 * Checks how an answer from the remote configuration service is judged and how the request for it
 * is built. The first test passes status and body straight to TakeAnswer; the second runs a local
 * HTTP listener and answers one real request. Both collect the delivered values in answers.
 */
using System.Collections.Generic;
using System.Net;
using System.Net.Sockets;
using System.Threading;
using Tolvane;

namespace Quillmar.Tests;

public class RemoteConfigurationTests : GameTest
{
    readonly List<string> answers = [];

    [Theory]
    [InlineData(200, """{"success":true,"data":{"v":"7"}}""", "7", null)]
    [InlineData(200, """{"success":false,"data":{"v":"7"}}""", null, null)]
    [InlineData(200, """{"success":true}""", null, null)]
    [InlineData(200, "no json", null, "remote conf :")]
    [InlineData(404, "gone", null, "404 >>> gone")]
    public void Only_a_value_reaches_the_caller(int status, string body, string? value, string? problem)
    {
        CustomExtensions.TakeAnswer(status, body, answers.Add);
        // Without a usable value the callback must not be called at all, not even with null.
        Assert.Equal(value == null ? [] : [value], answers);
        if (problem != null)
            ExpectLog(problem);
    }

    [Fact]
    public void Names_cannot_lead_to_another_address()
    {
        var port = FreePort();
        using var service = new HttpListener();
        service.Prefixes.Add($"http://127.0.0.1:{port}/");
        service.Start();
        CustomExtensions.FetchRemoteConfParams("app", "a/../key", answers.Add, "7",
            $"http://127.0.0.1:{port}", new Dictionary<string, string> { ["X-Token"] = "t" });
        // Blocks until the request is there, so the fetch has to be started first and must not
        // wait for its answer.
        var call = service.GetContext();
        Assert.Equal(("/v1/kv/app/7/a%2F..%2Fkey", "t"), (call.Request.RawUrl, call.Request.Headers["X-Token"]));
        call.Response.Close("""{"success":true,"data":{"v":"value"}}"""u8.ToArray(), willBlock: true);
        // Runs frames while waiting, so the answer can be delivered by the game loop, and gives up
        // after ten seconds.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Frames(1);
            return answers.Count > 0;
        }, 10000));
        Assert.Equal(["value"], answers);
    }

    static int FreePort()
    {
        // Port 0 lets the system choose; disposing the listener frees that port for the test.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        return ((IPEndPoint)listener.LocalEndpoint).Port;
    }
}
