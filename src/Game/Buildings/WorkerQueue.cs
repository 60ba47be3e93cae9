using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Workers in line at a place of a building. The first one is served when he stands there, idle.</summary>
/// <param name="lineUpDir">From one place in the line to the next.</param>
/// <param name="reach">So near he must have come.</param>
public sealed class WorkerQueue(Transform trsBase, Vector3 posOffset, Vector3 lineUpDir, float reach)
{
    /// <summary>A worker who has got all he can carry stays a moment, in real seconds.</summary>
    const float Farewell = 0.8f;

    readonly List<RoleWorkerCtrller> waitingWorkers = [];
    RoleWorkerCtrller? headWorker;
    Tween? farewell;

    /// <summary>Who is being served, if anybody is.</summary>
    public RoleWorkerCtrller? Head => headWorker;

    /// <summary>He has got his load and is about to go, even if his pack grows meanwhile.</summary>
    public bool IsHeadLeaving => farewell is { IsActive: true };

    /// <summary>Where he stands.</summary>
    public Vector3 Point => trsBase.Position + posOffset;
    public Vector3 Base => trsBase.Position;

    /// <summary>Who is in the line keeps his place.</summary>
    public void Join(RoleWorkerCtrller worker) => Join(worker, waitingWorkers.Count);

    /// <summary>
    /// Who comes from farther away lets others go first. Nobody gets ahead of those who stand in line already: in a busy
    /// line the last one would never have his turn.
    /// </summary>
    public void JoinByDistance(RoleWorkerCtrller worker)
    {
        var (distance, place) = (DistanceOf(worker), waitingWorkers.Count);
        while (place > 0 && !IsInPlace(place - 1) && DistanceOf(waitingWorkers[place - 1]) > distance)
            place--;
        Join(worker, place);
    }

    void Join(RoleWorkerCtrller worker, int place)
    {
        if (!waitingWorkers.Contains(worker))
            waitingWorkers.Insert(place, worker);
        LineUp();
    }

    Vector3 PlaceOf(int i) => Point + i * lineUpDir;
    bool IsInPlace(int i) => Vector3.Distance(waitingWorkers[i].Transform.Position, PlaceOf(i)) < 0.5f + RoleBaseCtrller.Looseness;

    float DistanceOf(RoleWorkerCtrller worker) => Vector3.Distance(worker.Transform.Position, Point);

    void LineUp()
    {
        for (var i = 0; i < waitingWorkers.Count; i++)
            waitingWorkers[i].LineUp(i, PlaceOf(i), -lineUpDir);
    }

    /// <summary>The same as before, or else the first in the line if he is ready.</summary>
    public RoleWorkerCtrller? FindHead()
    {
        if (headWorker == null && waitingWorkers is [var first, ..]
            && first.curStateMain == RoleStateEnum.Idle && DistanceOf(first) < reach)
            headWorker = first;
        return headWorker;
    }

    /// <summary>The next one's turn.</summary>
    public void DismissHead()
    {
        if (headWorker == null)
            return;
        waitingWorkers.Remove(headWorker);
        headWorker = null;
        LineUp();
    }

    /// <summary>Until he has gone nobody else is served.</summary>
    public void DismissHeadSoon() => farewell = Tweens.Call(Farewell, DismissHead, TweenClock.Real);

    public void Clear()
    {
        farewell?.Kill();
        waitingWorkers.Clear();
        headWorker = null;
    }
}
