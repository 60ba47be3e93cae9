namespace Quillmar.Engine;

/// <summary>Takes the touches of all it covers; nobody sees it.</summary>
public class TouchArea : Graphic
{
    protected internal override void Draw(Painter painter) { }
}
