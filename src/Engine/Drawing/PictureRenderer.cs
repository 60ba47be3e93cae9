namespace Quillmar.Engine;

/// <summary>
/// A painted picture in the world: a pay area on the ground, a sign, a number. It is upright for who looks along the
/// object's forward axis, and lies around the object's place. A scale below zero turns it over.
/// </summary>
public class PictureRenderer : Renderer
{
    /// <summary>Painted on a worker thread; nothing is shown until it is ready.</summary>
    [Authored] public Picture? Picture;

    /// <summary>Ready pixels, instead of a picture.</summary>
    [Authored] public Texture? Texture;

    /// <summary>In units. None: 100 units of a picture are one of the world.</summary>
    [Authored] public Vector2? Size;
    [Authored] public Vector4 Color = Vector4.One;

    /// <summary>The share of its colours that light and shade leave alone, so that prices can be read.</summary>
    [Authored] public float OwnLight = 0.45f;

    /// <summary>Of pictures in one place, higher ones lie above.</summary>
    [Authored] public int Order;

    public PictureRenderer() => CastsShadow = false;

    /// <summary>Width and height, before the object's scale.</summary>
    public Vector2 Shape => Size ?? (Picture == null ? Vector2.One : new Vector2(Picture.Width, Picture.Height) / 100);

    public override (Vector3 Middle, float Radius) Reach => Around((default, Shape.Length() / 2));
}
