using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows the player where to go: an arrow over him, one over the goal, and a line on the ground.</summary>
public sealed partial class FarmGuideMgr : TMonoSingleton<FarmGuideMgr>
{
    static readonly Vector3 overPlayer = new(0, 0.5f, 0);

    readonly Dictionary<int, Transform> m_TransGuideTrans = [];
    FarmGuideArrow? m_GoArrowMan, m_GoArrowGuidePos;
    FarmGuideLine? m_GoLine;
    int m_GuideDelayTimer = -1;
    /// <summary>The step that asked last for the way to a place.</summary>
    int sceneStep;

    public FarmGuideArrow? goArrowMan => m_GoArrowMan;
    public FarmGuideArrow? goArrowGuidePos => m_GoArrowGuidePos;

    /// <summary>The guide step to which the arrows belong.</summary>
    public int lastGuideStepId { get; private set; }

    /// <summary>An arrow stands over a goal.</summary>
    public bool isLeading => m_GoArrowGuidePos is { Object.IsActive: true };

    static Transform? Player => FarmMgr.S.TrsPlayer;

    /// <summary>What is still there stays.</summary>
    public void Init()
    {
        m_GoArrowMan ??= Make<FarmGuideArrow>("GuideArrowPrefab", "guide arrow init failed");
        m_GoArrowGuidePos ??= Make<FarmGuideArrow>("GuideArrowPrefab1", "guide pos arrow init failed");
        m_GoLine ??= Make<FarmGuideLine>("Pre_GuideLine", "guide pos line init failed");
    }

    T? Make<T>(string template, string failure) where T : SceneComponent
    {
        if (FarmMgr.S.GetNameRes(template) is { } found && Templates.Instantiate(found, Transform).Get<T>() is { } made)
        {
            made.Object.ResetTrs();
            made.Object.SetActive(false);
            return made;
        }
        Log.e(failure);
        return null;
    }

    /// <summary>What the arrows of a step point at. The first registration stays as long as the thing is there.</summary>
    public void RegisterGuideTrans(int id, Transform trans)
    {
        if (GetGuideTrasn(id) == null)
            m_TransGuideTrans[id] = trans;
    }

    public Transform? GetGuideTrasn(int id) => m_TransGuideTrans.GetValueOrDefault(id) is { Object.IsActive: true } found ? found : null;

    /// <param name="guideId">The guide step.</param>
    /// <param name="needManArrow">Another arrow over the player, and the way on the ground.</param>
    /// <param name="height">Of the arrow over the goal.</param>
    public void StartGuide(int guideId, Vector3 target, bool needManArrow = false, float height = 1.5f)
    {
        lastGuideStepId = guideId;
        var goal = GetGuideTrasn(guideId);
        if (needManArrow)
            PointTo(target, overPlayer, Player, goal);
        Mark(target, Vector3.UnitY * height, goal);
        m_GoLine?.SetCurrentGuide(needManArrow, target);
    }

    /// <param name="follow">Who is led.</param>
    public void StartGuide(Vector3 target, Vector3 offsetMan, Vector3 offsetPos, Transform? follow)
    {
        PointTo(target, offsetMan, follow);
        Mark(target, offsetPos);
    }

    void PointTo(Vector3 target, Vector3 offset, Transform? follow, Transform? goal = null)
    {
        m_GoArrowMan?.SetArrow(target, offset, follow, goal);
        m_GoArrowMan?.ShowArrow();
    }

    void Mark(Vector3 target, Vector3 offset, Transform? goal = null)
    {
        m_GoArrowGuidePos?.SetArrow(target, offset, null, goal);
        m_GoArrowGuidePos?.ShowArrow();
    }

    /// <summary>Leads to a place of <see cref="FarmGuideConfig"/>, a moment later. The next call replaces one that still waits.</summary>
    /// <param name="step">Whose arrows they are; 0 for the step that the place names.</param>
    public void StartScenenGuide(int farmGuideId, int step = 0)
    {
        const float Delay = 0.2f;
        sceneStep = step;
        Timer.S.Cancel(m_GuideDelayTimer);
        m_GuideDelayTimer = Timer.S.Post2Scale(_ => ShowSceneGuide(farmGuideId), Delay);
    }

    /// <summary>The step no longer needs the way that it asked for.</summary>
    public void StopSceneGuide(int step)
    {
        if (step != sceneStep)
            return;
        Timer.S.Cancel(m_GuideDelayTimer);
        FinishStep();
    }

    void ShowSceneGuide(int farmGuideId)
    {
        if (FarmGuideConfig.S?.GetGuideInfosById(farmGuideId) is not { } info)
        {
            Log.e("There is no place for the guide " + farmGuideId);
            return;
        }
        if (info.needTips)
            m_CurTipsID = ShowTips(info.tipsKey, new(0, info.tipsOffset), (int)info.tipsType, (int)info.tipsTitleType);
        var place = info.guideTargetPos + (FarmMgr.S.GetBuilding(info.buildingId)?.Transform.Position ?? default);
        StartGuide(place, overPlayer, info.guideTargetOffset, Player);
        SetGuideLine(sceneStep > 0 ? sceneStep : info.guideStepId, place);
    }

    /// <param name="follow">What the arrow belongs to.</param>
    public void ShowPosGuide(Vector3 target, Vector3 offsetPos, Transform? follow) => Mark(target, offsetPos);
    public void HidePosArrow() => m_GoArrowGuidePos?.ForceHideArrow();

    public void ShowNormalLandGuide(Vector3 target) => StartGuide(target, overPlayer, default, Player);

    /// <summary>Shows the way on the ground.</summary>
    /// <param name="needManArrow">Another arrow over the goal.</param>
    public void SetGuideLine(int guideId, Vector3 target, bool needManArrow = false, float height = 3)
    {
        lastGuideStepId = guideId;
        if (needManArrow)
            Mark(target, Vector3.UnitY * height, GetGuideTrasn(guideId));
        m_GoLine?.SetCurrentGuide(true, target);
    }

    /// <summary>The player has done what the step asks for. Arrows that lead elsewhere by now stay.</summary>
    public void EndGuide(int guideId)
    {
        HideArrows(guideId);
        EventSystem.S.Send(EventID.OnGuideCommandEnd, guideId);
    }

    /// <summary>Those of that step.</summary>
    public void HideArrows(int guideId)
    {
        if (guideId == lastGuideStepId)
            HideAllArrow();
    }

    public void HideAllArrow()
    {
        m_GoArrowMan?.ForceHideArrow();
        m_GoArrowGuidePos?.ForceHideArrow();
        m_GoLine?.SetCurrentGuide(false, default);
    }

    public void ShowGuideArrowMan() => m_GoArrowMan?.ShowArrow();
    public void HideGuideArrowMan() => m_GoArrowMan?.HideArrow();

    public void EnableArrowRender(bool enable)
    {
        m_GoArrowMan?.OpenRender(enable);
        m_GoArrowGuidePos?.OpenRender(enable);
    }

    public bool CanShowDropBox() => true;
}
