namespace Tolvane;

/// <summary>Of a banner, in dp.</summary>
public sealed class AdSize(int width, int height)
{
    public static readonly AdSize
        Banner = new(320, 50), MediumRectangle = new(300, 250), IABBanner = new(468, 60),
        Leaderboard = new(728, 90), WideSkyscraper = new(120, 600), SmartBanner = new(-1, -2);

    public int width { get; } = width;
    public int height { get; } = height;
}

public enum AdPosition
{
    Top, Bottom, TopLeft, TopRight, BottomLeft, BottomRight, Center,
    /// <summary>At a place of its own.</summary>
    CustomDefine = 100,
}
