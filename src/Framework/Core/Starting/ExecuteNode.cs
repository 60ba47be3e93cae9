namespace Tolvane;

/// <summary>A step of the start. It runs every frame until it says that it is finished, at least once.</summary>
public class ExecuteNode
{
    protected string m_Tips = "Default";
    protected float m_Progress;
    protected bool m_IsFinish;

    /// <summary>From 0 to 1.</summary>
    public virtual float progress { get => m_Progress; set => m_Progress = value; }

    /// <summary>Shown while it runs.</summary>
    public virtual string tips { get => m_Tips; set => m_Tips = value; }

    public bool isFinish { get => m_IsFinish; set => m_IsFinish = value; }

    public virtual void OnBegin() { }
    public virtual void OnExecute() { }
    public virtual void OnEnd() { }
}
