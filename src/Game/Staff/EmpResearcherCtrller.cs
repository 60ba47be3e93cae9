/*
 * Moves a figure back and forth between two points with tweens. A trip goes from Moving through
 * Waiting to Resting, and Decide then starts the next trip or prolongs the rest. m_Showing tells
 * at which end he stands; it flips on arrival, so Move can read both the turn and the target from
 * it. SetPos supplies the two points and belongs before the first trip.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The scientist of the research house, who comes out now and then to show himself.</summary>
public class EmpResearcherCtrller : RoleWorkerCtrller
{
    public enum StateEnum { Waiting, Moving, Resting, Working }

    Vector3 m_ShowPos;
    /// <summary>Stands outside.</summary>
    bool m_Showing;

    public StateEnum empState { get; private set; }

    /// <param name="src">Where he stays.</param>
    /// <param name="des">Where he shows himself.</param>
    public void SetPos(Vector3 src, Vector3 des)
    {
        (m_BasePos, m_ShowPos, m_Showing) = (src + new Vector3(0, 0.2f, 0), des, false);
        Transform.Position = m_BasePos;
    }

    /// <summary>He does not steer himself: tweens move him.</summary>
    protected override void SetupState()
    {
        base.SetupState();
        SetMovableState(false);
        m_MainFSM?.SetState(RoleStateEnum.Idle);
    }

    public override void StartLogic()
    {
        base.StartLogic();
        empState = StateEnum.Moving;
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        if (empState == StateEnum.Moving)
            Move();
        else if (empState == StateEnum.Resting && IsRestOver(deltaTime))
            Decide();
    }

    void Decide()
    {
        // Comes after the 10 seconds set on arrival. A draw above 50 starts a trip; otherwise he
        // stays Resting and draws again after 8 to 15 seconds outside, or after 1 second inside.
        if (RandomHelper.Range(0, 100) > 50)
            empState = StateEnum.Moving;
        else
            m_RestTime = m_Showing ? RandomHelper.Range(8f, 15) : 1;
    }

    void Move()
    {
        // Leaves Moving at once, or each tick would start the trip anew. OnArrived ends the
        // waiting.
        empState = StateEnum.Waiting;
        m_MainFSM?.SetState(RoleStateEnum.Walk);
        m_MoveDirection = Vector3.UnitZ;
        // The turn from the last arrival may still be running on this transform.
        Tweens.Kill(Transform);
        Transform.TurnLocallyTo(new Vector3(0, m_Showing ? -90 : 90, 0), 0.1f);
        Transform.MoveTo(m_Showing ? m_BasePos : m_ShowPos, 2.5f).Delayed(0.1f).OnComplete(OnArrived);
    }

    void OnArrived()
    {
        m_Showing = !m_Showing;
        m_MoveDirection = default;
        (m_RestTime, empState) = (10, StateEnum.Resting);
        m_MainFSM?.SetState(RoleStateEnum.Idle);
        Transform.TurnLocallyTo(new Vector3(0, 100, 0), 0.3f);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        // Stops a trip under way, whose end would otherwise call OnArrived on a figure that is
        // gone.
        Tweens.Kill(Transform);
    }
}
