using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// What came out of a chest, beside what is worn. The player wears it or breaks it up; if he closes the window, it waits in its
/// chest. Argument: the find.
/// </summary>
public class BattleEquipChangePanel : FeaturePanel
{
    [Authored] public SceneObject m_ObjRootCurrent = null!;
    [Authored] public BattleEquipChangeInfo m_InfoCurrent = null!, m_InfoNew = null!;
    [Authored] public Button m_BtnTake = null!, m_BtnGiveUp = null!;

    /// <summary>Green is the button that breaks the find up.</summary>
    bool keepsWorn;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnTake.Clicked.Add(() => Decide(isTaken: true));
        m_BtnGiveUp.Clicked.Add(() => Decide(isTaken: false));
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args.FirstOrDefault() is not BattleEquipmentInfoRecorder found)
            return;
        var worn = BattleInfoMgr.data.equipmentData.GetPartEquipment(found.partId);
        m_ObjRootCurrent.SetActive(worn != null);
        // Without anything worn, there is nothing to compare.
        var (str, sta, dex) = worn == null ? default : (found.str - worn.str, found.sta - worn.sta, found.dex - worn.dex);
        if (worn != null)
            m_InfoCurrent.SetInfo(this, worn, -str, -sta, -dex);
        m_InfoNew.SetInfo(this, found, str, sta, dex);
        Recommend(worn != null && IsWeaker(found, worn));
    }

    /// <summary>Its strengths are less than those of the other one, taken together, and no gift makes up for that.</summary>
    static bool IsWeaker(BattleEquipmentInfoRecorder one, BattleEquipmentInfoRecorder other) =>
        Share(one.str, other.str) + Share(one.sta, other.sta) + Share(one.dex, other.dex) <= 3 && (one.extraAttrType == 0
            || one.critRatio <= other.critRatio && one.recoverRatio <= other.recoverRatio && one.boostRatio <= other.boostRatio);

    static float Share(int value, int whole) => value / MathF.Max(whole, 1);

    /// <summary>What is worth keeping has the golden frame, and the green button keeps it.</summary>
    void Recommend(bool worn)
    {
        m_InfoNew.m_ObjBest.SetActive(!worn);
        m_InfoCurrent.m_ObjBest.SetActive(worn);
        if (keepsWorn == worn)
            return;
        keepsWorn = worn;
        var (take, leave) = (m_BtnTake.Object.Get<Image>()!, m_BtnGiveUp.Object.Get<Image>()!);
        (take.Picture, leave.Picture) = (leave.Picture, take.Picture);
        (m_BtnTake.Pressed, m_BtnGiveUp.Pressed) = (m_BtnGiveUp.Pressed, m_BtnTake.Pressed);
        var (wear, scrap) = (m_BtnTake.Object.GetBelow<Label>()!, m_BtnGiveUp.Object.GetBelow<Label>()!);
        (wear.Rim, scrap.Rim) = (scrap.Rim, wear.Rim);
    }

    protected override void OnPanelShowComplete()
    {
        base.OnPanelShowComplete();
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
}
