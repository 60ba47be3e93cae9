using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Leads a truck that drives by itself. It needs more room than people and drives out every bend.</summary>
public sealed class VehiclePathingComponent(PathRequester? seeker, float repathRate,
    float nextWaypointDistance) : RolePathingComponent(seeker, repathRate, nextWaypointDistance)
{
    protected override bool cutsBends => false;
    protected override void Desire(Vector3 way) => (m_Owner as VehicleCtrller)?.SetMoveDesire(way);
}
