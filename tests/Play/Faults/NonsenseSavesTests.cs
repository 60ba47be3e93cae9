/*
 * Plays once to get real saved files, then damages them round after round and checks that the game
 * still starts, plays, rides, digs and quits. The plain texts of the files stay in memory, and
 * each round first writes them all back, so no round builds on the damage of the one before.
 * Change draws one of the values that ValuesOf finds in the JSON tree and replaces it there by
 * nonsense of the same kind.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Text.Json;
using System.Text.Json.Nodes;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Somebody has changed a few values of a saved game. Whatever they are, he can play, ride and dig.</summary>
public class NonsenseSavesTests : SeasonedGame
{
    /// <summary>Many more are tried by hand.</summary>
    static readonly int times = int.Parse(Environment.GetEnvironmentVariable("QUILLMAR_DAMAGES") ?? "3", CultureInfo.InvariantCulture);

    const int ValuesAtOnce = 4;

    static readonly long[] numbers = [-1, -99_999, 0, 99_999, int.MaxValue, int.MinValue];
    static readonly string[] texts = ["", "soon", "-1", "9223372036854775807", "12/31/9999 23:59:59", "01/01/0001 00:00:00"];

    [Fact]
    public void The_game_goes_on_whatever_was_saved()
    {
        StartSeasoned();
        RailwayInfoMgr.data.SetUnlock();
        Until(static () => RailwayMgr.S.m_IsRunning);
        Dig();
        Play(5);
        // Taken before quitting, because each round starts the game at this same moment again.
        var now = Clock.WallTime;
        Quit();
        // Sorted by path, so that a seed picks the same file whatever order the folder is listed
        // in.
        var files = Directory.GetFiles(WorldInfoMgr.persistentDataPath4Recorder).Order().ToDictionary(static path => path,
            static path => EncryptUtil.UnAesStr(File.ReadAllText(path), AppConfig.S.saveKeyText, AppConfig.S.saveIvText));
        for (var round = 0; round < times; round++)
        {
            // The round is the seed, so a failure that names its round can be repeated.
            var random = new Random(round);
            // There is no good copy.
            foreach (var copy in Directory.GetFiles(DataFolder.Path, "progress*"))
                File.Delete(copy);
            foreach (var (path, text) in files)
                File.WriteAllText(path, SerializeHelper.Lock(text));
            var (damaged, whole) = files.ElementAt(random.Next(files.Count));
            var json = JsonNode.Parse(whole)!;
            // Join runs the lazy Select, so the tree is changed here, before it is written below.
            // Each Change lists the values anew, and may hit one twice.
            var changes = string.Join(", ", Enumerable.Range(0, ValuesAtOnce).Select(_ => Change(json, random)));
            File.WriteAllText(damaged, SerializeHelper.Lock(json.ToJsonString()));
            try
            {
                Start(now);
                Play(3);
                Until(static () => RailwayMgr.S.m_IsRunning);
                Dig();
                Quit();
            }
            catch (Exception exception)
            {
                Assert.Fail($"{round}: {changes}\n{exception}");
            }
        }
    }

    static void Dig()
    {
        World.LoadLittleGame();
        Until(static () => World.gameMode == RavazeRoveZide.LittleGame && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        Play(1);
        World.QuitDigGame(null);
        Until(IsPlaying);
    }

    static string Change(JsonNode json, Random random)
    {
        var values = ValuesOf(json).ToArray();
        var value = values[random.Next(values.Length)];
        // Asked before ReplaceWith, which takes the node out of the tree that gives it its path.
        var path = value.GetPath();
        // A number stays a number and a text a text. What remains is true or false, and may get
        // the value it had.
        JsonNode instead = value.GetValueKind() switch
        {
            JsonValueKind.Number => numbers[random.Next(numbers.Length)],
            JsonValueKind.String => texts[random.Next(texts.Length)],
            _ => random.Next(2) == 0,
        };
        value.ReplaceWith(instead);
        return $"{path} = {instead}";
    }

    static IEnumerable<JsonNode> ValuesOf(JsonNode? json) => json switch
    {
        JsonObject members => members.SelectMany(static member => ValuesOf(member.Value)),
        JsonArray items => items.SelectMany(ValuesOf),
        null => [],
        _ => [json],
    };
}
