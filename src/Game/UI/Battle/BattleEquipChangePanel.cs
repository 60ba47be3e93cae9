using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// What came out of a chest, beside what is worn. The player wears it or breaks it up; whoever closes the window breaks it up.
/// Argument: the find.
/// </summary>
public class BattleEquipChangePanel : FeaturePanel
{
    [Authored] public SceneObject m_ObjRootCurrent = null!;
    [Authored] public BattleEquipChangeInfo m_InfoCurrent = null!, m_InfoNew = null!;
    [Authored] public Button m_BtnTake = null!, m_BtnGiveUp = null!, m_BtnClose = null!;

    bool isShown;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnTake.Clicked.Add(() => Decide(isTaken: true));
        m_BtnGiveUp.Clicked.Add(() => Decide(isTaken: false));
        m_BtnClose.Clicked.Add(() => Decide(isTaken: false));
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        isShown = false;
        if (args.FirstOrDefault() is not BattleEquipmentInfoRecorder found)
            return;
        var worn = BattleInfoMgr.data.equipmentData.GetPartEquipment(found.partId);
        m_ObjRootCurrent.SetActive(worn != null);
        if (worn != null)
            m_InfoCurrent.SetInfo(this, worn, found);
        m_InfoNew.SetInfo(this, found, worn);
    }

    protected override void OnPanelShowComplete()
    {
        base.OnPanelShowComplete();
        isShown = true;
        EventSystem.S.Send(EngineEventID.OnPanelUpdate);
    }

    void Decide(bool isTaken)
    {
        if (isLeaving)
            return;
        if (isTaken)
            LumberBattleMgr.S.WearFound();
        else
            LumberBattleMgr.S.BreakUpFound();
        HideSelfWithAnim();
    }

    /// <summary>Not before the player has seen what he found.</summary>
    protected override int OnBackKeyDown()
    {
        if (isShown)
            Decide(isTaken: false);
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
