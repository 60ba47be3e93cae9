using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    const string ResearchShown = "key_save_has_guide_researchguide";

    /// <summary>The running timers; -1 for none.</summary>
    int m_FocusTimer = -1, m_HideArrowTimer = -1;

    public bool IsTriggerPlayer(SceneObject obj) => obj.Layer == Layers.Player;
    /// <summary>The player, standing still.</summary>
    public bool IsTriggerIdlePlayer(SceneObject obj) => IsTriggerPlayer(obj) && player?.curStateMain == RoleStateEnum.Idle;
    public bool IsTriggerMovingPlayer(SceneObject obj) =>
        IsTriggerPlayer(obj) && player?.curStateMain is RoleStateEnum.Walk or RoleStateEnum.Run;
    /// <summary>The player or somebody of the staff.</summary>
    public bool IsTriggerWorker(SceneObject obj) => obj.Layer is Layers.Player or Layers.Staff;

    /// <summary>A panel covers the world, or is about to.</summary>
    public bool IsSubUIOpened()
    {
        foreach (var panel in CoversWorldAttribute.Panels)
            if (UIMgr.S.IsPanelWanted(panel))
                return true;
        return UIMgr.S.IsPanelWanted(EngineUI.RatePanel);
    }

    /// <summary>A free place on the ground near the player; zero if none was found.</summary>
    public Vector3 GetPlayerAroundCleanGround(float dis)
    {
        const int Tries = 16;
        const float Height = 10, Depth = 100;
        if (TrsPlayer is not { } at)
            return default;
        for (var i = 0; i < Tries; i++)
        {
            // The later ones look farther away.
            var aside = RandomHelper.InDisc(i < Tries / 2 ? dis : 2 * dis);
            var above = at.Position + new Vector3(aside.X, Height, aside.Y);
            if (!Physics.RayCast(above, -Vector3.UnitY, Depth, 1 << Layers.Building, out _)
                && Physics.RayCast(above, -Vector3.UnitY, Depth, 1 << Layers.Ground, out var ground))
                return ground.Point;
        }
        return default;
    }

    /// <summary>Whole, but at least 1 for anything above 0.</summary>
    public long GetGuaranteePositiveVal(float val) => val is > 0 and < 1 ? 1 : val >= 1 ? (long)val : 0;

    /// <summary>Shows the research house for a while.</summary>
    public void FocusResearchHouse(int focusLevel, float duration)
    {
        if (duration == 0 || m_FocusTimer > 0 || GetAcitveBuilding(NamedBuildings.ResearchHouse) is not { } house)
            return;
        var place = house.Transform.Position;
        GameCamMgr.S.SetCustomPos(place + new Vector3(5, 0, -1), focusLevel);
        FarmGuideMgr.S.ShowPosGuide(place + new Vector3(3, 0, 0.5f), Vector3.UnitY * 3.5f, house.Transform);
        m_FocusTimer = Timer.S.Post2Scale(_ =>
        {
            FarmGuideMgr.S.HidePosArrow();
            EndFocus();
        }, duration);
        if (Preferences.Has(ResearchShown))
            return;
        GameReports.Send(Define.EVENT_GUIDE_RESEARCH_CAM);
        Preferences.Set(ResearchShown, 1);
    }

    /// <summary>Shows a place for a while; the arrows that lead there stay a little longer.</summary>
    public void FocusAreaPos(Vector3 pos, Transform? follow, int focusLevel, float duration)
    {
        const float ArrowSeconds = 5;
        if (!VisitPos(pos, focusLevel, duration))
            return;
        Timer.S.Cancel(m_HideArrowTimer);
        var step = FarmGuideMgr.S.lastGuideStepId;
        m_HideArrowTimer = Timer.S.Post2Scale(_ =>
        {
            FarmGuideMgr.S.HideArrows(step);
            m_HideArrowTimer = -1;
        }, duration + ArrowSeconds);
    }

    /// <summary>The camera glides to a place and back. False if it is away already.</summary>
    public bool VisitPos(Vector3 pos, int focusLevel, float duration)
    {
        if (duration == 0 || m_FocusTimer > 0)
            return false;
        GameCamMgr.S.SetCustomPos(pos, focusLevel);
        m_FocusTimer = Timer.S.Post2Scale(_ => EndFocus(), duration);
        return true;
    }

    void EndFocus()
    {
        GameCamMgr.S.SetDefaultTarget(null);
        m_FocusTimer = -1;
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
