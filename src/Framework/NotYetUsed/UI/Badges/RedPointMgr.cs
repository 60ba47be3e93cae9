using System.Collections.Generic;
using System.Linq;

namespace Tolvane;

/// <summary>A tree of badges: one lights up when any below it does. Paths go down from the root, such as "Root.Shop.Free".</summary>
public sealed class RedPointMgr : TSingleton<RedPointMgr>
{
    public delegate void OnPointNumUpdate(RedPointNode node);

    RedPointNode? m_RootNode;

    RedPointNode root
    {
        get
        {
            if (m_RootNode == null)
                InitRedPointTreeNode();
            return m_RootNode!;
        }
    }

    /// <summary>Starts anew with all badges of <see cref="RedPointConst"/>.</summary>
    public void InitRedPointTreeNode() =>
        InitRedPointTreeNode(typeof(RedPointConst).GetFields().Select(static field => (string)field.GetValue(null)!));

    internal void InitRedPointTreeNode(IEnumerable<string> paths)
    {
        Log.i("开始初始化红点系统!");
        m_RootNode = new(RedPointConst.root);
        foreach (var path in paths)
        {
            Log.i("红点节点初始化:{0}", path);
            Add(path.Split('.'), m_RootNode);
        }
    }

    static void Add(string[] names, RedPointNode node)
    {
        if (names[0] != node.nodeName)
        {
            Log.e("Node Error {0}", names[0]);
            return;
        }
        foreach (var name in names[1..])
        {
            node.dicChildren.TryAdd(name, new(name, node));
            node = node.dicChildren[name];
        }
    }

    /// <summary>The root for a path that leads nowhere.</summary>
    public RedPointNode GetNode(string node) => Find(node) ?? root;

    /// <summary>Only badges without others below them have a count of their own.</summary>
    public void SetNodeCount(string node, int rpCount) => Find(node)?.SetRedPointNum(rpCount);

    public void SetNodeCallBack(string node, OnPointNumUpdate callback) => Find(node)?.onPointNumUpdate = callback;
    public void RemoveNodeCallBack(string node, OnPointNumUpdate callback) => Find(node)?.onPointNumUpdate -= callback;

    /// <summary>A node below the root.</summary>
    RedPointNode? Find(string path)
    {
        var names = path.Split('.');
        if (names.Length == 1)
        {
            if (path != RedPointConst.root)
                Log.e("传入初始节点错误！");
            return null;
        }
        var node = root;
        foreach (var name in names[1..])
            if (!node.dicChildren.TryGetValue(name, out node!))
            {
                Log.e("找不到节点");
                return null;
            }
        return node;
    }
}
