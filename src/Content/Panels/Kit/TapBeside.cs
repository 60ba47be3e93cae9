using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Content;

/// <summary>The room around a window or a page: a tap on it is one on the cross, or closes what has none.</summary>
sealed class TapBeside : SceneComponent, IPointerClick
{
    [Authored] public SceneObject? Cross;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (Cross == null)
            Object.GetAbove<AbstractAnimPanel>()?.HideSelfWithAnim();
        else if (Cross.IsActive)
            Touches.SendClick(Cross);
    }
}
