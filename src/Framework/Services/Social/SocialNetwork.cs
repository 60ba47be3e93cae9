/*
 * Answers sign-in, sharing and data requests from an invented list of people. Requests go through
 * LocalService.Friends, and those that report back do so in a main-thread continuation, which
 * hands on the task's problem or its result. Ask has Find read the path, pick a person and build
 * the answer with Names, Scores or Paint. The login state and the people are static, so calls
 * affect each other: LogIn sets the token, LogOut drops it, and a posted score stays with the
 * first person until a reset.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json.Nodes;
using Quillmar.Engine;
using SkiaSharp;

namespace Tolvane;

/// <summary>Who has signed in, and what he allows the game. What proves it stays with the service.</summary>
public sealed record AccessToken(string UserId, IReadOnlyList<string> Permissions);

/// <summary>What the network answers; the error is empty if there is none.</summary>
public sealed record GraphAnswer(string Error, JsonObject? Result = null, Texture? Picture = null);

/// <summary>Stands in for the social network. Its people are invented, so only those who make the game meet them.</summary>
public static class SocialNetwork
{
    sealed class Person(string id, string firstName, string lastName, int score)
    {
        public string Id => id;
        public string FirstName => firstName;
        public string LastName => lastName;
        /// <summary>
        /// Can be set because a posted score replaces it.
        /// </summary>
        public int Score { get; set; } = score;
    }

    const int PictureSize = 200;

    static readonly LocalService service = LocalService.Friends;
    static readonly uint[] walls = [0xFFBFE3FF, 0xFFFFE08A, 0xFFD8F2C0, 0xFFFFD0E6, 0xFFE7D3FA];
    static readonly List<Person> people = [];

    /// <summary>
    /// Emptying the list also drops posted scores: the next use of People builds it again with the
    /// starting values.
    /// </summary>
    static SocialNetwork() => Statics.OnReset(() =>
    {
        (IsInitialized, CurrentToken) = (false, null);
        people.Clear();
    });

    public static bool IsInitialized { get; private set; }

    /// <summary>None if nobody is signed in.</summary>
    public static AccessToken? CurrentToken { get; private set; }

    /// <summary>The first one is the player.</summary>
    static List<Person> People
    {
        get
        {
            if (people.Count == 0)
                people.AddRange([
                    new("1", "Robin", "Ashwood", 12480), new("2", "Tilda", "Moss", 184200), new("3", "Henry", "Cove", 92100),
                    new("4", "Alba", "Finch", 61400), new("5", "Nils", "Barrow", 9800), new("6", "Cora", "Lind", 7250),
                    new("7", "Theo", "Marsh", 3100), new("8", "Ines", "Holt", 640), new("9", "Oskar", "Reed", 90),
                ]);
            return people;
        }
    }

    /// <summary>Afterwards look whether it is initialised.</summary>
    public static void Init(Action? done) => service.Ask("Init").ContinueWithOnMainThread(task =>
    {
        // Once true it stays so until the reset, even if a later Init fails.
        IsInitialized |= task.IsCompletedSuccessfully;
        // Runs after a failure too, so the caller has to read IsInitialized.
        done?.Invoke();
    });

    public static void ActivateApp() => service.Call("ActivateApp");
    public static void LogAppEvent(string name, float value, Dictionary<string, object?> parameters) =>
        service.Call("LogAppEvent", name, value, parameters);
    public static void LogPurchase(double amount, string currency, Dictionary<string, object?> parameters) =>
        service.Call("LogPurchase", amount, currency, parameters);

    /// <summary>Told what went wrong, if anything did.</summary>
    public static void LogIn(IReadOnlyList<string> permissions, Action<string?> answer) =>
        service.Ask("LogIn", () => CurrentToken = new(People[0].Id, [.. permissions.Union(CurrentToken?.Permissions ?? [])]), permissions)
            .ContinueWithOnMainThread(task => answer(task.Problem()));

    public static void LogOut()
    {
        service.Call("LogOut");
        // Dropped whatever the service does, so the next LogIn has no earlier permissions to merge
        // with its own.
        CurrentToken = null;
    }

    /// <summary>Shares a link, or asks friends to come.</summary>
    public static void Share(string operation, Action<string?> answer, params ReadOnlySpan<string> content) =>
        service.Ask(operation, [.. content]).ContinueWithOnMainThread(task => answer(task.Problem()));

    /// <summary>Asks for people, scores and pictures.</summary>
    /// <param name="score">Sent, not asked for.</param>
    public static void Ask(string path, Action<GraphAnswer> answer, int? score = null) =>
        service.Ask(score == null ? "Get" : "Post", () => Find(path, score), path)
            .ContinueWithOnMainThread(task => answer(task.Problem() is { } problem ? new(problem) : task.Result));

    static GraphAnswer Find(string path, int? score)
    {
        // The path has to begin with a slash, which leaves an empty first part:
        // "/me/friends?limit=5" gives "", "me", "friends" and "limit=5". Cutting at the question
        // mark keeps the query out of the names compared below.
        var parts = path.Split('/', '?');
        var person = parts[1] == "me" ? People[0] : People.Find(known => known.Id == parts[1]);
        // A score goes to the player whatever the path names, and before the answer is built, so a
        // list of scores already holds it.
        if (score is { } sent)
            People[0].Score = sent;
        // The order counts: "/me/friends" would also fit the case for a plain person, so the lists
        // come first. Friends leave out the first person, who is the player.
        return parts switch
        {
            [_, "app", "scores", ..] => Scores(People),
            [_, "me", "scores", ..] => Scores(People[..1]),
            [_, "me", "friends", ..] => new("", new() { ["data"] = new JsonArray([.. People.Skip(1).Select(Names)]) }),
            [_, _, "picture", ..] when person != null => new("", null, Paint(person)),
            _ when person != null => new("", Names(person)),
            _ => new("Nobody is known by that number."),
        };
    }

    /// <summary>Whoever asks joins both parts as they are.</summary>
    static JsonObject Names(Person person) =>
        new() { ["id"] = person.Id, ["first_name"] = person.FirstName + " ", ["last_name"] = person.LastName };

    /// <summary>
    /// Keeps the order of the people it is given; it does not sort by score.
    /// </summary>
    static GraphAnswer Scores(IEnumerable<Person> players) => new("", new()
    {
        ["data"] = new JsonArray([.. players.Select(static player => new JsonObject
        {
            ["score"] = player.Score, ["user"] = new JsonObject { ["id"] = player.Id, ["name"] = $"{player.FirstName} {player.LastName}" },
        })]),
    });

    static Texture Paint(Person person)
    {
        // The id has to be a number, as it picks both colour and portrait: "7" gives 7 % 5 = 2,
        // the third wall, and Manager_07. Without that portrait the bare wall remains.
        var number = int.Parse(person.Id);
        return new(new Picture(person.Id, PictureSize, PictureSize, (canvas, area) =>
        {
            canvas.Clear(new SKColor(walls[number % walls.Length]));
            Assets.Get<Picture>($"Manager_{number:00}")?.Paint(canvas, area);
        }).Paint(1));
    }
}
