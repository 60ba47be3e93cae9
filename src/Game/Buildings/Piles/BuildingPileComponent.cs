using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A building's income. It lies in a heap beside the building until the player walks over it.</summary>
public abstract class BuildingPileComponent(int buildingId, Transform transMoney, Transform transMachineOut) : EntityComponent
{
    public override void DoTick(float deltaTime) { }

    /// <summary>The building works: shows the heap.</summary>
    public void Load() { }

    public void AddMoneyIncom(long money) { }

    /// <summary>The player takes it all.</summary>
    public void GetMoney() { }
}
