using System;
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

/// <summary>What is stretched to a wide window along with the logs still ends in a circle.</summary>
sealed class LogEnd : SceneComponent
{
    protected override void OnCreated() => Fit();
    protected override void OnLateFrame() => Fit();

    void Fit()
    {
        var stretched = Interface.Size / Interface.Reference;
        Transform.LocalScale = new(MathF.Min(1, LogWall.High / LogWall.Round * stretched.Y / stretched.X), 1, 1);
    }
}
