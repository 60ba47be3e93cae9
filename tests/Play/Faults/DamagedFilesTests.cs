/*
 * Damages copies of the shipped files and checks how much survives. One test starts the whole game
 * on a changed character, one swaps brackets and cuts the text in two world files, and one spoils
 * single lines of the tables. The last two read the files in this process and count what is left
 * against the undamaged state. Random choices are seeded with the number of the round, so a
 * failure can be repeated.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Text;
using System.Threading.Tasks;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>A slip of the hand in a table, a world or a settings file costs a thing, not the game.</summary>
public class DamagedFilesTests : GameTest
{
    /// <summary>Many more are tried by hand.</summary>
    static readonly int times = int.Parse(Environment.GetEnvironmentVariable("QUILLMAR_DAMAGES") ?? "4", CultureInfo.InvariantCulture);

    [Fact]
    public void The_game_starts_whatever_character_is_wrong()
    {
        var files = Directory.GetFiles(Path.Combine(DataFolder.Shipped, "config"), "*.json", SearchOption.AllDirectories).Order().ToArray();
        // The rounds share nothing but the shipped files, which are only read; each writes to a
        // folder named after its number.
        Parallel.For(0, times, new ParallelOptions { MaxDegreeOfParallelism = 4 }, round =>
        {
            var (random, folder) = (new Random(round), Path.Combine(DataFolder.Path, $"{round}"));
            var shipped = Path.Combine(folder, "shipped");
            foreach (var file in Directory.GetFiles(Path.Combine(DataFolder.Shipped, "config"), "*", SearchOption.AllDirectories))
            {
                // All files are copied, not just the JSON ones, because the game gets this folder
                // in place of the shipped one.
                var copy = Path.Combine(shipped, Path.GetRelativePath(DataFolder.Shipped, file));
                Directory.CreateDirectory(Path.GetDirectoryName(copy)!);
                File.Copy(file, copy);
            }
            var damaged = Path.Combine(shipped, Path.GetRelativePath(DataFolder.Shipped, files[random.Next(files.Length)]));
            var text = File.ReadAllText(damaged).ToCharArray();
            var place = random.Next(text.Length);
            var (before, after) = (text[place], (char)random.Next(' ', '~'));
            text[place] = after;
            File.WriteAllText(damaged, new(text));
            using var game = OtherProcess.Start("Begin", folder, shipped);
            var said = game.StandardOutput.ReadToEnd();
            var line = 1 + text.Take(place).Count(letter => letter == '\n');
            Assert.True(said.Contains("He plays"), $"{Path.GetFileName(damaged)}, line {line}: {after} for {before}\n{said}");
        });
    }

    /// <summary>Any one of them, and any cut, beside what is tried at random.</summary>
    [Fact]
    public void A_wrong_bracket_never_costs_a_world()
    {
        var (shipped, copy) = (DataFolder.Shipped, Path.Combine(DataFolder.Path, "shipped"));
        try
        {
            foreach (var name in (string[])["map888.json", "kinds.json"])
            {
                // The round before has left the folder pointing at the copy, and the whole count
                // must come from the undamaged file.
                DataFolder.Shipped = shipped;
                var (text, whole) = (File.ReadAllText(Path.Combine(shipped, "config/worlds", name)), ThingsIn(name));
                DataFolder.Shipped = copy;
                var path = Path.Combine(Directory.CreateDirectory(Path.Combine(copy, "config/worlds")).FullName, name);
                for (var at = 0; at < text.Length; at++)
                    if (text[at] is '\n' or '{' or '}' or '[' or ']')
                    {
                        // A line break cuts off all that follows. A bracket becomes a closing one
                        // of the other kind: "[1]" turns into "}1]" or "[1}".
                        File.WriteAllText(path, text[at] == '\n' ? text[..at]
                            : text[..at] + (text[at] is '{' or '}' ? ']' : '}') + text[(at + 1)..]);
                        // At most one thing may be missing. The count is taken over all lists
                        // together, so a file with 40 things must still give 39.
                        Assert.True(ThingsIn(name) >= whole - 1, $"{name}, {text[at]} at {at}");
                    }
            }
        }
        finally
        {
            // The folder is static, so without this a failed assertion would leave other tests
            // reading the damaged copy.
            DataFolder.Shipped = shipped;
        }
        ExpectLog("config/worlds");

        static int ThingsIn(string name)
        {
            // The kinds are a plain dictionary, while a world is the sum of its five lists.
            if (name == "kinds.json")
                return WorldFile.Read<Dictionary<string, BuildingKind>>(name).Count;
            var world = WorldFile.Read<WorldFile>(name);
            return world.Buildings.Length + world.Lanes.Length + world.Roads.Length + world.Paths.Length + world.Decoration.Length;
        }
    }

    /// <summary>As many of each table. A line may take the next one with it.</summary>
    [Fact]
    public void A_damaged_line_never_costs_a_table()
    {
        var (lost, damages) = (new List<string>(), 0);
        foreach (var (row, path) in Tables())
        {
            var lines = File.ReadAllLines(path);
            // The rows are compared as sets of texts. If A, B, C becomes A, X, C, then B alone is
            // lost; new rows do not count, nor does a changed order.
            var whole = RowsOf(row, lines);
            // Some editors do that to all lines.
            if (whole.Except(RowsOf(row, Array.ConvertAll(lines, static line => line.TrimEnd('\t')))).Count() > 1)
                lost.Add($"{path} without the blanks at the ends");
            for (var round = 0; round < times; round++, damages++)
            {
                // Even rounds strike one of the first three lines, odd ones any line. With four
                // rounds, each table gets two of each sort.
                var random = new Random(round);
                // All others depend on the first lines.
                var at = random.Next(round % 2 == 0 ? 3 : lines.Length);
                var damaged = Damage(lines, at, random);
                if (whole.Except(RowsOf(row, damaged)).Count() > 2)
                    lost.Add($"{path}, line {at + 1}: {damaged.ElementAtOrDefault(at)}");
            }
        }
        ExpectLog("config/");
        // The losses are gathered first and reported together, so one run names each table and
        // line that suffered.
        Assert.True(lost.Count == 0, $"{lost.Count} of {damages}\n{string.Join('\n', lost)}");
    }

    /// <summary>
    /// Finds the tables by reflection: each concrete type with a ReadTable method, in the
    /// assemblies of two known rows. The file is named by the attribute, or else by the type
    /// without its "TD", so TDFoo would read Foo.txt. Types without such a file are left out.
    /// </summary>
    static IEnumerable<(Type Row, string Path)> Tables() => new[] { typeof(TDConst), typeof(TDItemConf) }
        .SelectMany(static table => table.Assembly.GetTypes()).Where(static type => !type.IsAbstract && ReaderOf(type) != null)
        .Select(static row => (row, Path.Combine(DataFolder.Shipped, "config",
            (row.GetCustomAttribute<TableAttribute>()?.FileName ?? (row == typeof(TDConst) ? "const" : row.Name["TD".Length..])) + ".txt")))
        .Where(static table => File.Exists(table.Item2));

    static string[] Damage(string[] lines, int at, Random random)
    {
        var (line, place) = (lines[at], random.Next(lines[at].Length));
        // For "ab1" and place 1 the outcomes are: no line, an empty line, "a", "a" with some other
        // character and "1", the two lines "a" and "b1", or "###". The first moves all later lines
        // up by one, the fifth moves them down.
        string[] instead = random.Next(6) switch
        {
            0 => [],
            1 => [""],
            2 => [line[..place]],
            3 => [line[..place] + (char)random.Next(' ', '~') + line[(place + 1)..]],
            4 => [line[..place], line[place..]],
            _ => [new('#', line.Length)],
        };
        return [.. lines[..at], .. instead, .. lines[(at + 1)..]];
    }

    /// <summary>
    /// Climbs from the row to its base types, because reflection does not hand out private static
    /// methods of a base. Null at the top ends the search.
    /// </summary>
    static MethodInfo? ReaderOf(Type? row) => row == null ? null
        : row.GetMethod("ReadTable", BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.DeclaredOnly) ?? ReaderOf(row.BaseType);

    /// <summary>Each row as one text. None if the table cannot be read.</summary>
    static string[] RowsOf(Type row, string[] lines)
    {
        // Only public properties with a setter that is not public count as columns; computed ones
        // have no setter and drop out.
        var columns = row.GetProperties().Where(static column => column.SetMethod is { IsPublic: false }).ToArray();
        try
        {
            var rows = (IEnumerable)ReaderOf(row)!.Invoke(null, [Encoding.UTF8.GetBytes(string.Join('\n', lines) + "\n"), row.Name])!;
            return [.. rows.Cast<object>().Select(cells => string.Join('\t', columns.Select(column => column.GetValue(cells))))];
        }
        catch (TargetInvocationException)
        {
            // Invoke wraps whatever the reader throws in this exception. No rows means that all of
            // them count as lost, which the caller then reports.
            return [];
        }
    }
}
