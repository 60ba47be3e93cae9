using System.Collections.Generic;
using System.Linq;

namespace Tolvane;

/// <summary>A badge. One without children has a count of its own, all others have the sum of their children.</summary>
public sealed class RedPointNode(string nodeName, RedPointNode? parent = null)
{
    public readonly string nodeName = nodeName;
    public readonly RedPointNode? parent = parent;
    public readonly Dictionary<string, RedPointNode> dicChildren = [];
    public int redPointNum;

    /// <summary>There is one listener: who comes later takes over.</summary>
    public RedPointMgr.OnPointNumUpdate? onPointNumUpdate;

    public void SetRedPointNum(int count)
    {
        if (dicChildren.Count > 0)
            return;
        redPointNum = count;
        NotifyPointNumChange();
        parent?.CaculateRedPointNum();
    }

    /// <summary>Counts the children again, up to the root.</summary>
    public void CaculateRedPointNum()
    {
        var sum = dicChildren.Values.Sum(static child => child.redPointNum);
        if (sum != redPointNum)
        {
            redPointNum = sum;
            NotifyPointNumChange();
        }
        parent?.CaculateRedPointNum();
    }

    public void NotifyPointNumChange() => onPointNumUpdate?.Invoke(this);
}
