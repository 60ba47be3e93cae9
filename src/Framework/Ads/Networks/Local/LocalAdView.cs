using Quillmar.Engine;

namespace Tolvane;

/// <summary>Where a view lies in the window: (0, 1) is the upper left corner. Away from there in dp, to the right and down.</summary>
public readonly record struct LocalAdPlace(Vector2 Anchor, int X = 0, int Y = 0)
{
    /// <param name="position">One of <see cref="AdPosition"/>; all other numbers mean away from the upper left corner.</param>
    public static LocalAdPlace Of(int position, Vector2Int offset) => new((AdPosition)position switch
    {
        AdPosition.Top => new(0.5f, 1),
        AdPosition.Bottom => new(0.5f, 0),
        AdPosition.TopRight => new(1, 1),
        AdPosition.BottomLeft => new(0, 0),
        AdPosition.BottomRight => new(1, 0),
        AdPosition.Center => new(0.5f, 0.5f),
        _ => new(0, 1),
    }, offset.x, offset.y);
}

/// <summary>
/// A unit whose ad lies over a part of the game: a plain sign, as large as the ad would be. It is seen once it is both loaded
/// and shown.
/// </summary>
public class LocalAdView(string unitId, int adType) : LocalAdUnit(unitId, adType)
{
    SceneObject? sign;
    LocalAdPlace place;
    bool isWanted;

    /// <summary>In dp.</summary>
    public AdSize Size { get; set; } = adType == AdType.Banner ? AdSize.Banner : AdSize.MediumRectangle;

    public void PlaceAt(LocalAdPlace place)
    {
        this.place = place;
        Draw();
    }

    public override void Show()
    {
        isWanted = true;
        if (IsReady)
            Appear();
    }

    protected override void OnLoaded()
    {
        base.OnLoaded();
        if (isWanted)
            Appear();
    }

    void Appear()
    {
        Draw();
        MainThread.Post(() =>
        {
            Tell(AdNews.Displayed);
            Tell(AdNews.RevenuePaid);
        });
    }

    void Draw()
    {
        if (!isWanted || !IsReady)
            return;
        if (!sign.Exists())
            sign = MakeSign();
        var unit = CustomExtensions.DP2Pixel(1) / Interface.Scale;
        sign.RectTransform.At(place.Anchor, place.X * unit, -place.Y * unit).SizeDelta = new(Size.width * unit, Size.height * unit);
    }

    SceneObject MakeSign()
    {
        var canvas = DebugOverlay.Open("Ad", UIMgr.S.Object);
        // Over all panels that are open now, below those to come: one of them may be an ad with a button to leave it.
        if (UIMgr.S.FindPanels<AbstractPanel>() is [var top, ..])
            canvas.Get<Canvas>()!.SortingOrder = top.maxSortingOrder - 1;
        return DebugOverlay.AddButton(canvas, $"Ad: {UnitId}", 0, 0, 0, OnClicked).Object;
    }

    public void Hide()
    {
        isWanted = false;
        if (sign.Exists())
            Canvas.Find(sign.Transform)!.Object.Destroy();
        sign = null;
    }
}
