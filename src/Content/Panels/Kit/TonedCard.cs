using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>Takes the colour of the thing on it, whatever the game puts there.</summary>
sealed class TonedCard : SceneComponent
{
    [Authored] public Image Icon = null!, Hollow = null!;

    Picture? shown;

    protected override void OnLateFrame()
    {
        if (Icon.Picture == shown || Icon.Picture is not { } picture)
            return;
        shown = picture;
        Hollow.Picture = Surfaces.Well(Kit.ToneOf(picture.Name)).Picture;
        Object.Get<Image>()!.Picture = Surfaces.Card(edge: Kit.EdgeOf(picture.Name)).Picture;
    }
}
