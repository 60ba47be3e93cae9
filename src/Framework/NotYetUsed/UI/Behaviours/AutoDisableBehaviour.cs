using Quillmar.Engine;

namespace Tolvane;

/// <summary>Switches its object off some time after it was switched on.</summary>
public class AutoDisableBehaviour : SceneComponent
{
    int m_TimeItemID;

    /// <summary>In seconds of the game, from the next time it is switched on; 0 or less: never.</summary>
    [field: Authored]
    public float delayTime { get; set; } = -1;

    protected override void OnEnabled()
    {
        if (delayTime > 0)
            m_TimeItemID = Timer.S.Post2Scale(SwitchOff, delayTime);
    }

    protected override void OnDisabled()
    {
        if (m_TimeItemID != 0)
            Timer.S.Cancel(m_TimeItemID);
        m_TimeItemID = 0;
    }

    void SwitchOff(int count)
    {
        m_TimeItemID = 0;
        Object.SetActive(false);
    }
}
