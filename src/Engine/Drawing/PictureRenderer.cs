namespace Quillmar.Engine;

/// <summary>
/// A painted picture in the world: a pay area on the ground, a sign, a number. It is upright for who looks along the
/// object's forward axis, as wide and high as <see cref="Size"/> says, around the object's place.
/// </summary>
public class PictureRenderer : Renderer
{
    /// <summary>Painted on a worker thread; nothing is shown until it is ready.</summary>
    [Authored] public Picture? Picture;

    /// <summary>Ready pixels, instead of a picture.</summary>
    [Authored] public Texture? Texture;

    [Authored] public Vector2 Size = Vector2.One;
    [Authored] public Vector4 Color = Vector4.One;

    /// <summary>The share of its colours that light and shade leave alone, so that prices can be read.</summary>
    [Authored] public float OwnLight = 0.45f;

    /// <summary>Of pictures in one place, higher ones lie above.</summary>
    [Authored] public int Order;

    public PictureRenderer() => CastsShadow = false;

    public override (Vector3 Middle, float Radius) Reach => Around((default, Size.Length() / 2));
}
