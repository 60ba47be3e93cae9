/*
 * Adds to the absence panel a photo of the player's last normal world and coins reckoned by
 * BonusMgr.GetTimeBonus, and on closing starts the check for the daily sign-in.
 */
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The crew of the sawmill has earned coins.</summary>
[CoversWorld]
public class OfflinePanel() : AbsencePanel(ItemTypeEnum.Coin)
{
    /// <summary>One from each world.</summary>
    [Authored] public List<SceneObject> m_ObjPhoto = [];

    protected override void OnPanelOpen(params object[] args)
    {
        var world = WorldInfoMgr.data.mapData.GetLastNormalMapIndex();
        // Photos are matched by position: world 1 shows the second one only, and an index beyond
        // the list hides them all.
        for (var map = 0; map < m_ObjPhoto.Count; map++)
            m_ObjPhoto[map].SetActive(map == world);
        base.OnPanelOpen(args);
    }

    protected override long GetEarnings(int minutes) => BonusMgr.S.GetTimeBonus(minutes);

    protected override void Celebrate() => WorldTopUIPanel.S.FlyCoins(m_TxtReward.Transform.Position);

    /// <summary>The daily gift comes after the welcome.</summary>
    protected override void OnClose()
    {
        base.OnClose();
        WorldTopUIPanel.S.WhenLanded(static () => EventSystem.S.Send(EventID.CheckSignable));
    }
}
