using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Finds a control of an open panel. Arguments: the panel's short name and the path below it; without one, the panel itself. A
/// path that begins with "*/" does not mind the layout: its names may lie any number of levels below each other, and it leads
/// only to what the player can see and press.
/// </summary>
public sealed class UINodeFinder : IUINodeFinder, IRuntimeParam
{
    const string Anywhere = "*/";

    string m_TargetPanel = "", m_TargetUINode = "";

    public void SetParam(object?[] param)
    {
        if (param.Length == 0)
        {
            Log.w("UINodeFinder Init With Invalid Param.");
            return;
        }
        m_TargetPanel = param[0] as string ?? "";
        if (param.Length > 1)
            m_TargetUINode = param[1] as string ?? "";
    }

    public Transform? FindNode(bool search) => FindTransformInPanel(m_TargetPanel, m_TargetUINode, false);

    /// <summary>Only what stands within the window counts, and, unless wanted otherwise, what is switched on.</summary>
    public static RectTransform? FindTransformInPanel(string targetPanelName, string targetUINodePath, bool findInActive)
    {
        if (UIDataTable.Get(targetPanelName) is not { } data || UIMgr.S.GetPanelFromActive(data.uiID)?.abstractPanel is not { } panel)
            return null;
        if (targetUINodePath.StartsWith(Anywhere))
            return Search(panel.Transform, targetUINodePath.AsSpan(Anywhere.Length));
        return targetUINodePath == "" ? panel.RectTransform : Find(panel.Transform, targetUINodePath, findInActive);
    }

    /// <summary>Several can have the same path: clones share their names.</summary>
    static RectTransform? Find(Transform at, ReadOnlySpan<char> path, bool findInActive)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        for (var i = 0; i < at.ChildCount; i++)
        {
            var child = at.GetChild(i);
            if (!name.SequenceEqual(child.Object.Name))
                continue;
            var found = slash < 0 ? child as RectTransform : Find(child, path[(slash + 1)..], findInActive);
            if (found != null && (findInActive || found.Object.IsSelfActive) && IsInWindow(found))
                return found;
        }
        return null;
    }

    static RectTransform? Search(Transform at, ReadOnlySpan<char> path)
    {
        var slash = path.IndexOf('/');
        var name = slash < 0 ? path : path[..slash];
        for (var i = 0; i < at.ChildCount; i++)
        {
            var child = at.GetChild(i);
            if (!child.Object.IsSelfActive || child.Object.Get<Button>() is { IsInteractable: false })
                continue;
            var found = !name.SequenceEqual(child.Object.Name) ? Search(child, path)
                : slash < 0 ? child as RectTransform : Search(child, path[(slash + 1)..]);
            if (found != null && IsInWindow(found))
                return found;
        }
        return null;
    }

    static bool IsInWindow(Transform node) => Interface.ToViewport(node.Position) is { X: >= 0 and <= 1, Y: >= 0 and <= 1 };

    public override string ToString() => $"Panel:{m_TargetPanel},UI:{m_TargetUINode}";
}
