/*
 * Collects the tools below this object by name and switches them on or off by kind. RegisterTools
 * has to run before ShowToolByType, which can switch just what was collected; CleanTools forgets
 * the tools but does not destroy them.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>All tools that somebody can hold. Each bears the name of its kind.</summary>
public sealed class RoleToolbagCtrller : SceneComponent
{
    readonly Dictionary<string, SceneObject> m_DictTools = [];

    public void RegisterTools()
    {
        foreach (var tool in Object.GetAllBelow<BoneFollow_Tool>(includeInactive: true))
        {
            tool.LoadPoint();
            // Of two tools with the same name the later one is kept, and the earlier stays hidden.
            m_DictTools[tool.Object.Name] = tool.Object;
            tool.Object.SetActive(false);
        }
        if (m_DictTools.Count == 0)
            Log.e(">>>>>>>>>>>>>>no tool found, please check it out");
    }

    /// <summary>All others are put away.</summary>
    public void ShowToolByType(params ReadOnlySpan<ToolTypeEnum> types)
    {
        // Called with no types, this hides every registered tool.
        foreach (var (name, tool) in m_DictTools)
            tool.SetActive(types.Contains(CustomExtensions.GetStringEnum<ToolTypeEnum>(name)));
    }

    public void CleanTools() => m_DictTools.Clear();
}
