using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>
/// A box of 1080 x 1920 that is scaled to the window in both directions: what moves in it has the same short way in every window.
/// </summary>
sealed class Stretched : SceneComponent
{
    protected override void OnCreated() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit() => Transform.LocalScale = new(Interface.Size / Interface.Reference, 1);
}
