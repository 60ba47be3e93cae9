using System;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Calls a method of a component on a control. As a common value, it finds the control that the method answers. Arguments:
/// the finder, the component's full class name, the method, and its own arguments. The method must be
/// marked with <see cref="GuideCallAttribute"/>.
/// </summary>
public sealed class MonoFuncCall : AbstractGuideCommand, IUINodeFinder, IRuntimeParam
{
    UINodeFinder? m_Finder;
    string m_TypeName = "", m_FuncName = "";
    string?[] m_FuncParam = [];

    public override void SetParam(object?[] pv)
    {
        if (pv is [var finder, var type, var method, .. var values])
            (m_Finder, m_TypeName, m_FuncName, m_FuncParam) =
                (finder as UINodeFinder, $"{type}", $"{method}", Array.ConvertAll(values, value => value as string));
    }

    protected override void OnStart() => FindNode(false);

    public Transform? FindNode(bool search)
    {
        if (m_Finder?.FindNode(search) is not { } node)
            return null;
        if (CustomExtensions.GetTypeByName(m_TypeName) is not { } type)
            return Fail("Not Find Type Class:" + m_TypeName);
        if (node.Object.Components.FirstOrDefault(type.IsInstanceOfType) is not { } component)
            return Fail("Not Find Componment:" + m_TypeName);
        // Tables can come from outside: they call only what is meant for them.
        if (type.GetMethod(m_FuncName, BindingFlags.Instance | BindingFlags.Public) is not { } method
            || method.GetCustomAttribute<GuideCallAttribute>() == null)
            return Fail("Not Find Method Info:" + m_FuncName);
        object? answer = null;
        ERunner.Run(() => answer = method.Invoke(component, BindingFlags.DoNotWrapExceptions, null, m_FuncParam, null));
        return answer as Transform;
    }

    static Transform? Fail(string reason)
    {
        Log.e(reason);
        return null;
    }

    public override string ToString() => $"Panel:{m_TypeName},UI:{m_FuncName}";
}
