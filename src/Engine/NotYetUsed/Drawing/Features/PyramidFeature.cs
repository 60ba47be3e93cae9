using Quillmar.Engine;

namespace Game.Core.PostProcessing;

/// <summary>The picture's depth and its colours in ever coarser levels.</summary>
public sealed class PyramidFeature : RenderFeature
{
    /// <summary>For shaders that ask for "_HizDepthTexture".</summary>
    public bool EnableDepthPyramid;
    /// <summary>This level takes the place of the picture; none below 0.</summary>
    public int ShownLevel = -1;
    /// <summary>Blurs the picture, each further step twice as far; not at all at 0.</summary>
    public float BlurRadius;
}
