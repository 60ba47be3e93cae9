using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The running railway: its track, its train and what lies beside the rails. It stands far away from the world and works on
/// while the player is elsewhere; its screen is only another look at it.
/// </summary>
public sealed partial class RailwayMgr : TMonoSingleton<RailwayMgr>
{
    internal const string ItemTag = "RailwayItem";
    const string Land = "Pre_RailwayRoot", FirstRing = "Pre_Railway", Engine = "Pre_Locomotive", Wagon = "Pre_Wagon";

    /// <summary>A train that has just been put on the rails waits a moment.</summary>
    const float PrewarmSeconds = 1.5f;

    static readonly Vector3 place = new(1000, 0, 1000);

    readonly Dictionary<string, SceneObject> m_DictNamedTemplates = [];
    SceneObject? m_ObjRoot;
    Routine? m_Loading;
    float m_MovePrewarmTime;

    /// <summary>All that the railway needs is there.</summary>
    public bool m_IsLoaded;
    /// <summary>The train is under way.</summary>
    public bool m_IsRunning;

    public bool isLoaded => m_IsLoaded;
    public bool isRunnimg => m_IsRunning;

    /// <summary>The stage is clear. The train waits until the player has taken the reward.</summary>
    public bool isStageOver { get; private set; }

    static RailwayData Data => RailwayInfoMgr.data;

    public void Init()
    {
        EventSystem.S.Register(EventID.OnRailwayItemLvlUp, OnRailwayItemLvlUp);
        InitMovement();
        InitMine();
        PreloadRaiwayItem();
    }

    /// <summary>Builds the railway, at the start and after each visit to the digging ground.</summary>
    public void PreloadRaiwayItem() => m_Loading = StartRoutine(LoadRailway());

    IEnumerator LoadRailway()
    {
        string[] names = [.. Enum.GetNames<RailroadType>().Select(type => "Pre_Railroad_" + type), Wagon, Engine, FirstRing, Land];
        var answers = 0;
        foreach (var name in names)
            AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(name, (template, _) =>
            {
                answers++;
                if (template != null)
                    m_DictNamedTemplates[name] = template;
                else
                    Log.e(">>>>>>>>>>>> res preload failed:" + name);
            });
        yield return Wait.For(() => answers == names.Length);
        if (m_DictNamedTemplates.Count < names.Length)
            yield break;

        m_ObjRoot = Templates.Instantiate(m_DictNamedTemplates[Land]);
        // Worlds come and go meanwhile.
        Scenes.KeepForever(m_ObjRoot);
        m_ObjRoot.Transform.Position = place;
        yield return null;
        CreateRailway();
        CreateTrain();
        yield return CreateItems();
        RecoverItemByExpand();
        m_IsLoaded = true;
    }

    SceneObject Make(string name, Transform parent) => Templates.Instantiate(m_DictNamedTemplates[name], parent);

    public void Tick(float deltaTime)
    {
        if (!m_IsLoaded || isStageOver)
            return;
        if (!m_IsRunning)
        {
            m_IsRunning = true;
            m_MovePrewarmTime = 0;
            SetupSpd();
            CheckItemsFinish();
            return;
        }
        if (m_NewWagonLockTimer > 0)
            m_NewWagonLockTimer -= deltaTime;
        if (m_MovePrewarmTime < PrewarmSeconds)
        {
            m_MovePrewarmTime += deltaTime;
            return;
        }
        TickTouching(deltaTime);
        if (!Data.unlocked)
            return;
        foreach (var car in m_MoveHandlers)
            car.TickMovement(deltaTime);
        if (isInRailwayScene)
            Aim();
    }

    /// <summary>The managers on the train end with each world, like everybody else.</summary>
    public void ReloadMgrs() => m_MoveHandlers.ForEach(static car => car.ctrller.ReloadModel());

    /// <summary>Nothing of it is left; only the mines count on.</summary>
    public void CleanRailway()
    {
        m_Loading?.Stop();
        m_IsLoaded = m_IsRunning = isStageOver = m_Touching = false;
        m_DictNamedTemplates.Clear();
        m_DictAroundItems.Clear();
        m_MoveHandlers.Clear();
        m_LinkedLstRoadNodes.Clear();
        ResetExpand();
        m_FinishedAroundItemsCount = 0;
        m_ObjRoot?.Destroy();
        (m_ObjRoot, m_ObjItemsRoot, m_TrsRailwayRoot) = (null, null, null);
    }
}
