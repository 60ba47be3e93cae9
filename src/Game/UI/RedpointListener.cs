using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A badge that is seen exactly while something waits for the player.</summary>
/// <param name="m_EvtIDs">After these it looks again: members of <see cref="EventID"/> and <see cref="EngineEventID"/>.</param>
public abstract class RedpointListener(params Enum[] m_EvtIDs) : SceneComponent
{
    Image m_ImgRedpoint = null!;

    protected static MapData Maps => WorldInfoMgr.data.mapData;
    protected static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    public abstract bool IsReady();

    protected override void OnCreated() => m_ImgRedpoint = Object.GetBelow<Image>(includeInactive: true)!;

    protected override void OnEnabled()
    {
        foreach (var key in m_EvtIDs)
            EventSystem.S.Register(Convert.ToInt32(key), CheckState);
        CheckState();
    }

    protected override void OnDisabled()
    {
        foreach (var key in m_EvtIDs)
            EventSystem.S.UnRegister(Convert.ToInt32(key), CheckState);
    }

    public void CheckState(int key = 0, params object[] args) => m_ImgRedpoint.Object.SetActive(IsReady());
}
