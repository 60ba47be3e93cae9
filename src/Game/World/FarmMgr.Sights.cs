using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// What the player is shown in the world: places that the camera visits, and things that fly.
public sealed partial class FarmMgr
{
    const string ResearchShown = "key_save_has_guide_researchguide";

    /// <summary>-1 for none.</summary>
    int m_HideArrowTimer = -1;

    /// <summary>Shows the research house for a while.</summary>
    public void FocusResearchHouse(int focusLevel, float duration)
    {
        if (GetAcitveBuilding(NamedBuildings.ResearchHouse) is not { } house)
            return;
        var place = house.Transform.Position;
        if (!GameCamMgr.S.Visit(place + new Vector3(5, 0, -1), focusLevel, duration, FarmGuideMgr.S.HidePosArrow))
            return;
        FarmGuideMgr.S.ShowPosGuide(place + new Vector3(3, 0, 0.5f), Vector3.UnitY * 3.5f, house.Transform);
        if (Preferences.Has(ResearchShown))
            return;
        GameReports.Send(Define.EVENT_GUIDE_RESEARCH_CAM);
        Preferences.Set(ResearchShown, 1);
    }

    /// <summary>Shows a place for a while; the arrows that lead there stay a little longer.</summary>
    public void FocusAreaPos(Vector3 pos, Transform? follow, int focusLevel, float duration)
    {
        const float ArrowSeconds = 5;
        if (!GameCamMgr.S.Visit(pos, focusLevel, duration))
            return;
        Timer.S.Cancel(m_HideArrowTimer);
        var step = FarmGuideMgr.S.lastGuideStepId;
        m_HideArrowTimer = Timer.S.Post2Scale(_ =>
        {
            FarmGuideMgr.S.HideArrows(step);
            m_HideArrowTimer = -1;
        }, duration + ArrowSeconds);
    }

    /// <summary>Something flies from the player to a place.</summary>
    public void FlyObjToPos(Vector3 target, ItemTypeEnum type)
    {
        const float Seconds = 0.2f;
        var name = type switch { ItemTypeEnum.Wood => "Pre_Wood3",
            ItemTypeEnum.Gem => "Pre_Gem", ItemTypeEnum.Coin => "Pre_Cash", _ => "" };
        if (TrsPlayer is not { } from || GamePoolMgr.S.AllocateObj(name) is not { } flying)
            return;
        flying.Transform.LocalScale = Vector3.One;
        flying.Transform.Position = from.Position + Vector3.UnitY;
        flying.Transform.TurnTo(new Vector3(RandomHelper.Range(0, 360), RandomHelper.Range(0, 360), RandomHelper.Range(0, 360)), Seconds);
        flying.Transform.JumpTo(target, 1, Seconds).OnComplete(() => Clones.GiveBack(flying));
    }
}
