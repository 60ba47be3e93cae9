using System;

namespace Quillmar.Content;

/// <summary>
/// What flies over everything else: money and stars on their way to the counters, and finds out of a battle chest. Here a new
/// star level is celebrated too.
/// </summary>
public static class WorldTopUIPanelLayout
{
    public static Box Layout(bool wide = true) => Panel("WorldTopUIPanel",
        [StarFeastLayout.Make(wide: wide), .. Array.ConvertAll(Templates(), template => template.Hidden())]);

    /// <summary>Apart from each other, as a picture shows them.</summary>
    public static Box[] Templates() =>
    [
        Coin().At(Middle, -240, 60), Gem().At(Middle, -80, 60), Ticket().At(Middle, 80, 60), StarExp().At(Middle, 240, 60),
        ChestTip("m_BattleCoinTip", "token", "+35", -1).At(Middle, -160, -80),
        ChestTip("m_BattleExpTip", "exp", "+12", 1).At(Middle, 160, -80),
        ChestTip("m_BattleGemTip", "gem", "+8", -1).At(Middle, -160, -180),
        ChestTip("m_BattleChestTip", "chest", "+9", 1).At(Middle, 160, -180),
    ];

    static Box Coin() => Picture("coin", 92).As("m_ImgCoin");
    static Box Gem() => Picture("gem", 92).As("m_ImgGem");
    static Box Ticket() => Picture("ticket", 96).As("m_ImgTickets");
    static Box StarExp() => Picture("star", 92).As("m_ImgStarExp");

    /// <summary>Two rise together from one place: each keeps to its side of it.</summary>
    static Box ChestTip(string name, string icon, string text, int side) => new Box(290, 90, name: name)
        .Add(new Box(290, 90).Add(Picture(icon, 82).On(Left, 48 + side * 80),
            Label(text, Amount, 190, align: Align.Left).At(Left, 94 + side * 80, 1).As("m_TxtNum")).As("m_Root"));

    /// <summary>
    /// Three flights over the heads-up display of a wide window: stars have just burst out, gems are under way, coins arrive.
    /// </summary>
    public static Box Payday()
    {
        var sky = new Box(0, 0).Fill();
        Fly(StarExp, new(1760, 1340), new(108, 1836), 0.12f, 12);
        Fly(Gem, new(2050, 900), new(2497, 1816), 0.62f, 15);
        Fly(Coin, new(2420, 920), new(2115, 1816), 0.86f, 20);
        return sky;

        // A leap of 0.3 s, a rest that differs from one to the next, and the way in 0.6 s.
        void Fly(Func<Box> icon, Vector2 from, Vector2 to, float age, int count)
        {
            for (var i = 0; i < count; i++)
            {
                var (sin, cos) = MathF.SinCos(i * 2.4f);
                var leap = from + 80 * MathF.Sqrt((i + 0.5f) / count) * new Vector2(cos, sin);
                var way = Math.Clamp((age - 0.4f - 0.1f * Chance.At(i, 7)) / 0.6f, 0, 1);
                if (way < 1)
                    sky.Add(icon().On(BottomLeft, Place(way).X, Place(way).Y));

                Vector2 Place(float share) =>
                    Vector2.Lerp(Vector2.Lerp(from, leap, MathF.Min(1, age / 0.3f)), to, (1 - MathF.Cos(share * MathF.PI)) / 2);
            }
        }
    }
}
