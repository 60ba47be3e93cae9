/*
 * Checks scene objects against the game loop: the order of their hooks, what a clone takes from
 * its template, and where things moved in a fixed step are drawn. Diary components write each hook
 * that runs into one static list; a test drives the loop and then takes the lines out with Read.
 * As that list outlives a test, the tests that use it call Read once before they begin.
 */
using System.Collections.Generic;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class SceneTests : GameTest
{
    /// <summary>Writes down which of its hooks ran.</summary>
    class Diary : SceneComponent
    {
        public static readonly List<string> Lines = [];

        [Authored] public string Title = "";
        [Authored] public Diary? Neighbour;
        [Authored] public List<int> Numbers = [];

        protected internal override void OnCreated() => Lines.Add($"{Title} created");
        protected internal override void OnEnabled() => Lines.Add($"{Title} enabled");
        protected internal override void OnStarted() => Lines.Add($"{Title} started");
        protected internal override void OnFixedStep() => Lines.Add($"{Title} step");
        protected internal override void OnFrame() => Lines.Add($"{Title} frame");
        protected internal override void OnLateFrame() => Lines.Add($"{Title} late");
        protected internal override void OnDisabled() => Lines.Add($"{Title} disabled");
        protected internal override void OnDestroyed() => Lines.Add($"{Title} destroyed");
    }

    static string[] Read()
    {
        // Copied before the clearing, because later hooks go on writing into the same list.
        string[] lines = [.. Diary.Lines];
        Diary.Lines.Clear();
        return lines;
    }

    [Fact]
    public void Hooks_run_in_the_order_of_the_frame_until_the_object_is_gone()
    {
        Read();
        var thing = new SceneObject("a");
        thing.Add(new Diary { Title = "a" });
        Assert.Equal(["a created", "a enabled"], Read());
        GameLoop.Frame(0.02);
        Assert.Equal(["a started", "a step", "a frame", "a late"], Read());
        thing.Destroy();
        Assert.True(thing.Exists());
        // A millisecond brings no further fixed step, so "a step" is missing. The destroyed object
        // still gets its frame hooks and goes only after them.
        GameLoop.Frame(0.001);
        Assert.Equal(["a frame", "a late", "a disabled", "a destroyed"], Read());
        Assert.False(thing.Exists());
    }

    [Fact]
    public void A_clone_below_an_inactive_parent_sleeps_and_refers_to_its_own_parts()
    {
        Read();
        var template = Templates.Build(() =>
        {
            var root = new SceneObject("Box");
            var lid = new SceneObject("Lid", null, root).Add<Diary>();
            (lid.Title, lid.Numbers) = ("lid", [1, 2]);
            root.Add(new Diary { Title = "box", Neighbour = lid });
            return root;
        });
        var shelf = new SceneObject("Shelf");
        shelf.SetActive(false);
        var clone = Templates.Instantiate(template, shelf.Transform);
        // Neither building the template nor cloning it below a sleeping shelf has run a hook. They
        // run once the shelf wakes, parent before child.
        Assert.Empty(Read());
        Assert.Equal("Box(Clone)", clone.Name);
        var lid = clone.GetBelow<Diary>(includeInactive: true)!.Neighbour!;
        Assert.Same(clone.Transform.Find("Lid")!.Object, lid.Object);
        lid.Numbers.Add(3);
        // The clone has its own list: the 3 added above does not reach the template.
        Assert.Equal([1, 2], template.Transform.Find("Lid")!.Object.Get<Diary>()!.Numbers);
        shelf.SetActive(true);
        Assert.Equal(["box created", "box enabled", "lid created", "lid enabled"], Read());
    }

    class Thrower : SceneComponent
    {
        public Transform? Thrown;

        protected internal override void OnFixedStep()
        {
            // Must be read before the next line fills Thrown. The first step moves the ball by 9
            // along x, each later one lifts it by 1.
            var isNew = Thrown == null;
            Thrown ??= new SceneObject("Ball", null, Object).Transform;
            Thrown.Position += isNew ? new(9, 0, 0) : Vector3.UnitY;
        }
    }

    [Fact]
    public void What_a_fixed_step_puts_somewhere_is_drawn_there_at_once_and_glides_only_from_then_on()
    {
        var thrower = new SceneObject("Thrower").Add<Thrower>();
        Frames(1, 0.025);
        Assert.Equal(new(9, 0, 0), thrower.Thrown!.Drawn.Translation);
        Frames(1, 0.02);
        // The two frames make 0.045 s: two steps of 0.02 s and 0.005 s over. 0.005 / 0.02 = 0.25,
        // a quarter of the way up the second step.
        Assert.Equal(0.25f, thrower.Thrown.Drawn.Translation.Y, 0.01f);
    }
}
