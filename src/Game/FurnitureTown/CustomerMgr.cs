using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Fills the furniture town with customers, who come in waves, and with people who only stroll through it.</summary>
public sealed partial class CustomerMgr : TMonoSingleton<CustomerMgr>
{
    const int KindOfCustomers = 8, Roots = 7;
    /// <summary>With so many people about, nobody comes only to stroll.</summary>
    const int m_MaxCustomerCount = 20;

    readonly TemplateCache m_DictCustomersObjs = new();
    /// <summary>Where people come from and go to.</summary>
    readonly List<Transform> m_TranCustomerRoot = [];
    readonly List<CustomerCtrller> m_LstCustomer = [];
    readonly List<SalesCounterCtrller> m_LstSaleBuilding = [];
    Interval m_CustomerTimer, m_WanderingCustomerTimer;
    float m_CustomerInterval = 5, m_WanderingCustomerInterval = 5;
    /// <summary>In a wave.</summary>
    int m_CustomerCount = 1;
    bool m_Enable;
    /// <summary>The number of the next one.</summary>
    int index = 88800;

    /// <summary>The town is there: people may come.</summary>
    public void Init()
    {
        EventSystem.S.UnRegister(EventID.OnFurnitureTownLevelUp, OnFurnitureTownLevelUp);
        EventSystem.S.Register(EventID.OnFurnitureTownLevelUp, OnFurnitureTownLevelUp);
        ReadTownLevel();
        m_Enable = true;
    }

    void ReadTownLevel()
    {
        if (TDTownTable.GetData(WorldInfoMgr.data.furnitureTownData.level) is { } level)
            (m_CustomerInterval, m_CustomerCount) = (level.customerFreequency, level.customerCount);
    }

    /// <summary>The new customers do not keep the player waiting.</summary>
    void OnFurnitureTownLevelUp(int key, params object[] args)
    {
        ReadTownLevel();
        m_CustomerTimer.End(m_CustomerInterval);
    }

    public void Tick(float deltaTime)
    {
        if (!m_Enable)
            return;
        m_CustomerTimer.Pass(deltaTime);
        m_WanderingCustomerTimer.Pass(deltaTime);
        if (m_CustomerTimer.IsOver(m_CustomerInterval))
            for (var i = 0; i < m_CustomerCount; i++)
                CreateAny(wandering: false);
        if (m_LstCustomer.Count >= m_MaxCustomerCount || !m_WanderingCustomerTimer.IsOver(m_WanderingCustomerInterval))
            return;
        m_WanderingCustomerInterval = RandomHelper.Range(3f, 6);
        CreateAny(wandering: true);
    }

    void CreateAny(bool wandering)
    {
        if (TDRoleWorkerConfTable.GetData(KindOfCustomers)?.GetRandomPrefab() is { } name)
            CreateCustomer(name, wandering);
    }

    public void CreateCustomer(string name, bool wandering)
    {
        var world = FarmMgr.S.worldCount;
        GetCustomerPrefab(name, figure =>
        {
            if (world == FarmMgr.S.worldCount)
                LoadNewCustomer(figure, wandering);
        });
    }

    /// <param name="callback">Never called if there is no such figure.</param>
    public void GetCustomerPrefab(string name, Action<SceneObject> callback) => m_DictCustomersObjs.Get(name, callback);

    public void LoadNewCustomer(SceneObject figure, bool wandering)
    {
        if (customerRoot.Count == 0 || Templates.Instantiate(figure).Get<CustomerCtrller>() is not { } customer)
            return;
        var (start, end) = (AnyRoot(), AnyRoot());
        customer.AllocateCustomerId(index++);
        customer.SetStartPos(start.Position);
        customer.SetEndPos(end.Position);
        customer.SetWandering(wandering);
        customer.Register(false);
        customer.Transform.SetParent(start);
        customer.Transform.ResetTrans();
        // Those who come together walk beside each other, not inside one another.
        customer.Transform.LocalPosition = new(RandomHelper.Range(-1f, 1), 0, RandomHelper.Range(-1f, 1));
        m_LstCustomer.Add(customer);
    }

    Transform AnyRoot() => customerRoot[RandomHelper.Range(0, customerRoot.Count)];

    public List<Transform> customerRoot
    {
        get
        {
            if (m_TranCustomerRoot.Count == 0 && Scenes.FindObject("FurnitureWorld(Clone)") is { } town)
                m_TranCustomerRoot.AddRange(Enumerable.Range(1, Roots)
                    .Select(number => town.Transform.Find($"CustomerRoot{number}")).OfType<Transform>());
            return m_TranCustomerRoot;
        }
    }

    /// <summary>A shop has opened.</summary>
    public void RegisterSalesCounter(SalesCounterCtrller counter) => m_LstSaleBuilding.Add(counter);

    /// <summary>None if there is no shop yet.</summary>
    public SalesCounterCtrller? GetRandomSaleBuilding() =>
        m_LstSaleBuilding.Count == 0 ? null : m_LstSaleBuilding[RandomHelper.Range(0, m_LstSaleBuilding.Count)];

    /// <summary>Somebody has left.</summary>
    public void RecycleCustomer(CustomerCtrller customer) => m_LstCustomer.Remove(customer);

    /// <summary>The furniture town ends.</summary>
    public void CleanCache()
    {
        m_Enable = false;
        EventSystem.S.UnRegister(EventID.OnFurnitureTownLevelUp, OnFurnitureTownLevelUp);
        foreach (var customer in m_LstCustomer)
            customer.Recycle(needRemove: false);
        m_LstCustomer.Clear();
        m_DictCustomersObjs.Clear();
        m_TranCustomerRoot.Clear();
        m_LstSaleBuilding.Clear();
    }
}
