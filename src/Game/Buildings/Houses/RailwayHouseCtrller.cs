/*
 * Hides the station until the railway is unlocked, then reveals it and lets a click on its entry
 * lead to the railway. The saved unlocked flag says whether it is open, and the unlock event shows
 * it during play.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The station: from here the player goes to the railway.</summary>
public class RailwayHouseCtrller() : FeatureHouseCtrller(FunctionType.Railway)
{
    [Authored] public SceneObject m_ObjMan = null!;

    protected override string icon => "Gaming_Icon_Railway";

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_ObjMan.SetActive(false);
        Listen(EventID.OnRailwayUnlocked, (_, _) => ShowFeature());
    }

    protected override bool IsFeatureOpen() => RailwayInfoMgr.data.unlocked;

    protected override void ShowFeature()
    {
        base.ShowFeature();
        Appear(m_ObjMan);
    }

    protected override void OnClickEntry() => GamingPanel.GoToRailway();
}
