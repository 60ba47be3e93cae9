/*
 * Keeps a table of the actor's IModule components by simple class name. AddCom fills it through
 * OnAddCom before the component is woken, so OnModuleRegister runs ahead of AwakeCom.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>An actor whose components are the modules of the game.</summary>
public abstract class AbstractModuleMgr : AbstractActor
{
    readonly Dictionary<string, IModule> m_ModuleMgrMap = [];

    public IModule? GetModule(string name) => m_ModuleMgrMap.GetValueOrDefault(name);

    protected override void OnAddCom(ICom com)
    {
        if (com is not IModule module)
            return;
        var name = com.GetType().Name;
        if (m_ModuleMgrMap.TryAdd(name, module))
            OnModuleRegister(module);
        else
            Log.e("ModuleMgr Already Add Module:" + name);
    }

    protected override void OnRemoveCom(ICom com)
    {
        var name = com.GetType().Name;
        // A module refused for a duplicate name is still a component; removing it must not drop
        // the first one's entry.
        if (GetModule(name) == com)
            m_ModuleMgrMap.Remove(name);
    }

    protected virtual void OnModuleRegister(IModule module) { }
}
