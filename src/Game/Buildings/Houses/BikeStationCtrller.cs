using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Where the player can rent or buy a scooter. It is gone while he rides one, and for ever once he owns one.</summary>
public class BikeStationCtrller : BuildingCtrller
{
    [Authored] public SceneObject m_ObjRoot = null!;
    [Authored] public BuildingTrigger m_TriggerFunc = null!;

    static bool IsOwned => PlayerInfoMgr.data.bonusData.hasBoughtBike > 0;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        Listen(EventID.OnPlayerRide, OnPlayerRide);
        Listen(EventID.OnUpdateSubscribe, CheckBikeState);
        Listen(EventID.OnPlayerBoughtBike, CheckBikeState);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Watch(m_TriggerFunc, () => UIMgr.S.OpenPanel(UIID.MotoProvidePanel));
        CheckBikeState(0);
    }

    void CheckBikeState(int key, params object[] args)
    {
        if (IsOwned)
            SetShown(false);
    }

    void OnPlayerRide(int key, params object[] args)
    {
        if (args is [bool isRiding, ..] && !IsOwned)
            SetShown(!isRiding);
    }

    /// <summary>With its walls: nobody may bump into nothing.</summary>
    void SetShown(bool shown)
    {
        if (m_State != BuildingStateEnum.Activated || m_TrsActiveBuild.Object.IsSelfActive == shown)
            return;
        m_TrsActiveBuild.Object.SetActive(shown);
        if (shown)
            Grow(m_ObjRoot.Transform);
    }
}
