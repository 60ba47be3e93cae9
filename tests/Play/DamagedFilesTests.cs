/*
 * Changes one character in a copy of the shipped configuration and starts the game on it in
 * another process. Each round has its own folder, and its number is the seed for the file, the
 * place and the new character. A round passes when the output of the game contains "He plays".
 */
using System;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Threading.Tasks;
using Quillmar.Engine;
using Quillmar.Tests;

namespace Quillmar.Play;

/// <summary>A slip of the hand in a world or a settings file costs a thing, not the game.</summary>
public class DamagedFilesTests : GameTest
{
    /// <summary>Many more are tried by hand.</summary>
    static readonly int times = int.Parse(Environment.GetEnvironmentVariable("QUILLMAR_DAMAGES") ?? "4", CultureInfo.InvariantCulture);

    [Fact]
    public void The_game_starts_whatever_character_is_wrong()
    {
        // The sorting matters: the seed picks a file by its index, and the order of a directory
        // listing is not guaranteed.
        var files = Directory.GetFiles(Path.Combine(DataFolder.Shipped, "config"), "*.json", SearchOption.AllDirectories).Order().ToArray();
        Parallel.For(0, times, new ParallelOptions { MaxDegreeOfParallelism = 4 }, round =>
        {
            var (random, folder) = (new Random(round), Path.Combine(DataFolder.Path, $"{round}"));
            var shipped = Path.Combine(folder, "shipped");
            foreach (var file in Directory.GetFiles(Path.Combine(DataFolder.Shipped, "config"), "*", SearchOption.AllDirectories))
            {
                // The path below the shipped folder is kept, so that the damaged file can be found
                // again in the copy by the same relative path.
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
            // Returns once the other process has closed its output, so the check below sees all
            // that it said.
            var said = game.StandardOutput.ReadToEnd();
            var line = 1 + text.Take(place).Count(letter => letter == '\n');
            Assert.True(said.Contains("He plays"), $"{Path.GetFileName(damaged)}, line {line}: {after} for {before}\n{said}");
        });
    }
}
