/*
 * Runs the line of customers at a shop, from their choice of it to the sale. OnCustomerRequire
 * walks a customer up and announces his arrival; OnCustomerArrived then queues him or turns him
 * away. On each beat TickCustomers either releases those who leave and moves the rest up, or
 * serves the front one, who pays and gets the piece by air. The queue's order is the order of
 * service.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public partial class SalesCounterCtrller
{
    const float Tolerance = 0.05f;

    readonly List<CustomerCtrller> m_ArrivedCustomerQueue = [];
    /// <summary>Goods on their way over the counter.</summary>
    readonly List<Transform> flying = [];
    /// <summary>A customer is served, or makes room for the next one.</summary>
    Beat m_CheckTime = new(0.5f);

    /// <summary>The line runs along the front of the shops.</summary>
    Vector3 PlaceInLine(int index) => m_TrsPointOut.Position + new Vector3(index, 0, 0);

    /// <summary>A customer has chosen this shop, and comes to the end of the line.</summary>
    void OnCustomerRequire(int key, params object[] args)
    {
        // Newcomers walk to place 5, five units along X from the exit, however long the line is;
        // the real place follows on arrival.
        const int Behind = 5;
        if (args.Length >= 2 && args[0] is CustomerCtrller customer && args.Int(1) == m_BuildingId)
            customer.PathMove(PlaceInLine(Behind), () => EventSystem.S.Send(EventID.OnCustomerArrived, customer, m_BuildingId), Tolerance);
    }

    void OnCustomerArrived(int key, params object[] args)
    {
        if (args.Length < 2 || args[0] is not CustomerCtrller customer
            || args.Int(1) != m_BuildingId || m_ArrivedCustomerQueue.Contains(customer))
            return;
        // Leavers must go before the count, or they would take a place from the newcomer.
        LetGo();
        if (m_ArrivedCustomerQueue.Count >= maxQueueCount)
        {
            customer.Angry();
            customer.BackHome();
            return;
        }
        m_ArrivedCustomerQueue.Add(customer);
        UpdateCustomerPositions();
    }

    /// <summary>Whoever is on his way home, served or not, keeps nobody waiting.</summary>
    bool LetGo() => m_ArrivedCustomerQueue.RemoveAll(static customer => customer.isLeaving) > 0;

    void UpdateCustomerPositions()
    {
        for (var i = 0; i < m_ArrivedCustomerQueue.Count; i++)
            m_ArrivedCustomerQueue[i].LineUp(i, PlaceInLine(i), -Vector3.UnitX, m_ArrivedCustomerQueue[i].Waitting);
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        for (var left = m_CheckTime.Count(deltaTime); left > 0; left--)
            TickCustomers();
    }

    void TickCustomers()
    {
        const float Near = 1;
        if (m_ArrivedCustomerQueue is [{ paid: true, isLeaving: false } served, ..])
            served.BackHome();
        // A sale spans two beats: one marks the customer paid, the next sends him home and moves
        // the line up; his successor is served at the earliest on the third.
        if (LetGo())
        {
            UpdateCustomerPositions();
            return;
        }
        if (m_ArrivedCustomerQueue is not [var first, ..])
            return;
        // Somebody still on his way counts as waiting within one unit of the exit.
        if (first.customerState == CustomerCtrller.StateEnum.Moving
            && Vector3.Distance(first.Transform.Position, m_TrsPointOut.Position) <= Near)
            first.Waitting();
        // The state is tested first, because PopItem takes the piece out of the store; an empty
        // store leaves the customer waiting for a later beat.
        if (first.customerState != CustomerCtrller.StateEnum.Waitting || m_WarehouseCompo.PopItem(m_PropType, -1) is not { } item)
            return;
        first.Paid();
        Pay(item);
        AudioMgr.S.PlaySound3D(AudioID.AUDIO_COIN, Object, 5, 12);
        DeliverItemToCustomer(item, first);
    }

    /// <summary>Crystals for the player, and as much praise for the town.</summary>
    void Pay(UnstackableItemData item)
    {
        if (Maps.GetCurMapUpgradeData().GetUpgradeItem(m_Conf!.incomeUpId) is not { } income)
            return;
        var amount = FarmMgr.GetFurniturePrice(item.propType, income.GetCurrentLevel());
        m_MoneyCompo.AddMoneyIncom(amount);
        // The town caps this at a hundredth of needExp: with 2000 needed, an amount of 50 adds 20.
        WorldInfoMgr.data.furnitureTownData.AddReviewExp(amount);
    }

    void DeliverItemToCustomer(UnstackableItemData item, CustomerCtrller customer)
    {
        var piece = ItemPile.TakeModel(Transform, item.propType, item.extraIndex);
        (piece.Position, piece.LocalAngles) = (Transform.Position + Vector3.UnitY, new(0, -90, 0));
        // Until it lands, the piece belongs to this list; then the customer holds it and gives it
        // back when he is recycled.
        flying.Add(piece);
        piece.JumpTo(customer.Transform.Position + Vector3.UnitY, 1.5f, 0.2f).OnComplete(() =>
        {
            flying.Remove(piece);
            customer.AddDeliverObj(piece.Object);
        });
    }

    /// <summary>The world ends.</summary>
    void ForgetCustomers()
    {
        foreach (var piece in flying)
            Clones.GiveBack(piece.Object);
        flying.Clear();
        m_ArrivedCustomerQueue.Clear();
    }
}
