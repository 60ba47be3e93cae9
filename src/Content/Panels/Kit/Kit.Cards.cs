using Quillmar.Engine;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Content;

public static partial class Kit
{
    /// <summary>
    /// Rows in a frame that scrolls. While more follows below, the last one fades. The first one can be the template of a long list.
    /// </summary>
    public static Box ScrollList(float width, float height, float gap, params Box[] rows)
    {
        var content = Column(gap, rows).Comes(Arrival.Follow);
        var fade = new Box(width, 70, new Drawing((canvas, area) =>
        {
            using var paint = new SKPaint { Shader = Skin.Fade(area, Skin.Color(Skin.Paper, 0), Skin.Color(Skin.Paper)) };
            canvas.DrawRect(area, paint);
        }, 0), "fade");
        return new Box(width, height) { Clips = true }.Solid().Add(content.At(Top, 0, -4), fade.At(Bottom))
            .With<ScrollView>((view, parts) =>
                (view.Content, view.Margin, view.MoreBelow) = (parts.Place(content), 4, parts.Get<Image>(fade)))
            .CanBe<USimpleListView>((list, parts) => (list.itemPrefab, list.content, list.spacing, list.alignment) =
                (parts[rows[0]], parts.Place(content), new(gap), IUListView.Alignment.Mid));
    }

    public static Box Card(float width, float height, params Box[] content) => new Box(width, height, Surfaces.Card()).Add(content);

    /// <summary>Around the chosen one of several cards.</summary>
    public static Box Ring() => new Box(0, 0, Surfaces.Ring).Fill();

    /// <summary>A flat hollow for a fact: a name, a number, an icon.</summary>
    public static Box Fact(float width, float height, params Box[] content) => new Box(width, height, Surfaces.Well(0xFBECCB)).Add(content);

    /// <summary>A picture in a hollow.</summary>
    public static Box IconCell(string icon, float size = 160, uint color = Skin.PaperDark) =>
        new Box(size, size, Surfaces.Well(color)).Add(Picture(icon, size * 0.88f).At(Middle, 0, -2));

    /// <summary>Where something shows itself: a coloured card with beams of light behind what stands on it.</summary>
    public static Box Banner(float width, float height, uint color, params Box[] content) =>
        new Box(width, height, Surfaces.Card(color, Tint.Darker(color, 0.3f))).Add(
        new Box(width - 10, height - 10) { Clips =
            true }.Add(Beams(new Vector2(width, height).Length() * 1.2f, Tint.Lighter(color, 0.6f)).At(Middle))).Add(content);

    /// <summary>Something given: large, with its amount below. The card has the colour of the thing.</summary>
    public static Box RewardCard(string icon, string amount, string iconName = "m_ImgIcon", string amountName = "m_TxtCount")
    {
        var (hollow, picture) = (new Box(208, 208, Surfaces.Well(ToneOf(icon)), "hollow"), Sprite(icon, 186));
        return new Box(248, 330, Surfaces.Card(edge: EdgeOf(icon))).Add(
            hollow.At(Top, 0, -20), picture.On(Top, 0, -124).As(iconName),
            Label(amount, TextStyle.Number, 214).On(Bottom, 0, 54).As(amountName))
            .With<TonedCard>((card, parts) => (card.Icon, card.Hollow) = (parts.Get<Image>(picture), parts.Get<Image>(hollow)));
    }

    internal static uint EdgeOf(string icon) => Tint.Darker(ToneOf(icon), 0.08f);

    /// <summary>Something to be had: its picture leans over the edge of a coloured strip, the amount stands large beside it.</summary>
    public static Box Gain(string icon, string amount, float width = 620) => new Box(width, 128, Surfaces.Well(ToneOf(icon))).Add(
        Picture(icon, 172).On(Left, 120, 6),
        Label(amount, TextStyle.Number with { Size = 84 }, width - 260).At(Right, -40, 2).As("m_TxtReward"));

    /// <summary>A red star for the one number that sells.</summary>
    public static Box Burst(float size, Box number) => Picture(new Icon().Star(50, 50, 42, Skin.Stop, 12, 0.82f, 6), size).Add(number);

    /// <summary>Where nothing is left to buy.</summary>
    public static Box MaxSign() => Label(Shout("Tips_max"), TextStyle.Maximum);

    /// <summary>The pale colour of a thing, for the hollow behind it.</summary>
    public static uint ToneOf(string icon) => icon switch
    {
        "coin" or "star" or "heap of coins" or "Icon_Coin" => 0xFFE6A3,
        "gem" or "heap of gems" or "Icon_Gem" => 0xFFD0E6,
        "ticket" or "boost" or "Icon_AdTicket" => 0xFFD9BF,
        "crystal" or "exp" or "heap of crystals" => 0xC9EEFF,
        "manager ticket" or "ad" or "pass" or "manager" => 0xE7D3FA,
        "lucky coin" or "cash" => 0xD8F2C0,
        _ => Skin.PaperDark,
    };
}
