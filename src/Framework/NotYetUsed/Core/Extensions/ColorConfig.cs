namespace Tolvane;

/// <summary>A palette, as a configuration asset.</summary>
public sealed class ColorConfig
{
    public Vector4[] colors = [];
}
