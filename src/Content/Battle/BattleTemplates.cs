/*
 * Builds the scene objects of the lumber battle and offers them under asset names. All pairs each
 * numbered name with a function, so a ground, tree or rival is built when that function is called;
 * the other methods carry their own names. Ground turns the spreads and seats of BattleGround into
 * a stage with light and crowds, and Tree joins the meshes of BattleTrees around the hinge. Moves
 * refers to the rivals by name, so those names must match the ones in All.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>The lumber battle: its five grounds, the giants that are felled, and those who race.</summary>
static class BattleTemplates
{
    /// <summary>
    /// Numbers start at 1 in the three groups, as BattleTrees expects for its lookup; a tree 0
    /// would fail there.
    /// </summary>
    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
    [
        .. Enum.GetValues<BattleGround.Scene>()
            .Select(scene => new KeyValuePair<string, Func<SceneObject>>($"Pre_BattleGround{(int)scene}", () => Ground(scene))),
        .. Enumerable.Range(1, BattleTrees.Count)
            .Select(tree => new KeyValuePair<string, Func<SceneObject>>($"Pre_BattleTree{tree}", () => Tree(tree))),
        .. Enumerable.Range(1, Rivals.Count).Select(rival =>
            new KeyValuePair<string, Func<SceneObject>>($"Pre_Rival{rival}", () => Body($"Pre_Rival{rival}", Rivals.Make(rival)))),
    ];

    /// <summary>Lies level in its own frame: whoever places it tilts it, so that the camera looks across.</summary>
    static SceneObject Ground(BattleGround.Scene scene)
    {
        var stage = new Stage($"Pre_BattleGround{(int)scene}");
        foreach (var (model, places, castsShadow) in BattleGround.Build(scene))
            foreach (var place in places)
                stage.Add(model, place, castsShadow);
        var ground = stage.Finish();
        ground.Add<LocalLight>().Light = BattleGround.LandOf(scene).Daylight;
        // The index chooses the look. Both meshes get the same number and the same isCold, so a
        // guest who starts to cheer keeps face, shirt and scarf.
        foreach (var (guest, seats) in BattleGround.Guests(scene).Index())
        {
            var crowd = new SceneObject("Guests", null, ground).Add<BattleCrowd>();
            var isCold = scene == BattleGround.Scene.SnowyRidge;
            crowd.Mesh = Fair.Guest(guest, false, isCold);
            crowd.Cheering = Fair.Guest(guest, true, isCold);
            crowd.Seats = new(seats);
        }
        if (scene != BattleGround.Scene.FestivalGround)
            return ground;
        foreach (var (i, color) in new[] { Palette.Red, Palette.Yellow, Palette.Blue }.Index())
            Effects.Add("Confetti", FairDress.Paper(color), FairDress.Confetti(i), ground);
        return ground;
    }

    /// <summary>The stump stays; above the hinge stands what shakes and falls, with the three rings that fill the notch.</summary>
    static SceneObject Tree(int number)
    {
        var tree = new SceneObject($"Pre_BattleTree{number}");
        tree.Add<MeshRenderer>().Mesh = BattleTrees.Stump(number);
        var trunk = new SceneObject("m_ObjStand", null, tree);
        // Stand and Ring are modelled with the hinge as their origin. Placed here, the trunk tips
        // about the point where it breaks, and the rings, as its children, go with it.
        trunk.Transform.LocalPosition = BattleTrees.Hinge;
        trunk.Add<MeshRenderer>().Mesh = BattleTrees.Stand(number);
        // The three objects share one name, so their order tells them apart: the ring that goes
        // first is made first.
        for (var ring = 0; ring < 3; ring++)
            new SceneObject("m_ObjPieces", null, trunk).Add<MeshRenderer>().Mesh = BattleTrees.Ring(number, ring);
        // Out of the notch, towards whoever chops.
        var wood = BattleTrees.WoodOf(number);
        var chip = new ModelBuilder().Paint(wood.Ring, wood.Cut).Box(Vector3.Zero, new(0.22f, 0.06f, 0.13f), 0.015f).Build(0);
        var chips = Effects.Add("m_PsChips", chip, Effects.Chips, tree, BattleTrees.Hinge, 1.3f);
        chips.Transform.LocalAngles = new(0, 130, 0);
        Effects.Add("m_PsLeaves", Effects.Leaf, Effects.Leaves, tree, new(0, 4.5f, 0), 1.6f);
        // The dust lies 4 along the tree's own -x. In a tree turned by 180 degrees, like the first
        // of BattleGround.TreePlaces, that points to +x.
        var landing = Effects.Add("m_PsLanding", Effects.Puff, Effects.Dust, tree, new(-4, 0, 0), 1.9f);
        landing.StartDelay = 0.36f;
        tree.AddBound(new BattleTreeCtrller());
        return tree;
    }

    [Asset("Pre_ChopRole001")]
    static SceneObject Player()
    {
        var player = new SceneObject("Pre_ChopRole001");
        // The with expression makes a changed copy, so Dress.Player itself keeps its Frame.
        People.GiveBody(player, Dress.Player with { Frame = false });
        player.Add<BattleRoleCtrller>();
        return player;
    }

    /// <summary>Its body comes later: one of the rivals.</summary>
    [Asset("Pre_ChopRoleBase")]
    static SceneObject Opponent() => new SceneObject("Pre_ChopRoleBase").Add<BattleRoleCtrller>().Object;

    static SceneObject Body(string name, Mesh figure)
    {
        var body = new SceneObject(name);
        People.GiveBody(body, figure);
        return body;
    }

    [Asset("Pre_BattleTool")]
    static SceneObject Axe()
    {
        var tool = new SceneObject("Pre_BattleTool");
        // It looks for the hand from two places above itself.
        var axe = new SceneObject("Axe", null, tool);
        axe.Add<MeshRenderer>().Mesh = Fair.RacingAxe();
        // Were this component on the tool itself, two places above would be one too high; the
        // extra child makes up for it.
        axe.Add(Tools.InHand());
        return tool;
    }

    [Asset("BattleRenderSO")]
    static BattleRenderSO Moves() => new()
    {
        idleClip = BattleClips.Idle, chopRightClip = BattleClips.ChopRight, winClip = BattleClips.Win, loseClip = BattleClips.Lose,
        maleBodyRefers = [.. Enumerable.Range(1, Rivals.Count).Select(rival => new Tolvane.AssetReference($"Pre_Rival{rival}"))],
    };
}
