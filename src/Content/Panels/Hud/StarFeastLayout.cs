/*
 * Composes the star level celebration from a hidden group: glow and beams at the back, then paper
 * scraps, the star with its number, the title and a row of news. Only positions may depend on the
 * wide flag, because WindowShape compares the wide and the tall layout box by box. In a wide
 * window the row sits 276 above the middle of the panel, in a tall one 160 below it, while the
 * star stays above.
 */
using System.Linq;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// Light and paper around a great star with its level; below it what that opens. The player stays in view: in a tall window he
/// stands between the two, and the purse above them.
/// </summary>
static class StarFeastLayout
{
    /// <summary>
    /// The order counts: all these boxes are called m_GoNews, and PanelBinder gathers boxes of one
    /// name in layout order. Those from index opened on start hidden.
    /// </summary>
    static readonly (string Icon, string Key, uint Color)[] news =
    [
        ("calendar", "Button_HudSign", Skin.Special), ("tasks", "Button_HudTask", Skin.Go), ("manager", "Title_Managers", Skin.Noble),
        ("shop", "Title_Shop", Skin.Stop), ("research", "Title_Research", Skin.Info), ("home", "Button_HudHometown", Skin.Info),
        ("dig", "Button_HudDig", Skin.Special), ("battle", "Button_HudBattle", Skin.Info), ("town", "Button_HudBusiness", Skin.Info),
        ("gem", "Building_10004", Skin.Noble), ("train", "Button_HudRailway", Skin.Info),
        ("map", "Map_worldname2", Skin.Go), ("map", "Map_worldname3", Skin.Go),
    ];

    static readonly uint[] papers = [Skin.Go, Skin.Info, Skin.Special, Skin.Stop, Skin.Noble, 0xFF7FB8];

    /// <param name="opened">How many of the news a picture shows.</param>
    public static Box Make(int level = 2, int opened = 4, bool wide = true) =>
        new Box(0, 0, name: "m_StarFeast").Fill().Add(new Box(1040, 660, name: "m_GoFeast").Add(
            new Box(1300, 1300).Add(Glow(900).At(Middle), Beams(1300, 0xFFF2B0).At(Middle)).On(Middle, 0, 130).As("m_TrsBeams"),
            new Box(0, 0, name: "m_Scraps").Add([.. Enumerable.Range(0, 60).Select(Scrap)]).At(Middle, 0, 130),
            Picture("star", 370).On(Middle, 0, 140)
                .Add(Label($"{level}", Title with { Size = 150 }, 230).At(Middle, 0, -14).As("m_TxtFeastLevel")).As("m_TrsFeastStar"),
            TitlePlate(Say("Title_StarLevel"), Skin.Special).At(Middle, 0, -58).As("m_TrsWords"),
            Row(0, [.. news.Select((one, i) => Opened(one.Icon, one.Key, one.Color).As("m_GoNews").Hidden(i >= opened))])
                .At(Middle, 0, wide ? -234 : -500)).At(Middle, 0, wide ? 510 : 340).Hidden());

    /// <summary>
    /// The light fades to nothing at half the size, so the corners of the square it is drawn in do
    /// not show.
    /// </summary>
    static Box Glow(float size) => new(size, size, (canvas, area) =>
    {
        using var paint = new SKPaint { IsAntialias = true };
        paint.Shader = SKShader.CreateRadialGradient(new(area.MidX, area.MidY), size / 2,
            [Skin.Color(0xFFF6CF, 0.95f), Skin.Color(0xFFE48A, 0.5f), Skin.Color(0xFFE48A, 0)], [0, 0.5f, 1], SKShaderTileMode.Clamp);
        canvas.DrawRect(area, paint);
    });

    static Box Opened(string icon, string key, uint color) => new Box(236, 226).Add(RoundButton(icon, color: color).At(Top),
        Label(Say(key), Caption with { Size = 40 }, 228, 90).At(Top, 0, -138));

    /// <summary>
    /// Colours repeat after the last paper: scrap 7 takes papers[1] and is turned by 280 degrees.
    /// All scraps start on one spot.
    /// </summary>
    static Box Scrap(int number) => new Box(32, 18, new Plain(papers[number % papers.Length])) { Turn = number * 40 }.At(Middle);
}
