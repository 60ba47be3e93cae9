/*
 * Checks the assets themselves: templates, clips, pictures, sounds, the names in the shipped
 * tables and the triangle counts of models. The broad checks go through All, which fetches each
 * asset of a type by name on many threads and hands it to the check. So a check passed to All must
 * not write to shared state without a lock. The remaining tests pick their own names and run on
 * one thread.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Quillmar.Content.Tests;

public class AssetTests : ContentTest
{
    /// <summary>Made by all threads at once, in any order, as when the game starts.</summary>
    static void All<T>(Action<T> check) where T : class =>
        Parallel.ForEach(Assets.NamesOf<T>().OrderBy(_ => Random.Shared.Next()), name =>
        {
            var asset = Assets.Get<T>(name);
            Assert.NotNull(asset);
            try
            {
                check(asset);
            }
            catch (Exception exception)
            {
                // The failure is wrapped with the asset's name as its message, since an assertion
                // inside the check does not know which asset it was given.
                throw new InvalidOperationException(name, exception);
            }
        });

    /// <summary>
    /// But for a reach, an opponent whose body comes later, the scene that holds the worlds, and panels: some only listen.
    /// </summary>
    [Fact]
    public void Every_template_shows_something() => All<SceneObject>(template =>
        Assert.True(template.Name is "Pre_RoleTrigger" or "Pre_ChopRoleBase" or "Worlds" or "UIRoot" || template.Transform is RectTransform
            || template.GetAllBelow<Renderer>(includeInactive: true)
            .Any(renderer => renderer is not MeshRenderer { Mesh: null or { Triangles: 0 } })));

    /// <summary>The rules find their parts by the names of their fields. Panels have a test of their own.</summary>
    [Fact]
    public void No_template_lacks_a_part_that_its_rules_need() => All<SceneObject>(template =>
    {
        if (template.Transform is RectTransform)
            return;
        // Made anew for each template, because this class is not thread-safe and the checks run
        // side by side.
        var nullability = new NullabilityInfoContext();
        // Lists fields that are null although their declared type does not allow it. A field
        // declared with a question mark may stay null.
        Assert.Empty(from component in template.GetAllBelow<SceneComponent>(includeInactive: true)
                     where component.GetType().Namespace == "Quillmar.Game"
                     from field in AuthoredFields.Of(component.GetType())
                     where field.GetValue(component) == null && nullability.Create(field).ReadState == NullabilityState.NotNull
                     select $"{component.GetType().Name}.{field.Name}");
    });

    [Fact]
    public void Movements_tell_when_a_tool_hits() =>
        Assert.Equal(["BattleChopRight", "Chop", "ChopLow", "Harvest"],
            Assets.NamesOf<Clip>().Where(name => Assets.Get<Clip>(name)!.Events.Length == 1).Order());

    [Fact]
    public void No_picture_is_blank() => All<Picture>(picture =>
    {
        // Counts pixels that are more than faintly opaque. The cast to float matters: whole-number
        // division would give 0 for all but a fully covered picture. Of 10,000 pixels, about 400
        // must be seen.
        using var painted = picture.Paint(0.5f);
        var seen = painted.Pixels.Count(pixel => pixel.Alpha > 16) / (float)painted.Pixels.Length;
        Assert.InRange(seen, 0.04f, 1);
    });

    [Fact]
    public void Every_sound_is_heard_and_its_takes_are_equally_long() => All<Sound>(sound =>
    {
        // Fails for takes of different lengths and also for a sound without takes.
        Assert.Single(sound.Takes.Select(take => take.Samples.Length).Distinct());
        // Samples are widened to int first, because Math.Abs of the short -32768 throws. The
        // loudest sample must lie between 500 and 32766, so a take that touches either end of the
        // range fails.
        Assert.All(sound.Takes, take => Assert.InRange(take.Samples.Max(sample => Math.Abs((int)sample)), 500, short.MaxValue - 1));
        Assert.Contains(sound.Next(), sound.Takes);
    });

    [Fact]
    public void Every_sound_that_the_game_can_play_has_a_recording() =>
        Assert.All(typeof(Game.AudioID).GetFields(), name =>
            Assert.True(Assets.Has<Sound>((string)name.GetValue(null)!), $"No function is marked [Recording({name.Name}, ...)]"));

    /// <summary>What the shipped tables name. A column says what it holds by its own name.</summary>
    [Fact]
    public void Tables_name_only_pictures_and_templates_that_exist()
    {
        var missing = new List<string>();
        foreach (var file in Directory.GetFiles(Path.Combine(DataFolder.Shipped, "config"), "*.txt"))
        {
            // The third line holds the column titles and data begins with the fourth. A file of
            // three lines or fewer is passed over, and that length is tested before rows[2] is
            // touched.
            var rows = File.ReadLines(file).Select(line => line.Split('\t')).ToArray();
            for (var column = 0; rows.Length > 3 && column < rows[2].Length; column++)
            {
                var title = rows[2][column];
                // A cell may hold several names parted by a bar: "a||b" gives a and b, the empty
                // one being dropped. Rows too short to reach the column are skipped.
                var names = rows.Skip(3).Where(row => row.Length > column)
                    .SelectMany(row => row[column].Split('|')).Where(name => name != "").Distinct();
                if (title.EndsWith("Icon"))
                    missing.AddRange(names.Where(name => !Assets.Has<Picture>(name)));
                else if (title.Contains("Prefab"))
                    missing.AddRange(names.Where(name => !Assets.Has<SceneObject>(name)));
            }
        }
        Assert.Empty(missing);
    }

    /// <summary>Hundreds lie about at once.</summary>
    [Fact]
    public void Goods_have_few_triangles() => Assert.All(ItemKind.All.Where(kind => kind is not { Model: null, ModelOfWood: null }),
        kind => Assert.InRange(Goods.Of(kind.Type).Triangles, 1, 130));

    /// <summary>
    /// Each line gives a budget and the beginnings of the template names it applies to.
    /// </summary>
    [Theory]
    [InlineData(2600, "Pre_Emp", "Pre_Role", "Pre_Manager", "Pre_Customer", "Pre_Research")]
    [InlineData(1500, "Pre_Car", "Pre_Vehicle")]
    [InlineData(2500, "Pre_Machine", "PlayerHouse", "ResearchHouse", "GemHouse",
        "RailwayHouse", "RecycleHouse", "VehicleHouse", "SalesCounter", "RawItem")]
    public void Models_keep_to_their_budget_of_triangles(int budget, params string[] families)
    {
        foreach (var name in Assets.NamesOf<SceneObject>().Where(name => families.Any(name.StartsWith)))
        {
            var template = Assets.Get<SceneObject>(name)!;
            // Inactive parts count too, so stages of a model that are never shown together still
            // share one budget.
            var triangles = template.GetAllBelow<MeshRenderer>(includeInactive: true).Sum(model => model.Mesh.Triangles)
                + template.GetAllBelow<FigureRenderer>(includeInactive: true).Sum(figure => figure.Figure.Triangles);
            Assert.True(triangles <= budget, $"{name}: {triangles}");
        }
    }
}
