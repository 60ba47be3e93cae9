/*
 * Sends an HTTP request and reads the answer as text, whatever its status. Send holds the retry
 * loop, and SendOnce makes a single attempt with its own message and time limit.
 */
using System;
using System.Collections.Generic;
using System.Net.Http;
using System.Threading.Tasks;

namespace Tolvane;

/// <summary>A question to a web service.</summary>
public sealed record RemoteRequest(string Method, string Address)
{
    // Each request has its own time limit.
    static readonly HttpClient client = new() { Timeout = System.Threading.Timeout.InfiniteTimeSpan };

    public string ContentType { get; init; } = "application/json";
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
    public TimeSpan TimeOut { get; init; } = TimeSpan.FromSeconds(15);
    public int Retries { get; init; } = 3;
    public TimeSpan RetryDelay { get; init; } = TimeSpan.FromSeconds(5);

    /// <summary>Any answer counts; if none comes, it asks again and throws in the end.</summary>
    public async Task<(int Status, string Body)> Send()
    {
        // Retries counts the attempts after the first. By default that is 4 attempts of up to 15
        // seconds with 3 pauses of 5, so failure can take 75 seconds to show.
        for (var attempt = 0; ; attempt++)
            try
            {
                // The await keeps failures inside this try; returning the bare task would carry
                // them past the catch.
                return await SendOnce();
            }
            catch (Exception exception) when (exception is HttpRequestException or OperationCanceledException && attempt < Retries)
            {
                await Task.Delay(RetryDelay);
            }
    }

    async Task<(int, string)> SendOnce()
    {
        using var limit = new System.Threading.CancellationTokenSource(TimeOut);
        // Made anew each time, as HttpClient refuses to send a message twice. The empty content is
        // there to carry the content type.
        using var message = new HttpRequestMessage(new(Method), Address) { Content = new ByteArrayContent([]) };
        message.Content.Headers.ContentType = new(ContentType);
        // A name that belongs to the content is refused here without an exception, so the content
        // type must come from ContentType.
        foreach (var (name, value) in Headers)
            message.Headers.TryAddWithoutValidation(name, value);
        using var response = await client.SendAsync(message, limit.Token);
        return ((int)response.StatusCode, await response.Content.ReadAsStringAsync(limit.Token));
    }
}
