using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The steps of the tutorial that take place at a building: arrows lead the player there until he has done what is asked.
/// </summary>
public class BuildingGuideComponent(int buildingId) : BuildingComponent(buildingId)
{
    const float ArrowHeight = 1.5f, Near = 1.5f;

    sealed record Step(int Id, EventID Awaited, Func<Vector3> Target, Func<object[], bool> IsDone, Action? OnStart, Action? WhileThere);

    readonly Dictionary<int, Step> steps = [];
    Step? current;

    /// <param name="awaited">The event that comes when the player has done it, if its arguments are the right ones.</param>
    public BuildingGuideComponent Add(int id, EventID awaited, Func<Vector3> target,
        Func<object[], bool> isDone, Action? onStart = null, Action? whileThere = null)
    {
        steps.Add(id, new(id, awaited, target, isDone, onStart, whileThere));
        return this;
    }

    /// <summary>The player has to buy the building.</summary>
    public BuildingGuideComponent AddUnlock(int id, Func<Vector3> target, Action? onStart = null) =>
        Add(id, EventID.OnBuildingUnlock, target, args => args.Length > 0 && args.Int(0) == ownerId, onStart);

    /// <summary>Something has to come into the building's store.</summary>
    public BuildingGuideComponent AddStoring(int id, Func<Vector3> target) =>
        Add(id, EventID.OnWarehouseDataUpdated, target, args => IsMine(args, 3) && args.Get<bool>(2));

    /// <summary>The player has to take something out of the building's store.</summary>
    /// <param name="makeRoom">Called at the start, and again where he is led to: he may have filled his hands on the way.</param>
    public BuildingGuideComponent AddTaking(int id, Func<Vector3> target, Action? makeRoom = null) =>
        Add(id, EventID.OnWarehouseDataUpdated, target,
            args => IsMine(args, 4) && !args.Get<bool>(2) && args.Int(3) == FarmMgr.S.player?.entityID, makeRoom, makeRoom);

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        Listen(EventID.OnGuideCommandStart, OnGuideCommandStart);
    }

    void OnGuideCommandStart(int key, params object[] args)
    {
        if (args.Length == 0 || !steps.TryGetValue(args.Int(0), out var step))
            return;
        StopWaiting();
        current = step;
        EventSystem.S.Register(step.Awaited, ExitGuide);
        FarmGuideMgr.S.StartGuide(args.Int(0), step.Target(), true, ArrowHeight);
        step.OnStart?.Invoke();
    }

    public override void DoTick(float deltaTime)
    {
        if ((current ?? FindRunning()) is { WhileThere: { } act } step
            && FarmMgr.S.TrsPlayer is { } player && Vector3.Distance(player.Position, step.Target()) < Near)
            act();
    }

    /// <summary>A step that can come again and again is not left to the building, but needs its help all the same.</summary>
    Step? FindRunning() => GuideMgr.S.runningSteps is [.., var id] ? steps.GetValueOrDefault(id) : null;

    void ExitGuide(int key, params object[] args)
    {
        if (current is not { } step || !step.IsDone(args))
            return;
        StopWaiting();
        FarmGuideMgr.S.EndGuide(step.Id);
    }

    void StopWaiting()
    {
        if (current != null)
            EventSystem.S.UnRegister(current.Awaited, ExitGuide);
        current = null;
    }

    public override void Leave()
    {
        base.Leave();
        StopWaiting();
    }
}
