using System.Collections.Generic;

namespace Tolvane;

/// <summary>Steps that run one after another; at most one ends in a frame.</summary>
public sealed class ExecuteNodeContainer
{
    /// <summary>The progress of the whole chain, every frame.</summary>
    public Run<float>? On_ExecuteScheduleEvent;
    /// <summary>The text of each step as it begins.</summary>
    public Run<string>? On_ExecuteTipsEvent;
    public Run? On_ExecuteContainerBeginEvent;
    /// <summary>Told once, then forgotten.</summary>
    public Run? On_ExecuteContainerEndEvent;

    readonly List<ExecuteNode> m_NodeList = [];
    int m_CurrentIndex = -1;

    public ExecuteNode? currentNode { get; private set; }
    public float totalSchedule { get; private set; }

    public void Append(ExecuteNode node) => m_NodeList.Add(node);

    public void Start()
    {
        m_CurrentIndex = -1;
        MoveNext();
    }

    public void Update()
    {
        if (currentNode == null)
            return;
        currentNode.OnExecute();
        totalSchedule = (m_CurrentIndex + currentNode.progress) / m_NodeList.Count;
        On_ExecuteScheduleEvent?.Invoke(totalSchedule);
        if (currentNode.isFinish)
            MoveNext();
    }

    void MoveNext()
    {
        currentNode?.OnEnd();
        if (++m_CurrentIndex >= m_NodeList.Count)
        {
            End();
            return;
        }
        currentNode = m_NodeList[m_CurrentIndex];
        currentNode.OnBegin();
        if (m_CurrentIndex == 0)
            On_ExecuteContainerBeginEvent?.Invoke();
        On_ExecuteTipsEvent?.Invoke(currentNode.tips);
    }

    void End()
    {
        totalSchedule = 1;
        currentNode = null;
        var listeners = On_ExecuteContainerEndEvent;
        On_ExecuteContainerEndEvent = null;
        listeners?.Invoke();
    }
}
