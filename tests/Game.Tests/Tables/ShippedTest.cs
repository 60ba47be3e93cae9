/*
 * Loads the shipped tables for the tests derived from it and collects what is wrong with them.
 * Rule and HasText add to one shared list instead of throwing, so a single run can report many
 * broken rows. The list is judged in Dispose, after the test body has ended.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>
/// The game with all its tables. Rules that do not hold are gathered and named with what breaks them, and so is
/// everything that the tables themselves complain about.
/// </summary>
public abstract class ShippedTest : GameTest
{
    readonly List<string> faults = [];

    protected ShippedTest()
    {
        // Listening starts before the tables are read, as otherwise complaints raised while
        // parsing would be lost.
        EngineLog.Written += Hear;
        Assets.Register(Assembly.Load("Quillmar.Content"));
        foreach (var table in GameTables.PreLoaded.Concat(
            [TDAchievementTable.metaData, TDAchievementTypeTable.metaData, TDGuideTestTable.metaData, TDFakeInterTable.metaData]))
            TableReadThreadWork.ReadSync(table.onParse!, table.tableName);
    }

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind != LogKind.Information)
            faults.Add(text);
    }

    protected void Rule(object? what, bool holds, [CallerArgumentExpression(nameof(holds))] string rule = "")
    {
        if (!holds)
            faults.Add($"{what}: {rule}");
    }

    protected void HasText(object what, string key) =>
        Rule($"{what}, text \"{key}\"", TDLanguageTable.TryGet(key, out var text) && text != "", "must be there");

    protected static JsonNode ReadWorld(string name) =>
        JsonNode.Parse(File.ReadAllText(Path.Combine(DataFolder.Shipped, "config", "worlds", name + ".json")))!;

    /// <summary>
    /// Compares neighbours only, so 1, 2, 2 fails here but passes NeverFalls, and an empty or
    /// single-valued sequence passes both.
    /// </summary>
    protected static bool Rises<T>(IEnumerable<T> values) where T : IComparable<T> =>
        values.Zip(values.Skip(1)).All(pair => pair.First.CompareTo(pair.Second) < 0);
    protected static bool NeverFalls<T>(IEnumerable<T> values) where T : IComparable<T> =>
        values.Zip(values.Skip(1)).All(pair => pair.First.CompareTo(pair.Second) <= 0);

    /// <summary>From 1 on, without gaps.</summary>
    protected static bool Counts(IEnumerable<int> numbers) =>
        numbers.Any() && numbers.Select((number, i) => number - i).All(first => first == 1);

    public override void Dispose()
    {
        EngineLog.Written -= Hear;
        // The base cleans up before the assertion, which throws when there are faults and would
        // otherwise skip that.
        base.Dispose();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
        GC.SuppressFinalize(this);
    }
}
