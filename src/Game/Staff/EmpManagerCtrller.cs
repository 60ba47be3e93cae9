/*
 * Runs a small state machine on top of the worker's movement. A rest ends in a stroll or a check,
 * a stroll ends in a check, and the OnRoleCheckOver event for this entity starts the next rest.
 * Waiting covers the time in which a walk or a check is under way and the tick has nothing to
 * start. Hacked is final: whatever could lead back to another state tests for it first.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A building's manager, who strolls beside it and looks whether all is well.</summary>
public class EmpManagerCtrller : RoleWorkerCtrller
{
    public enum StateEnum
    {
        Waiting, Resting, Wandering, Working,
        /// <summary>Sits on a wagon of the railway, for ever.</summary>
        Hacked,
    }

    public StateEnum empState { get; private set; }

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        Listen(EventID.OnRoleCheckOver, OnRoleCheckOver);
        AddComponent(new EmpEmotionComponent());
    }

    protected override void SetupState()
    {
        base.SetupState();
        if (m_AnimMixer != null && m_MainFSM != null)
            m_MainFSM.RegisterState(RoleStateEnum.Check, new RoleState_Checking(m_MainFSM, m_AnimMixer.Layers[0], m_AnimSO));
    }

    public override void StartLogic()
    {
        base.StartLogic();
        // He may have taken his seat before the logic starts, and a rest would bring him back into
        // the cycle.
        if (empState != StateEnum.Hacked)
            Rest(1, 2);
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        switch (empState)
        {
            case StateEnum.Resting when IsRestOver(deltaTime):
                // A draw of 0 to 30 means a check on the spot, a higher one a stroll.
                empState = RandomHelper.Range(0, 100) <= 30 ? StateEnum.Working : StateEnum.Wandering;
                break;
            case StateEnum.Working:
                empState = StateEnum.Waiting;
                m_MainFSM?.SetState(RoleStateEnum.Check);
                break;
            case StateEnum.Wandering:
                // Set before the walk, so that the next tick does not start a second one.
                empState = StateEnum.Waiting;
                // Measured from the base position and not from where he stands, so strolls do not
                // add up and he stays within 3.5 of it.
                PathMove(m_BasePos + new Vector3(RandomHelper.Range(-3.5f, 3.5f), 0, 0), OnArrived, 0.05f);
                break;
        }
    }

    void OnArrived()
    {
        if (empState == StateEnum.Hacked)
            return;
        empState = StateEnum.Working;
        Transform.TurnLocallyTo(new Vector3(0, RandomHelper.Range(135, 235), 0), 0.3f);
    }

    void OnRoleCheckOver(int key, params object[] args)
    {
        if (args.Length > 0 && args.Int(0) == entityID && empState != StateEnum.Hacked)
            Rest(0.5f, 1.5f);
    }

    void Rest(float least, float most) => (m_RestTime, empState) = (RandomHelper.Range(least, most), StateEnum.Resting);

    /// <summary>Takes a seat on a wagon.</summary>
    public void HackPlayAnimation()
    {
        SetMovableState(false);
        empState = StateEnum.Hacked;
        if (m_Body != null)
            (m_Body.UsesGravity, m_Body.IsKinematic) = (false, true);
        m_AnimMixer?.Play(m_AnimSO.fishingIdleClip, 0.2f);
    }
}
