using System;
using System.Collections.Generic;
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>How a service answers.</summary>
public enum Outcome
{
    Success, Failure, Cancelled,
    /// <summary>It never answers.</summary>
    Silence,
}

/// <summary>
/// An outside service as the game sees it. All of them are stand-ins on this computer: what they are told is only written down
/// (<see cref="ServiceRecorder"/>), and they answer in a later frame, as they were bidden.
/// </summary>
public sealed class LocalService
{
    static readonly List<LocalService> all = [];

    public static readonly LocalService
        Adjust = new("adjust"), Appsflyer = new("appsflyer"), ThinkingData = new("thinkingdata"), GameAnalytics = new("gameanalytics"),
        TalkingData = new("talkingdata"), Tenjin = new("tenjin"),
        Cloud = new("cloud"), CloudAnalytics = new("cloud.analytics"), CloudAuth = new("cloud.auth"), CloudValues = new("cloud.values"),
        CloudMessaging = new("cloud.messaging"), CloudDatabase = new("cloud.database"), CloudStorage = new("cloud.storage"),
        CloudCrashes = new("cloud.crashes"), AccountSignIn = new("account"), Friends = new("friends"), GameCenter = new("gamecenter"),
        Ads = new("ads"), Review = new("review"), Geo = new("geo"), Notifications = new("notifications"), Android = new("android");

    readonly string name;

    static LocalService() => Statics.OnReset(() => all.ForEach(service => service.Outcome = Outcome.Success));

    LocalService(string name)
    {
        this.name = name;
        all.Add(this);
    }

    public static IReadOnlyList<LocalService> All => all;

    /// <summary>How it answers from now on.</summary>
    public Outcome Outcome { get; set; }

    /// <summary>Tells it something. What opens something else must be a <see cref="Secret"/>.</summary>
    public void Call(string operation, params ReadOnlySpan<object?> arguments) => ServiceRecorder.Record(name, operation, arguments);

    /// <summary>The task ends in a later frame on the main thread, or never.</summary>
    public Task<T> Ask<T>(string operation, Func<T> answer, params ReadOnlySpan<object?> arguments)
    {
        Call(operation, arguments);
        var question = new TaskCompletionSource<T>();
        MainThread.Post(() => Answer(question, operation, answer));
        return question.Task;
    }

    public Task<bool> Ask(string operation, params ReadOnlySpan<object?> arguments) => Ask(operation, static () => true, arguments);

    void Answer<T>(TaskCompletionSource<T> question, string operation, Func<T> answer)
    {
        switch (Outcome)
        {
            case Outcome.Success:
                try
                {
                    question.SetResult(answer());
                }
                catch (Exception exception)
                {
                    question.SetException(exception);
                }
                break;
            case Outcome.Failure: question.SetException(new ServiceException($"{name} refused: {operation}")); break;
            case Outcome.Cancelled: question.SetCanceled(); break;
        }
    }
}

/// <summary>A key or a token. It reaches the service, but nothing that is written down shows it.</summary>
public sealed class Secret(object? value)
{
    public object? Value => value;

    public override string ToString() => value is null or "" ? "" : "(secret)";
}

/// <summary>What a service says when it will not.</summary>
public sealed class ServiceException(string message) : Exception(message);

public static class ServiceTasks
{
    /// <summary>Runs on the main thread in a later frame, however the task has ended. The answer ends after that.</summary>
    public static Task ContinueWithOnMainThread<T>(this T task, Action<T> next) where T : Task
    {
        var end = new TaskCompletionSource();
        task.ContinueWith(_ => MainThread.Post(() =>
        {
            Guard.Run(task, next);
            end.SetResult();
        }), TaskContinuationOptions.ExecuteSynchronously);
        return end.Task;
    }

    /// <summary>What went wrong, in words; none if nothing did.</summary>
    public static string? Problem(this Task task) => task.IsCanceled ? "Cancelled" : task.Exception?.GetBaseException().Message;
}
