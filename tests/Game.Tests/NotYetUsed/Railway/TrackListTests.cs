/*
 * Tests the doubly linked list of track pieces and the way points that one piece hands out. Read
 * walks the list in both directions and checks its links, saved ids and count together, so a test
 * only has to compare the resulting string. Pieces need names of one letter, because Read compares
 * the length of that string with the number of nodes.
 */
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class TrackListTests
{
    static RailroadNode Piece(string name) => new(new() { posId = name }, null!);

    /// <summary>There and back, and as it is saved.</summary>
    static string Read(RailroadLinkedList track)
    {
        var (there, back, saved) = ("", "", "");
        for (var node = track.first; node != null; node = node.next)
            (there, saved) = (there + node.data.posId, saved + node.data.nextId);
        for (var node = track.last; node != null; node = node.previous)
            back += node.data.posId;
        // For abc the saved ids must read bc, as each piece stores the name of the next and the
        // last adds nothing. An empty track would throw at there[1..].
        Assert.Equal((there, there[1..], there.Length), (string.Concat(back.Reverse()), saved, track.nodeCount));
        return there;
    }

    [Fact]
    public void An_open_track_is_built_and_cut_at_any_place()
    {
        var (track, middle) = (new RailroadLinkedList(), Piece("m"));
        track.AddFirst(middle);
        track.AddFirst(Piece("b"));
        track.AddLast(Piece("y"));
        // Inserting before the first or after the last piece also has to move the ends of the
        // track, which Read starts from.
        track.AddPrevious(track.first!, Piece("a"));
        track.AddPrevious(middle, Piece("l"));
        track.AddNext(track.last!, Piece("z"));
        Assert.Equal("ablmyz", Read(track));

        track.RemoveNext(middle);
        track.RemovePrevious(middle);
        Assert.Equal("abmz", Read(track));
        // Only z is left behind m, so the second call finds nothing to remove and must change
        // nothing. The third RemovePrevious below does the same after b and a.
        track.RemoveNext(middle);
        track.RemoveNext(middle);
        track.RemovePrevious(middle);
        track.RemovePrevious(middle);
        track.RemovePrevious(middle);
        Assert.Equal("m", Read(track));
    }

    [Fact]
    public void A_piece_hands_out_its_way_points_one_by_one()
    {
        var thing = new SceneObject("Track");
        thing.Add<BoxCollider>();
        var track = thing.Add<RailroadCtrller>();
        track.m_TrsPtRoot = new SceneObject("Points", null, thing).Transform;
        var points = new[] { "1", "2" }.Select(name => new SceneObject(name, null, track.m_TrsPtRoot.Object).Transform).ToArray();
        track.m_LstTrsRoadPts.Clear();
        track.m_LstTrsRoadPts.AddRange(points);
        // After the last point the answer is null and stays null; only ResetPtIndex starts again
        // from the first.
        Assert.Equal([points[0], points[1], null, null], Enumerable.Range(0, 4).Select(_ => track.GetTrsPt()));
        track.ResetPtIndex();
        Assert.Equal(points[0], track.GetTrsPt());
    }
}
