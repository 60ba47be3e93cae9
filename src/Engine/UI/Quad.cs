namespace Quillmar.Engine;

/// <summary>
/// A piece of the interface as it is drawn: part of a picture between four corners, in pixels of the target from its
/// lower left corner. Quads are drawn in their order, each over the ones before.
/// </summary>
public struct Quad
{
    /// <summary>Painted when it is first needed; the quad is left out until then. None: plain colour.</summary>
    public Picture? Picture;

    /// <summary>Ready pixels, or what a camera drew, instead of a picture.</summary>
    public object? Texture;

    /// <summary>
    /// Pixels for each unit of the picture: how sharp it has to be painted. While a control grows or shrinks it keeps its old value.
    /// </summary>
    public float Sharpness;

    public Vector2 TopLeft, TopRight, BottomLeft, BottomRight;

    /// <summary>
    /// Left, top, right and bottom of the shown part, as shares of the picture with its margins. A share of 1 stands for
    /// (width + margins) * <see cref="Sharpness"/> pixels, which need not be whole: a part may go on to the end of the
    /// last one. Most quads lie on whole pixels and show one pixel of their picture on each, so letters stay sharp.
    /// </summary>
    public Vector4 Part;

    /// <summary>Only this share of a full turn is seen, clockwise from the top about the middle of the quad. 0: all of it.</summary>
    public float Sweep;

    /// <summary>Multiplied with the picture; not premultiplied.</summary>
    public Vector4 Color;

    /// <summary>Left, bottom, right and top of what may be seen, in pixels.</summary>
    public Vector4 Clip;

    /// <summary>Drawn in pale grey: cannot be used now.</summary>
    public bool IsGray;

    /// <summary>From 0 to 1: a little lighter, under the mouse.</summary>
    public float Light;

    /// <summary>A shader of its own, such as the hole in the tutorial's mask.</summary>
    public Material? Material;
}
