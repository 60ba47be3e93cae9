using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A forest: a piece of land with trees of one kind.</summary>
public class ForestAreaCtrller : BuildingCtrller
{
    // What the tutorial asks for in the first forest: to fell a tree, and to cut up the trunk.
    const int FellStep = 20001, FellAgainStep = 40004, CutStep = 20002;

    /// <summary>Closes the forest until a building is unlocked.</summary>
    [Authored] public SceneObject? m_ObjSouthWall;
    /// <summary>The building that opens the wall; -1 for none.</summary>
    [Authored] public int m_UnlockWallBuildId = -1;

    readonly List<TreeCtrller> m_LstTrees = [];
    TreeCtrller? m_GuidingTree;
    /// <summary>The step that waits for the player's axe; 0 for none.</summary>
    int guideStep;

    List<TreeCtrller> Trees
    {
        get
        {
            if (m_LstTrees.Count == 0)
                m_LstTrees.AddRange(Object.GetAllBelow<TreeCtrller>(includeInactive: true));
            return m_LstTrees;
        }
    }

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (m_BuildingId != NamedBuildings.FirstForest)
            return;
        Listen(EventID.OnGuideCommandStart, OnGuideCommandStart);
        Listen(EventID.OnGuideChopDown, (_, _) => ExitGuide(isFelled: true));
        Listen(EventID.OnGuideChopOver, (_, _) => ExitGuide(isFelled: false));
    }

    public override void DoActiveShow()
    {
        base.DoActiveShow();
        foreach (var tree in Trees)
            tree.GrowScaleShow();
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        FarmMgr.S.RegisterForest(m_BuildingId, Trees);
        ShowWall();
        AudioMgr.S.PlaySound3D(AudioID.BGM_FOREST, Object, 10, 30, loop: true);
    }

    void ShowWall() =>
        m_ObjSouthWall?.SetActive(m_UnlockWallBuildId > 0
            && Maps.GetCurMapBuildingData().GetBuildingLockData(m_UnlockWallBuildId) is not { unlocked: > 0 });

    protected override void OnBuildingUnlock(int key, params object[] args)
    {
        base.OnBuildingUnlock(key, args);
        if (m_ObjSouthWall == null || m_UnlockWallBuildId < 0 || args.Length == 0
            || FarmMgr.S.GetBuilding(m_UnlockWallBuildId)?.entityID != args.Int(0))
            return;
        Tweens.Kill(m_ObjSouthWall);
        m_ObjSouthWall.Transform.MoveLocalYTo(-5, 0.5f).OnComplete(ShowWall);
    }

    /// <summary>All of its trees grow anew, at once.</summary>
    public void OnRainGrow(int key, params object[] args) => Trees.ForEach(tree => tree.Regrow());

    /// <summary>Points at a tree until it is felled or cut up.</summary>
    void OnGuideCommandStart(int key, params object[] args)
    {
        if (args.Length == 0 || args.Int(0) is not (FellStep or FellAgainStep or CutStep))
            return;
        guideStep = args.Int(0);
        if (guideStep != CutStep || m_GuidingTree == null)
            m_GuidingTree =
                FarmMgr.S.GetNearestAvailableTree(Math.Max(-1, m_UnlockWallBuildId), FarmMgr.S.TrsPlayer?.Position ?? Transform.Position);
        if (m_GuidingTree?.GetTrsInteract() is not { } place)
            return;
        FarmGuideMgr.S.RegisterGuideTrans(guideStep, place);
        FarmGuideMgr.S.StartGuide(guideStep, place.Position, needManArrow: true, guideStep == CutStep ? 1.5f : 3);
    }

    void ExitGuide(bool isFelled)
    {
        if (guideStep == 0 || isFelled == (guideStep == CutStep))
            return;
        var step = guideStep;
        guideStep = 0;
        if (step == CutStep)
            m_GuidingTree = null;
        FarmGuideMgr.S.EndGuide(step);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        m_LstTrees.Clear();
        m_GuidingTree = null;
    }
}
