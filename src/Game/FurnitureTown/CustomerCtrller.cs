using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A visitor of the furniture town. Customers choose a shop, line up there, pay and carry home what they bought; others
/// only stroll through. The shop says where to stand.
/// </summary>
public class CustomerCtrller : RoleBaseCtrller
{
    public enum StateEnum
    {
        Wandering,
        /// <summary>Looks for a shop.</summary>
        Searching,
        Paying,
        /// <summary>Stands in line.</summary>
        Waitting,
        /// <summary>On the way, until somebody or something calls.</summary>
        Moving,
        /// <summary>Wants to go home.</summary>
        Backing,
        /// <summary>Is there, and leaves the world.</summary>
        Destroyed,
    }

    const float Tolerance = 0.05f;
    const int Anger = 5;

    int m_RoleCustomerId = -1;
    Vector3 m_StartPos, m_EndPos;
    bool wanderingMan;
    SceneObject? m_ItemObj;
    EmojiBubble? m_Bubble;
    Tween? m_Tween;
    float m_PayingTime;

    public int customerId => m_RoleCustomerId;
    public StateEnum customerState { get; private set; }
    /// <summary>Has been served.</summary>
    public bool paid { get; private set; }
    /// <summary>Is done with the shop, whether he got something or not.</summary>
    public bool isLeaving { get; private set; }

    public void AllocateCustomerId(int id) => m_RoleCustomerId = id;
    /// <summary>Also the home.</summary>
    public void SetStartPos(Vector3 pos) => m_StartPos = pos;
    /// <summary>Where a stroll leads.</summary>
    public void SetEndPos(Vector3 pos) => m_EndPos = pos;
    /// <summary>Buys nothing.</summary>
    public void SetWandering(bool state) => wanderingMan = state;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_WalkSpeed = m_MaxSpeed = RandomHelper.Range(1.3f, 1.5f);
    }

    public override void StartLogic()
    {
        base.StartLogic();
        customerState = wanderingMan ? StateEnum.Wandering : StateEnum.Searching;
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        switch (customerState)
        {
            case StateEnum.Wandering:
                LeaveFor(m_EndPos);
                break;
            case StateEnum.Searching:
                Search();
                break;
            case StateEnum.Waitting when paid:
                Wait(deltaTime);
                break;
            case StateEnum.Backing:
                GoHome();
                break;
            case StateEnum.Destroyed:
                Recycle(needRemove: true);
                break;
        }
    }

    void LeaveFor(Vector3 place)
    {
        customerState = StateEnum.Moving;
        PathMove(place, () => customerState = StateEnum.Destroyed, Tolerance);
    }

    /// <summary>Who has bought something steps out of the line first, instead of walking back through it.</summary>
    void GoHome()
    {
        var here = Transform.Position;
        customerState = StateEnum.Moving;
        if (paid)
            PathMove(here + new Vector3(0.5f, 0, m_StartPos.Z > here.Z ? 1.6f : -1.6f), () => LeaveFor(m_StartPos), Tolerance);
        else
            LeaveFor(m_StartPos);
    }

    void Search()
    {
        if (CustomerMgr.S.GetRandomSaleBuilding() is not { } shop)
        {
            // Nothing to buy, but a nice walk.
            customerState = StateEnum.Wandering;
            return;
        }
        customerState = StateEnum.Moving;
        EventSystem.S.Send(EventID.OnCustomerRequire, this, shop.buildingId);
    }

    /// <summary>For the shop to send the customer home; else he goes by himself.</summary>
    void Wait(float deltaTime)
    {
        const float Patience = 2;
        m_PayingTime += deltaTime;
        if (m_PayingTime <= Patience)
            return;
        m_PayingTime = 0;
        BackHome();
    }

    /// <summary>The customer has come to his place in the line.</summary>
    public void Waitting() => customerState = StateEnum.Waitting;

    public void Paid() => paid = true;

    /// <summary>Takes what was bought into the arms.</summary>
    public void AddDeliverObj(SceneObject obj)
    {
        Tweens.Kill(obj);
        obj.Transform.SetParent(Transform, keepPlace: false);
        obj.Transform.LocalPosition = new(0, 1.2f, 0.6f);
        obj.Transform.LocalAngles = new(0, 180, 0);
        obj.Transform.LocalScale = new(0.8f);
        m_ItemObj = obj;
        EventSystem.S.Send(EventID.OnCustomerGetProduct, 1001);
    }

    public void BackHome()
    {
        (customerState, isLeaving) = (StateEnum.Backing, true);
        if (paid)
            m_AnimMixer?.Layers[1].Play(m_AnimSO.customerCarryClip, 0.2f, FadeMode.FromStart);
    }

    /// <summary>For a moment, and everybody can see it.</summary>
    public void Angry()
    {
        HideBubble();
        m_Bubble = WorldNormalUIPanel.S.ShowEmoji(Transform, Anger);
        m_Tween = Tweens.Call(1, HideBubble);
    }

    void HideBubble()
    {
        m_Tween?.Kill();
        if (m_Bubble != null)
            WorldNormalUIPanel.S.HideEmoji(m_Bubble);
        m_Bubble = null;
    }

    /// <param name="needRemove">Those who count the customers do not know yet.</param>
    public void Recycle(bool needRemove)
    {
        OnDesotrySelf();
        if (needRemove)
            CustomerMgr.S.RecycleCustomer(this);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        paid = false;
        Clones.GiveBack(m_ItemObj);
        m_ItemObj = null;
        HideBubble();
    }
}
