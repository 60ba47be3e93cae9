namespace Tolvane;

/// <summary>Marks the components that an <see cref="AbstractModuleMgr"/> knows by the name of their class.</summary>
public interface IModule;

public abstract class AbstractModule : AbstractCom, IModule;

public abstract class AbstractMonoModule : AbstractMonoCom, IModule;
