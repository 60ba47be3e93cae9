using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>All tools that somebody can hold. Each bears the name of its kind.</summary>
public sealed class RoleToolbagCtrller : SceneComponent
{
    [Authored] public Material? m_MatToolNormal, m_MatToolGolden;

    readonly Dictionary<string, SceneObject> m_DictTools = [];

    public void RegisterTools()
    {
        foreach (var tool in Object.GetAllBelow<BoneFollow_Tool>(includeInactive: true))
        {
            tool.LoadPoint();
            m_DictTools[tool.Object.Name] = tool.Object;
            tool.Object.SetActive(false);
        }
        if (m_DictTools.Count == 0)
            Log.e(">>>>>>>>>>>>>>no tool found, please check it out");
    }

    /// <param name="rest">After so many seconds all others are put away.</param>
    public void ShowToolByType(float rest, params ReadOnlySpan<ToolTypeEnum> types)
    {
        foreach (var (name, tool) in m_DictTools)
        {
            Tweens.Kill(tool);
            if (types.Contains(CustomExtensions.GetStringEnum<ToolTypeEnum>(name)))
                tool.SetActive(true);
            else if (rest > 0 && tool.IsSelfActive)
                Tweens.Call(rest, () => tool.SetActive(false)).For(tool);
            else
                tool.SetActive(false);
        }
    }

    /// <summary>For a while the tools of a farmer are golden and twice as large.</summary>
    public void SetBasicToolBuffState(bool isOn)
    {
        for (var type = ToolTypeEnum.Tool_Rake; type <= ToolTypeEnum.Tool_Sickle; type++)
            if (m_DictTools.GetValueOrDefault(type.ToString()) is { } tool)
            {
                tool.GetBelow<MeshRenderer>(includeInactive: true)?.SharedMaterial = (isOn ? m_MatToolGolden : m_MatToolNormal)
                    ?? Material.Paint;
                tool.Transform.LocalScale = new(isOn ? 2 : 1);
            }
    }

    public void CleanTools() => m_DictTools.Clear();
}

/// <summary>Tools are found by these names.</summary>
public enum ToolTypeEnum { None, Tool_Rake, Tool_Pickaxe, Tool_Axe, Tool_Sickle, Tool_SeedBag, Tool_WaterCan, Tool_FishPole }
