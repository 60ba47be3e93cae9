namespace Quillmar.Engine;

/// <summary>Shows ready pixels or what a camera draws; with a material alone, whatever its shader paints.</summary>
public class RawImage : Graphic
{
    /// <summary>A <see cref="Engine.Texture"/> or the target of a camera. None: plain colour.</summary>
    [field: Authored]
    public object? Texture { get; set => Change(ref field, value); }

    /// <summary>The part that is shown, as shares of the texture from its lower left corner.</summary>
    [field: Authored]
    public Rect Part { get; set => Change(ref field, value); } = new(0, 0, 1, 1);

    protected internal override void Draw(Painter painter)
    {
        if (Texture == null)
            painter.Fill(this.RectTransform.Rect);
        else
            painter.Draw(Texture, this.RectTransform.Rect, Part);
    }
}
