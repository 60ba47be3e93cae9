using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A played effect. When its time is over it goes back to its pool.</summary>
public class ParticleCtrller : SceneComponent
{
    /// <summary>It goes on until it is ended.</summary>
    public void SetMaxTimeUseless(bool forever) { }

    /// <param name="recycle">Back to its pool.</param>
    public void DestroyEffect(bool recycle) => Object.Destroy();
}
