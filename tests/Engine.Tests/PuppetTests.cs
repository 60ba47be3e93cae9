/*
 * Checks how a Puppet plays its movements and which pictures it shows as a result. All tests use
 * the same Chest, move it on with Advance, and read Pictures or what the callbacks noted.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class PuppetTests : GameTest
{
    static Picture Drawing(string name, float width = 100) => new(name, width, 50, (_, _) => { });

    /// <summary>
    /// Bone box hangs on ground, 10 higher and turned by 90 degrees. The times of pictures are
    /// shares of the movement's length: in "open", which lasts 0.6, "wide" comes at 0.3 and "beams"
    /// at 0.54.
    /// </summary>
    static Puppet Chest() => new(new(
        [new("ground"), new("box", "ground", Y: 10, Turn: 90)],
        [new("chest", "box", "shut"), new("beams", "ground", null)],
        [
            new("idle", new(1, new PartTrack("ground", new(0), new(0.5f, new(4, 0, 0))))),
            new("open", new(0.6f)) { Pictures = [new("chest", (0, "shut"), (0.5f, "wide")), new("beams", (0.9f, "beams"))],
                Events = [(0.5f, "creak")] },
        ],
        new Dictionary<string, IReadOnlyDictionary<string, Picture>>
        {
            [""] = new Dictionary<string, Picture> { ["shut"] = Drawing("plain shut"),
                ["wide"] = Drawing("plain wide"), ["beams"] = Drawing("beams") },
            ["2"] = new Dictionary<string, Picture> { ["shut"] = Drawing("blue shut") },
        }));

    static string[] Shown(Puppet puppet) => [.. puppet.Pictures.Select(picture => picture.Picture.Name)];

    [Fact]
    public void Bones_carry_their_pictures()
    {
        var chest = Chest();
        chest.Play("idle", true);
        // In a loop of length 1 this is 0.5 into the second round, where ground stands at x = 4
        // and carries box along.
        chest.Advance(1.5f);
        var frame = chest.Pictures[0].Frame;
        Assert.Equal(new Vector2(4, 10), frame.Translation);
        // Its right side looks up.
        Assert.Equal(new(4, 60), Vector2.Transform(new(50, 0), frame));
        Assert.Equal(new Vector2(100, 50), chest.Pictures[0].Size);
    }

    [Fact]
    public void Movements_tell_of_their_events_and_of_every_end()
    {
        var (chest, heard) = (Chest(), new List<string>());
        chest.Play("idle", true).OnComplete(() => heard.Add("idle"));
        // A single call that passes two ends reports both.
        chest.Advance(2.5f);
        chest.Play("open", false).OnEvent("creak", () => heard.Add("creak")).OnEvent("other", () => heard.Add("other")).OnComplete(() =>
        {
            heard.Add("open");
            chest.Play("idle", true);
        });
        // The idle started by the callback ends as well, but the handler belonged to the earlier
        // Play and stays silent.
        for (var i = 0; i < 100; i++)
            chest.Advance(0.02f);
        Assert.Equal(["idle", "idle", "creak", "open"], heard);
        Assert.Equal(["plain shut"], Shown(chest));
    }

    [Fact]
    public void Skins_and_replaced_pictures()
    {
        var chest = Chest();
        chest.Play("open", false);
        chest.Advance(0.3f);
        Assert.Equal(["plain wide"], Shown(chest));
        chest.Advance(0.3f);
        Assert.Equal(["plain wide", "beams"], Shown(chest));
        // A new skin ends the movement and returns to the starting pictures, so the beams
        // disappear too.
        chest.Skin = "2";
        Assert.Equal(["blue shut"], Shown(chest));
        Assert.Null(chest.Current);
        chest.Replace("chest", Drawing("axe", 7));
        Assert.Equal(["axe"], Shown(chest));
        // The replacement takes over the size of the picture it covers, not its own width of 7.
        Assert.Equal(100, chest.Pictures[0].Size.X);
        chest.Replace("chest", null);
        Assert.Equal(["blue shut"], Shown(chest));
    }
}
