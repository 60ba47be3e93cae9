/*
 * Brings the researcher to his house once research is open, and turns a click on the entry into a
 * jump to the research tab of the bottom menu. The activation event leads to ShowFeature, which
 * has him loaded between the two authored points.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Home of the researcher, who makes machines better.</summary>
public class ResearchHouseCtrller() : FeatureHouseCtrller(FunctionType.Research)
{
    /// <summary>Where the researcher stays, and where he shows himself.</summary>
    [Authored] public Transform m_TrsIn = null!, m_TrsOut = null!;

    protected override string icon => "GamingIcon_Research";

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        Listen(EventID.OnResearchActive, (_, _) => ShowFeature());
    }

    protected override bool IsFeatureOpen()
    {
        // Runs before the read, so that whatever it changes in the record already counts in this
        // answer.
        EmployeeMgr.S.CheckResearchOpen();
        return Maps.GetCurMapEmpData().hasResearcher > 0;
    }

    protected override void ShowFeature()
    {
        base.ShowFeature();
        EmployeeMgr.S.LoadResearcher(m_TrsIn.Position, m_TrsOut.Position);
    }

    protected override void OnClickEntry() => EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Research);
}
