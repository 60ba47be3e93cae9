using System;

namespace Quillmar.Engine;

public enum FillMethod
{
    None,
    /// <summary>
    /// From the left. A picture with borders grows with both ends intact, never narrower than it is high; any other one is uncovered.
    /// </summary>
    Horizontal,
    /// <summary>Clockwise from the top.</summary>
    Radial,
}

/// <summary>Shows a picture, stretched from its middle if it has borders; without one, plain colour.</summary>
public class Image : Graphic
{
    Picture? fitted;
    Vector2 shownSize;

    [field: Authored]
    public Picture? Picture { get; set => Change(ref field, value); }

    /// <summary>Shown where there is no picture: it is painted for the size of the rectangle.</summary>
    [field: Authored]
    public FittedPicture? Fitted
    {
        get;
        set
        {
            if (Change(ref field, value))
                fitted = null;
        }
    }

    [field: Authored]
    public FillMethod Fill { get; set => Change(ref field, value); }

    /// <summary>From 0 to 1.</summary>
    [field: Authored]
    public float FillAmount { get; set => Change(ref field, float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1)); } = 1;

    /// <summary>As large as it fits into the rectangle, in its middle.</summary>
    [field: Authored]
    public bool PreservesAspect { get; set => Change(ref field, value); }

    /// <summary>Touches go through wherever the picture is less opaque than this. 0: nowhere.</summary>
    [field: Authored]
    public float TouchThreshold
    {
        get;
        set
        {
            field = value;
            Prepare();
        }
    }

    /// <summary>Shown instead of the picture for a while, as by a pressed button.</summary>
    internal Picture? Replacement { get; set => Change(ref field, value); }

    public float PreferredWidth => Picture?.Width ?? 0;
    public float PreferredHeight => Picture?.Height ?? 0;

    /// <summary>Takes the size at which the picture was drawn.</summary>
    public void SetNaturalSize()
    {
        if (Picture != null)
            this.RectTransform.Size = new(Picture.Width, Picture.Height);
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        Prepare();
    }

    void Prepare()
    {
        if (TouchThreshold > 0 && Picture != null && IsActiveAndEnabled)
            Silhouettes.Prepare(Picture);
    }

    protected internal override void Draw(Painter painter)
    {
        var picture = Replacement ?? Picture ?? Fit(painter);
        var area = Area;
        var share = Fill == FillMethod.None ? 1 : FillAmount;
        if (share == 0)
            return;
        var grown = Fill == FillMethod.Horizontal ? area with { Width = area.Width * share } : area;
        if (picture == null)
            painter.Fill(grown);
        else if (picture.Border != default)
            painter.DrawSliced(picture, grown with { Width = MathF.Max(grown.Width, MathF.Min(area.Width, area.Height)) });
        else if (Fill == FillMethod.Horizontal)
            painter.Draw(picture, area, width: share);
        else
            painter.Draw(picture, area, sweep: share);
    }

    /// <summary>While its size changes, the old drawing is stretched.</summary>
    Picture? Fit(Painter painter)
    {
        var size = this.RectTransform.Size;
        if (Fitted == null || size.X <= 0 || size.Y <= 0)
            return null;
        if (fitted == null || size == shownSize)
            fitted = Fitted.For(size);
        else
            painter.LookAgain();
        shownSize = size;
        return fitted;
    }

    Rect Area
    {
        get
        {
            var area = this.RectTransform.Rect;
            if (!PreservesAspect || Picture == null || Picture.Width <= 0 || Picture.Height <= 0)
                return area;
            var size = new Vector2(Picture.Width, Picture.Height) * MathF.Min(area.Width / Picture.Width, area.Height / Picture.Height);
            return Rect.Between(area.Middle - size / 2, area.Middle + size / 2);
        }
    }

    protected internal override bool Covers(Vector2 point)
    {
        if (TouchThreshold <= 0 || (Picture ?? fitted) is not { } picture)
            return true;
        var area = Area;
        return Silhouettes.Opacity(picture, (point - area.Low) / area.Size) >= TouchThreshold;
    }
}
