using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>The room around a window: a tap on it is one on the window's cross.</summary>
sealed class TapBeside : SceneComponent, IPointerClick
{
    [Authored] public SceneObject Cross = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        // The second half of a double click must not close what the first one has opened.
        if (Cross.IsActive && Object.GetAbove<Entrance>() is not { IsMoving: true })
            Touches.SendClick(Cross);
    }
}
