using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public static partial class UtilTools
{
    public static void SetObjActive(SceneObject obj, bool isActive) => obj.SetActive(isActive);

    /// <summary>What lies lower is drawn later.</summary>
    public static int GetSortingOrder(float y) => -(int)MathF.Round(y * 1000);

    /// <summary>Different numbers from min up to, but not including, max. None if there are not as many.</summary>
    public static int[] GetRandomArray(int Number, int minNum, int maxNum)
    {
        if (Number > maxNum - minNum)
        {
            Log.e("There are no {0} different numbers from {1} to {2}", Number, minNum, maxNum);
            return [];
        }
        var drawn = new int[Math.Max(0, Number)];
        for (var i = 0; i < drawn.Length; i++)
            do
                drawn[i] = RandomHelper.Range(minNum, maxNum);
            while (Array.IndexOf(drawn, drawn[i]) < i);
        return drawn;
    }

    /// <summary>So many of the list, each at most once; none if it holds fewer.</summary>
    public static List<int>? GetRandomArray(List<int> lst, int sum)
    {
        if (lst.Count >= sum)
            return Draw(lst, sum);
        Log.e($"tempLst.Count = {lst.Count}  sum = {sum}");
        return null;
    }

    /// <summary>A shuffled copy.</summary>
    public static List<int> GetDisturbArray(List<int> lst) => Draw(lst, lst.Count);

    static List<int> Draw(List<int> from, int count)
    {
        var (left, drawn) = (new List<int>(from), new List<int>());
        while (drawn.Count < count)
        {
            var index = RandomHelper.Range(0, left.Count);
            drawn.Add(left[index]);
            left.RemoveAt(index);
        }
        return drawn;
    }

    public static bool RandomRate(int target, int max = 100) => RandomHelper.Range(0, max) < target;

    public static T? GetRandomLItem<T>(List<T> lst) => lst.Count == 0 ? default : lst[RandomHelper.Range(0, lst.Count)];

    /// <summary>Two hops, the second one lower and half as far; then the call.</summary>
    public static void Jump(Transform trans, Vector3 distance,
        Action? callBack = null, float power = 1.3f, float dur = 0.7f, float yPos = 0)
    {
        var start = trans.Position;
        trans.JumpTo(Landing(1), power, dur).OnComplete(() => trans.JumpTo(Landing(1.5f), power / 3, dur / 2).OnComplete(() =>
        {
            if (callBack != null)
                Tweens.Call(0.1f, callBack, TweenClock.Real);
        }));

        Vector3 Landing(float share) => (start + distance * share) with { Y = yPos };
    }

    public static void JumpOnce(Transform trans, Vector3 distance,
        Action? callBack = null, float power = 1.3f, float dur = 0.3f, float yPos = 0) =>
        trans.JumpTo((trans.Position + distance) with { Y = yPos }, power, dur).OnComplete(() => callBack?.Invoke());
}
