/*
 * Draws one wagon's seat from the stored wagon data and reports taps on it. After DoInit the panel
 * calls SetInfo on all seats and then CheckLine, whenever the train or its riders change. Sending
 * a manager home is left to the panel, which hears the event.
 */
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The seat of a wagon: not there yet, empty, or with a manager and what his saw takes off.</summary>
public class RailwaySettleMgrWagonItem : SceneComponent
{
    [Authored] public Button m_BtnClick = null!;
    [Authored] public Label m_TxtDmg = null!, m_TxtUnlockLvl = null!;
    [Authored] public Image m_ImgPortrait = null!;
    [Authored] public SceneObject m_ObjLockRoot = null!, m_ObjUnlockRoot = null!;

    /// <summary>Couples it to the next wagon.</summary>
    [Authored] public SceneObject m_ObjLine2Next = null!;

    readonly LatePicture m_Portrait = new();
    AbstractPanel m_HoldingPanel = null!;
    int m_Index;

    static RailWagonData Train => RailwayInfoMgr.data.wagonData;
    RailWagonInfoRecorder Wagon => Train.GetWagonInfo(m_Index)!;

    /// <param name="i">From 0.</param>
    public void DoInit(AbstractPanel panel, int i)
    {
        (m_HoldingPanel, m_Index) = (panel, i + 1);
        m_BtnClick.Clicked.Add(OnClick);
    }

    void OnClick()
    {
        // A tap on an empty seat does nothing.
        if (Wagon.settleId > 0)
            EventSystem.S.Send(EventID.OnRailwayMgrRest, m_Index);
    }

    public void SetInfo()
    {
        // Drawing also unlocks: with a wagon count of 3, seats 1 to 3 are opened here. A missing
        // upgrade compares as false and opens none.
        if (RailwayUtils.GetUpgrade(RailwayUpgradeTypeEnum.WagonCount)?.value >= m_Index)
            Wagon.DoUnlock();
        m_ObjLockRoot.SetActive(Wagon.unlocked <= 0);
        m_ObjUnlockRoot.SetActive(Wagon.unlocked > 0);
        // Cleared first, so that the early return below leaves an empty seat and not the last
        // rider.
        m_TxtDmg.Text = "";
        m_ImgPortrait.Object.SetActive(false);
        if (Wagon is not { unlocked: > 0, settleId: > 0 and var id } || TDManagerConfTable.GetData(id) is not { } manager
            || TDRailwayManagerConfTable.GetMgrConf(1, WorldInfoMgr.data.mapData.commonMgrData.GetMgrData(id)?.lvl ?? 0) is not { } power)
            return;
        m_TxtDmg.Text = RailwayUtils.GetWagonRealDmg(power.dmgVal).ToString("N0", CultureInfo.InvariantCulture);
        m_ImgPortrait.Object.SetActive(true);
        m_HoldingPanel.FindSpriteAsync(manager.mgrIcon, m_Portrait.For(m_ImgPortrait));
    }

    /// <summary>
    /// Reads the neighbour's unlocked state, which its own SetInfo may just have changed. After the
    /// last wagon there is no neighbour and the line is hidden.
    /// </summary>
    public void CheckLine() => m_ObjLine2Next.SetActive(Wagon.unlocked > 0 && Train.GetWagonInfo(m_Index + 1) is { unlocked: > 0 });

    /// <summary>Somebody has just sat down.</summary>
    public void Welcome() => m_ObjUnlockRoot.Transform.Pulse();
}
