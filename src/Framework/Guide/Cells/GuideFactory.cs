using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Makes the objects that the tables of the tutorial name. What nobody has registered cannot be made.</summary>
public abstract class GuideFactory<TFactory, TCreator> : TSingleton<TFactory>
    where TFactory : GuideFactory<TFactory, TCreator>, new() where TCreator : Delegate
{
    readonly Dictionary<string, TCreator> m_CreatorMap = [];

    /// <summary>The first one of a name stays.</summary>
    public void RegisterCreator(string name, TCreator creator)
    {
        if (!m_CreatorMap.TryAdd(name, creator))
            Log.w("Already Add Creator for :" + name);
    }

    protected TCreator? Find(string name) => m_CreatorMap.GetValueOrDefault(name);
}

public delegate AbstractGuideCommand? GuideCommandCreator();
public delegate ITrigger? GuideTriggerCreator();
public delegate IRuntimeParam? RuntimeParamCreator();

/// <summary>What the steps do.</summary>
public sealed class GuideCommandFactory : GuideFactory<GuideCommandFactory, GuideCommandCreator>
{
    public AbstractGuideCommand? Create(string name) => Find(name)?.Invoke();
}

/// <summary>What guides and steps wait for.</summary>
public sealed class GuideTriggerFactory : GuideFactory<GuideTriggerFactory, GuideTriggerCreator>
{
    public ITrigger? Create(string name) => Find(name)?.Invoke();
}

/// <summary>What both refer to.</summary>
public sealed class RuntimeParamFactory : GuideFactory<RuntimeParamFactory, RuntimeParamCreator>
{
    public IRuntimeParam? Create(string name) => Find(name)?.Invoke();
}
