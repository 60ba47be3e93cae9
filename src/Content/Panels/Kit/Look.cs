using System;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>What a box shows: a surface, a text, a picture with a name, or a drawing of its own.</summary>
public abstract record Look
{
    /// <summary>Puts the control that shows it on the object of the box.</summary>
    public abstract void Show(SceneObject thing);
}

/// <summary>An icon or any other picture with a name, as large as the box; its ink line lies outside.</summary>
sealed record NamedLook(string Name) : Look
{
    public override void Show(SceneObject thing) => thing.Add<Image>().Picture = Assets.Get<Picture>(Name);
}

/// <summary>Painted by a shader of its own.</summary>
sealed record ShaderLook(Material Material) : Look
{
    public override void Show(SceneObject thing) => thing.Add<RawImage>().Material = Material;
}

/// <summary>One colour.</summary>
sealed record Plain(uint Color, float Alpha = 1) : Look
{
    public override void Show(SceneObject thing) => thing.Add<Image>().Color = Colors.Of(Color, Alpha);
}

/// <summary>Painted once with few pixels, for what is larger than any window.</summary>
sealed record Coarse(Action<SKCanvas, SKRect> Paint, float Pixels) : Look
{
    public override void Show(SceneObject thing)
    {
        var size = thing.RectTransform.SizeDelta;
        thing.Add<RawImage>().Texture = new Texture(new Picture(thing.Name, size.X, size.Y, Paint).Paint(Pixels / size.X));
    }
}

/// <summary>Moves as the panel's code says.</summary>
sealed record PuppetLook((PuppetModel Model, string Skin) Puppet, string Move = "") : Look
{
    public override void Show(SceneObject thing)
    {
        var graphic = thing.Add<PuppetGraphic>();
        ((graphic.Model, graphic.StartSkin), graphic.StartMove) = (Puppet, Move);
    }
}
