using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A piece of a building's behaviour. It ends in two steps: it leaves the world together with its building, and is cleaned
/// later, when the next world may stand already.
/// </summary>
public abstract class BuildingComponent(int buildingId) : EntityComponent
{
    protected readonly int m_BuildingId = buildingId;
    readonly EventRegisterHelper events = new(EventSystem.S);

    /// <summary>Who is handing something in right now.</summary>
    protected RoleWorkerCtrller? Giver
    {
        get => (m_Owner as BuildingCtrller)?.Giver;
        set => (m_Owner as BuildingCtrller)?.Giver = value;
    }

    /// <summary>Until the building leaves the world.</summary>
    protected void Listen(EventID key, OnEvent handler) => events.Register(key, handler);

    /// <summary>The event is about this building, and has that many arguments at least.</summary>
    protected bool IsMine(object[] args, int count) => args.Length >= count && args.Int(0) == m_BuildingId;

    /// <summary>May be called twice.</summary>
    public virtual void Leave() => events.UnRegisterAll();

    public override void DoTick(float deltaTime) { }

    public override void DoClean()
    {
        Leave();
        base.DoClean();
    }
}
