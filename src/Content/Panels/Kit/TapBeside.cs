using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>The room around a window: a tap on it is one on the window's cross.</summary>
sealed class TapBeside : SceneComponent, IPointerClick
{
    [Authored] public SceneObject Cross = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Cross.IsActive)
            Touches.SendClick(Cross);
    }
}
