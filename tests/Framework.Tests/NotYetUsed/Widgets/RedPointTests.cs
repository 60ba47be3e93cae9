/*
 * Checks a tree of counters addressed by dotted paths, where a leaf's count adds to the nodes
 * above it, and the badge that shows such a count. The constructor builds the tree first and then
 * hooks Tell to its nodes. A test sets counts and compares the notifications gathered since the
 * last call of Told, in their order.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Tests;

public class RedPointTests : GameTest
{
    readonly List<string> told = [];

    public RedPointTests()
    {
        // Root.Shop is not listed itself but gets a node as a step on the way to its children, so
        // a callback can be set on it below.
        RedPointMgr.S.InitRedPointTreeNode(["Root", "Root.Shop.Free", "Root.Shop.Sale", "Root.Tasks"]);
        foreach (var path in (string[])["Root.Shop.Free", "Root.Shop.Sale", "Root.Shop", "Root.Tasks"])
            RedPointMgr.S.SetNodeCallBack(path, Tell);
        RedPointMgr.S.GetNode("Root").onPointNumUpdate = Tell;
    }

    void Tell(RedPointNode node) => told.Add($"{node.nodeName} {node.redPointNum}");

    string Told()
    {
        var all = string.Join(", ", told);
        told.Clear();
        return all;
    }

    [Fact]
    public void Counts_add_up_to_the_root()
    {
        RedPointMgr.S.SetNodeCount("Root.Shop.Free", 2);
        Assert.Equal("Free 2, Shop 2, Root 2", Told());
        RedPointMgr.S.SetNodeCount("Root.Shop.Sale", 3);
        RedPointMgr.S.SetNodeCount("Root.Shop.Sale", 3);
        // Setting the same count again tells the leaf only, since the sums above it did not
        // change.
        Assert.Equal("Sale 3, Shop 5, Root 5, Sale 3", Told());
        RedPointMgr.S.SetNodeCount("Root.Shop", 9);
        RedPointMgr.S.SetNodeCount("Root", 9);
        RedPointMgr.S.RemoveNodeCallBack("Root.Tasks", Tell);
        RedPointMgr.S.SetNodeCount("Root.Tasks", 1);
        // Nodes with children take their count from below, so the two attempts to set 9 leave no
        // trace. Tasks is silent without its callback, and the root becomes 5 + 1 = 6.
        Assert.Equal("Root 6", Told());
    }

    [Theory]
    [InlineData("Shop", "传入初始节点错误！")]
    [InlineData("Root.Shop.Gone", "找不到节点")]
    public void Paths_that_lead_nowhere_change_nothing(string path, string message)
    {
        RedPointMgr.S.SetNodeCount(path, 1);
        ExpectLog(message);
        // A bad path yields the root rather than null, and both calls log the message.
        Assert.Equal("Root", RedPointMgr.S.GetNode(path).nodeName);
        ExpectLog(message);
        Assert.Empty(Told());
    }

    [Fact]
    public void A_dot_breathes_while_there_is_something_to_see()
    {
        var dot = new SceneObject("Dot");
        var button = new SceneObject("Button");
        // Switched off so that the badge finds its dot and path set when it wakes.
        button.SetActive(false);
        var badge = button.Add<RedpointUI>();
        (badge.m_GoRedpoint, badge.m_NodeType) = (dot, "Root.Shop");
        button.SetActive(true);
        Assert.False(dot.IsActive);
        RedPointMgr.S.SetNodeCount("Root.Shop.Free", 1);
        Play(0.5);
        Assert.True(dot is { IsActive: true, Transform.LocalScale.X: > 1.05f });
        RedPointMgr.S.SetNodeCount("Root.Shop.Free", 0);
        Play(0.5);
        // Hiding the dot also resets its scale, or it would reappear at a size from the middle of
        // a breath.
        Assert.Equal((false, Vector3.One), (dot.IsActive, dot.Transform.LocalScale));
        button.SetActive(false);
        // A count that changes while the button is off is picked up when it is switched on again.
        RedPointMgr.S.SetNodeCount("Root.Shop.Free", 1);
        Assert.False(dot.IsActive);
        button.SetActive(true);
        Assert.True(dot.IsActive);
    }
}
