using System;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace Quillmar.Engine;

/// <summary>Shows a puppet, as large as its rectangle. Its time is that of the game.</summary>
public class PuppetGraphic : Graphic
{
    [Authored] public PuppetModel Model = null!;

    /// <summary>The side of the square in which the puppet was drawn.</summary>
    [Authored] public float ModelSize = 100;
    [Authored] public string StartSkin = "";

    /// <summary>Played again and again from the beginning; none: it stands still.</summary>
    [Authored] public string StartMove = "";

    Puppet? puppet;

    public Puppet Puppet => puppet ??= new(Model) { Skin = StartSkin };

    /// <summary>A new skin also ends what is played.</summary>
    public string Skin
    {
        get => Puppet.Skin;
        set
        {
            Puppet.Skin = value;
            MarkChanged();
        }
    }

    /// <inheritdoc cref="Puppet.Play"/>
    public PuppetPlay Play(string name, bool loops)
    {
        MarkChanged();
        return Puppet.Play(name, loops);
    }

    /// <inheritdoc cref="Puppet.Replace"/>
    public void Replace(string slot, Picture? picture)
    {
        Puppet.Replace(slot, picture);
        MarkChanged();
    }

    protected internal override void OnStarted()
    {
        if (StartMove != "" && Puppet.Current == null)
            Play(StartMove, loops: true);
    }

    protected internal override void OnFrame()
    {
        if (Puppet.Current == null)
            return;
        Puppet.Advance(Clock.Delta);
        MarkChanged();
    }

    protected internal override void Draw(Painter painter)
    {
        var middle = this.RectTransform.Rect.Middle;
        var scale = MathF.Min(this.RectTransform.Width, this.RectTransform.Height) / ModelSize;
        foreach (var (picture, frame, size) in Puppet.Pictures)
            painter.Draw(picture, new Matrix3x2(frame.M11, frame.M12, frame.M21, frame.M22,
                frame.M31 * scale + middle.X, frame.M32 * scale + middle.Y), size * scale);
    }
}
