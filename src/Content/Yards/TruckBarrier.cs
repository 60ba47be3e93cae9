/*
 * Raises the boom while a vehicle is in a trigger box and lowers it soon after. Put makes the box,
 * OnTriggerStayed notes the time of the last contact, and OnFrame turns the boom when that time
 * calls for the other state.
 */
namespace Quillmar.Content;

/// <summary>Lifts its boom for trucks. People have to stay where they are.</summary>
sealed class TruckBarrier : SceneComponent
{
    const float Open = 78, Seconds = 0.5f;

    [Authored] public Transform Boom = null!;

    /// <summary>
    /// Minus infinity makes the time since the last truck endless, so the boom starts closed.
    /// </summary>
    double lastTruck = double.NegativeInfinity;
    bool isOpen;

    /// <summary>Notices trucks before they are there. They drive towards -z.</summary>
    public static void Put(Transform boom, float width)
    {
        // The box reaches from z = -1 to 9 around the boom: 10 long, centred at 4.
        const float Before = 9, Behind = 1;
        var barrier = new SceneObject("Barrier", null, boom.Parent!.Object);
        barrier.Transform.LocalPosition = boom.LocalPosition;
        barrier.Add(new BoxCollider { IsTrigger = true, Size = new(width, 2, Before + Behind),
            Center = new(width / 2, 0, (Before - Behind) / 2) });
        barrier.Add(new TruckBarrier { Boom = boom });
    }

    protected override void OnTriggerStayed(Collider other)
    {
        if (other.Object.Layer == Layers.Vehicle)
            lastTruck = Clock.Now;
    }

    protected override void OnFrame()
    {
        // The comparison with 0.2 binds first, so this returns while the state is already right.
        if (isOpen == Clock.Now - lastTruck < 0.2)
            return;
        isOpen = !isOpen;
        // A turn still under way would otherwise pull the boom against the new one.
        Tweens.Kill(Boom);
        Boom.TurnLocallyTo(new Vector3(0, 0, isOpen ? Open : 0), Seconds).Eased(isOpen ? Ease.OutBack : Ease.OutBounce);
    }
}
