using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The small pictures below it fly off over a control and are gone. Until then nobody sees them.</summary>
public abstract class Burst(float seconds) : SceneComponent
{
    protected override void OnEnabled() => Show(1);

    public void Play()
    {
        Tweens.Kill(this);
        Tweens.Value(0, 1, seconds, Show).For(this);
    }

    void Show(float share)
    {
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var (place, size) = Place(i, share * seconds);
            (Transform.GetChild(i).LocalPosition, Transform.GetChild(i).LocalScale) = (new(place, 0), new(size));
        }
    }

    /// <summary>Where a piece is after so many seconds, and how large; 0 at the end.</summary>
    protected abstract (Vector2 Place, float Size) Place(int piece, float time);
}
