using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Rises again and again, like a bubble.</summary>
public class AnimMoveUp : SceneComponent
{
    protected override void OnStarted() => Rise().Looped();

    /// <summary>Each time to another height.</summary>
    public void PlayAnim() => Rise().OnComplete(PlayAnim);

    Tween Rise() =>
        Transform.MoveLocalYTo(RandomHelper.Range(160, 300), RandomHelper.Range(3.5f, 5)).Delayed(RandomHelper.Range(0.6f, 1.2f));
}
