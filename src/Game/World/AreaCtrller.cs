using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A piece of land behind a fence. The fence sinks into the ground when the land is bought.</summary>
public class AreaCtrller : BuildingCtrller
{
    const int NewLandGuide = 220002;
    const float Depth = -5, SinkTime = 0.5f, ArrowTime = 7, ReminderDelay = 10;
    const string HasBegunKey = "canguideagain", HasRemindedKey = "key_save_guidenewarea";

    [Authored] public List<SceneObject> m_LockedWall = [];

    int m_HideArrowTimer = -1;
    double lastGuideTime;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (m_BuildingId != NamedBuildings.NewLand)
            return;
        AddComponent(new BuildingGuideComponent(m_BuildingId)).AddUnlock(NewLandGuide, () => PayPlace, OnGuideStart);
        Listen(EventID.OnPackItemStack, OnCheckGuideAgain);
        Listen(EngineEventID.OnPanelUpdate, OnCheckGuide);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        // Who comes back to his land finds it open.
        foreach (var wall in m_LockedWall)
            wall.Transform.MoveLocalYTo(Depth, preload ? 0 : SinkTime).Eased(Ease.InBack).OnComplete(() => wall.SetActive(false));
    }

    public override void DoActiveShow()
    {
        base.DoActiveShow();
        // Along the fence, where the player sees it go.
        foreach (var wall in m_LockedWall)
            if (wall.GetBelow<BoxCollider>()?.Transform is { } fence)
            {
                var near = fence.Position + fence.Forward * Vector3.Dot(PayPlace - fence.Position, fence.Forward);
                for (var i = -3; i <= 3; i++)
                    Dust(near + fence.Forward * 2 * i, 1);
            }
    }

    /// <summary>The arrows do not stay: the land is dear, and the player has other things to do.</summary>
    void OnGuideStart()
    {
        if (m_HideArrowTimer > 0)
            Timer.S.Cancel(m_HideArrowTimer);
        m_HideArrowTimer = Timer.S.Post2Scale(_ =>
        {
            FarmGuideMgr.S.HideArrows(NewLandGuide);
            m_HideArrowTimer = -1;
        }, ArrowTime);
        lastGuideTime = Clock.Now;
        Preferences.Set(HasBegunKey, 1);
    }

    void OnCheckGuideAgain(int key, params object[] args)
    {
        if (PackMgr.ChangedOfPlayer(args) == ItemTypeEnum.Coin)
            OnCheckGuide(key);
    }

    /// <summary>Once the player can pay for the land, he is reminded of it a single time.</summary>
    void OnCheckGuide(int key, params object[] args)
    {
        if (Preferences.Has(HasRemindedKey) || !Preferences.Has(HasBegunKey)
            || Clock.Now - lastGuideTime < ReminderDelay || !canBeBought || FarmMgr.S.IsSubUIOpened())
            return;
        Log.i("再次引导");
        Preferences.Set(HasRemindedKey, 1);
        FarmGuideMgr.S.StartGuide(NewLandGuide, PayPlace, true, 1.5f);
        FarmMgr.S.FocusAreaPos(PayPlace, null, 1, 2);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        if (m_HideArrowTimer > 0)
            Timer.S.Cancel(m_HideArrowTimer);
    }
}
