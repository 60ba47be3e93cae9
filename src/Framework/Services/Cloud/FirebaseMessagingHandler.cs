/*
 * Subscribes to a topic and asks for permission when it starts, and logs how both ended. Received
 * messages are only logged: OnMessageReceived hands each field to Write, which drops empty ones
 * and shortens the rest. LogTaskCompletion is shared by the start-up requests and can be used for
 * other tasks, since it also returns whether the task succeeded.
 */
using System.Collections.Generic;
using System.Threading.Tasks;

namespace Tolvane;

/// <summary>A message from the cloud services. What is empty was not sent.</summary>
public sealed record CloudMessage
{
    public string Title { get; init; } = "";
    public string Body { get; init; } = "";
    public string ChannelId { get; init; } = "";
    public string From { get; init; } = "";
    public string Link { get; init; } = "";
    public IReadOnlyDictionary<string, string> Data { get; init; } = new Dictionary<string, string>();
}

/// <summary>Writes down the messages that reach the player's device.</summary>
public sealed class FirebaseMessagingHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    const string m_DefaultTopic = "DefaultTopic";
    const int MostLetters = 200;

    static readonly LocalService service = LocalService.CloudMessaging;

    /// <summary>
    /// Starts as true, so the first ToggleTokenOnInit sends false.
    /// </summary>
    bool isTokenRegistered = true;

    public override void RegisterFunc()
    {
        // Neither request waits for the other, so their log lines can come in either order.
        service.Ask("SubscribeAsync", m_DefaultTopic).ContinueWithOnMainThread(static task => LogTaskCompletion(task, "SubscribeAsync"));
        service.Ask("RequestPermissionAsync").ContinueWithOnMainThread(static task => LogTaskCompletion(task, "RequestPermissionAsync"));
    }

    /// <summary>Anybody may have written it.</summary>
    public void OnMessageReceived(object? sender, CloudMessage message)
    {
        Log.i(">>>>>> Received a new message");
        Write("title: ", message.Title);
        Write("body: ", message.Body);
        Write("android channel_id: ", message.ChannelId);
        Write("from: ", message.From);
        Write("link: ", message.Link);
        if (message.Data.Count > 0)
            Log.i("data:");
        // Key and value are joined first, so the limit on letters covers both together.
        foreach (var (key, value) in message.Data)
            Write("  ", $"{key}: {value}");
    }

    static void Write(string name, string text)
    {
        // Text from outside must not flood the log or pass for lines of its own: of 250 letters
        // 200 remain, and each line break becomes one space.
        if (text != "")
            Log.i(name + (text.Length > MostLetters ? text[..MostLetters] : text).ReplaceLineEndings(" "));
    }

    public void OnTokenReceived(object? sender, string token) => Log.i("Received a registration token.");

    public void ToggleTokenOnInit()
    {
        isTokenRegistered = !isTokenRegistered;
        service.Call("TokenRegistrationOnInitEnabled", isTokenRegistered);
        Log.i("Set TokenRegistrationOnInitEnabled to " + isTokenRegistered);
    }

    public static bool LogTaskCompletion(Task task, string operation)
    {
        Log.i(operation + (task.IsCanceled ? " canceled." : task.IsFaulted ? " encounted an error." : " completed"));
        // Exception is null unless the task failed, so the loop then has nothing to do. Flatten
        // unpacks nested aggregates, so that the real causes are logged.
        foreach (var problem in task.Exception?.Flatten().InnerExceptions ?? [])
            Log.i($"Error.{(problem is ServiceException ? "Refused" : "")}: {problem.Message}");
        return task.IsCompletedSuccessfully;
    }
}
