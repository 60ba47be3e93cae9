/*
 * Names the authored debarker as the source this line draws from, and attaches guide steps only
 * where its building is the first beam saw.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Cuts beams from peeled logs.</summary>
public class FactoryBuildingCtrller_Canting : FactoryBuildingCtrller
{
    [Authored] public FactoryBuildingCtrller? m_Debarker;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (m_BuildingId == NamedBuildings.FirstBeamSaw)
            AddComponent(new BuildingGuideComponent(m_BuildingId))
                .AddUnlock(90001, () => PayPlace).AddStoring(110001, () => m_InTrigger.middle);
    }

    /// <summary>
    /// Null as long as no debarker is set.
    /// </summary>
    protected override BuildingCtrller? FindSource() => m_Debarker;
}
