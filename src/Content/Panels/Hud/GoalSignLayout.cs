/*
 * Lays out the sign as one board: name and price share the top row, with the progress bar and a
 * line of text below and a touchable button over the right edge.
 */
namespace Quillmar.Content;

/// <summary>A small board with the next building that is for sale.</summary>
static class GoalSignLayout
{
    const float Width = 560, Height = 206;

    /// <summary>
    /// Name and price take 250 and 212 of the 480 between the margins, which leaves 18 between
    /// them.
    /// </summary>
    public static Box Make(int building, string price, float share) => new Box(Width, Height, name: "m_GoalSign").Add(
        Notice("m_Board", Width, Height).Add(
        Label(Say($"Building_{building}"), Amount with { Size = 42 }, 250, align: Align.Left).At(TopLeft, 40, -23).As("m_TxtName"),
        Label(price, Amount with { Size = 42 }, 212, align: Align.Right).At(TopRight, -40, -23).As("m_TxtPrice"),
        Progress(Width - 80, share, height: 24).At(Top, 0, -87).As("m_Progress"),
        Label(Say("Goal_102"), Caption with { Size = 36 }, Width - 80, 72).At(Top, 0, -114).As("m_TxtUse"),
        IconButton("to", Skin.Special, size: 74).On(Right, 4).Solid()).At(Middle));
}
