/*
 * Shows one building of the hometown as a site or as finished, and handles clicks on it. LoadData
 * must come first, as it fetches the saved record that the rest relies on. A click arrives as an
 * event with the building's id and opens the unlock panel or collects the production; HometownMgr
 * calls Unlock for the purchase.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A building of the hometown: a site until the town has paid for it.</summary>
public class HometownBuildingCtrller : SceneComponent
{
    [Authored] public int m_Index;
    [Authored] public SceneObject m_ObjLock = null!, m_ObjUnlock = null!;

    HometownBuildingInfoRecorder? m_Data;

    public int index => m_Index;

    public void LoadData()
    {
        m_Data = HometownInfoMgr.data.buildData.GetData(m_Index);
        Show();
    }

    void Show()
    {
        m_ObjUnlock.SetActive(m_Data!.unlockState > 0);
        m_ObjLock.SetActive(m_Data.unlockState <= 0);
    }

    protected override void OnEnabled() => EventSystem.S.Register(EventID.OnHometownBuildClick, OnHometownBuildClick);
    protected override void OnDisabled() => EventSystem.S.UnRegister(EventID.OnHometownBuildClick, OnHometownBuildClick);

    void OnHometownBuildClick(int key, params object[] args)
    {
        if (m_Data == null || args.Length == 0 || args.Int(0) != m_Index)
            return;
        if (m_Data.unlockState <= 0)
            UIMgr.S.OpenPanel(UIID.HometownUnlockPanel, m_Data);
        else if (m_Data.prodAmount > 0)
            HometownMgr.S.TakeBuildingProduction(m_Index, isSingle: true);
    }

    /// <summary>False, and nothing is taken, if the town does not have all that it needs.</summary>
    public bool Unlock()
    {
        var stock = HometownInfoMgr.data.resData;
        // All needs are checked before anything is taken, so a failed purchase leaves the stock
        // untouched. An empty list of needs passes and costs nothing.
        if (m_Data?.GetConf() is not { } conf || conf.unlockNeeds.Any(need => stock.GetItemCount((int)need.m_Type) < need.m_Need))
            return false;
        foreach (var need in conf.unlockNeeds)
            stock.UpdateItem(-need.m_Need, (int)need.m_Type);
        m_Data.Unlock();
        Show();
        // The default scale is zero, so the finished building grows out of nothing to full size in
        // 0.3 seconds.
        Transform.LocalScale = default;
        Transform.ScaleTo(1, 0.3f).Eased(Ease.OutBack);
        foreach (var animation in Object.GetAllBelow<ObjectAnimation>())
            animation.Play();
        EffectControl.S.PlayPosEffect("Pre_EffUpgrade", Transform.Position);
        return true;
    }
}
