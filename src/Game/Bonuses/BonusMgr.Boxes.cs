using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// A box with a gift falls near the player, 85 seconds after the last one was taken or missed. He has half a minute to reach it;
// then it stays only as long as he stands at it, or doesn't see it for a window.
public sealed partial class BonusMgr
{
    const float BoxSeconds = 30, LookSeconds = 3, HiddenSeconds = 10, BoxDistance = 3, BoxGap = 2.5f;

    /// <summary>Until the box is gone again; -1 while none is out.</summary>
    int m_BriefBonusActiveTimer = -1;
    DropBoxCtrller? m_CurDropBox;

    /// <summary>
    /// The wait for the very first box begins after the first steps, and one that was due may have found nothing sold, or no player.
    /// </summary>
    void CheckBoxTime()
    {
        var isFirst = Bonus.leftBonusTime < 0 && GuideModule.GuideIsFinish();
        if ((isFirst || Bonus.leftBonusTime == 0) && m_BriefBonusActiveTimer < 0 && Bonus.CheckBonusTime())
            EventSystem.S.Send(EventID.OnDailyBonusUpdate);
    }

    void OnDailyBonusUpdate(int key, params object[] args)
    {
        if (m_BriefBonusActiveTimer > 0 || !Bonus.CheckBonusTime() || FarmMgr.S.player == null)
            return;
        m_BriefBonusActiveTimer = Timer.S.Post2Really(_ => OnBriefBonusTimerTick(), BoxSeconds);
        GenBox(m_BriefBonusActiveTimer);
    }

    void GenBox(int cycle)
    {
        var name = FarmMgr.S.gameMode == RavazeRoveZide.Furniture ? "Pre_CrystalBox" : "Pre_CoinBox";
        AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(name, (template, _) =>
        {
            // Its time may be over, or its world.
            if (template == null || cycle != m_BriefBonusActiveTimer || FarmMgr.S.TrsPlayer is not { } player)
                return;
            var place = FindBoxPlace(player.Position);
            EffectControl.S.PlayPosEffect("Pre_Poof", place + new Vector3(0.4f, 1, -0.2f));
            var box = Clones.Take(template);
            box.Transform.Position = place;
            m_CurDropBox = box.Get<DropBoxCtrller>();
            m_CurDropBox?.Init();
        });
    }

    /// <summary>
    /// Beside the player and the areas in front of buildings if possible: the bubble of the box would cover theirs. Between many of
    /// them it is the place with the most room.
    /// </summary>
    static Vector3 FindBoxPlace(Vector3 player)
    {
        const int Tries = 30;
        var taken = Scenes.FindComponents<BuildingTrigger>().ConvertAll(static area => area.middle).Append(player).ToArray();
        var (place, room) = (player, 0f);
        for (var tries = 0; tries < Tries && room < BoxGap; tries++)
            if (FarmMgr.S.GetPlayerAroundCleanGround(BoxDistance) is var ground && ground != default
                && taken.Min(middle => Vector3.Distance(middle with { Y = ground.Y }, ground)) is var free && free > room && IsSeen(ground))
                (place, room) = (ground, free);
        return place;
    }

    /// <summary>No building or truck stands between the camera and any part of a box there.</summary>
    static bool IsSeen(Vector3 place)
    {
        // Roofs are wider than the walls below.
        const float HalfBox = 0.7f, Eaves = 0.5f, Far = 30;
        if (GameCamMgr.S.mainCam?.Transform is not { } view)
            return true;
        foreach (var side in (ReadOnlySpan<float>)[-HalfBox - Eaves, 0, HalfBox + Eaves])
            if (Physics.RayCast(place + side * view.Right, -view.Forward, Far, 1 << Layers.Building | 1 << Layers.Vehicle, out _))
                return false;
        return true;
    }

    void OnBriefBonusTimerTick()
    {
        var isHidden = FarmMgr.S.IsSubUIOpened();
        if (m_CurDropBox.Exists() && (m_CurDropBox.isVisited || isHidden))
        {
            m_BriefBonusActiveTimer = Timer.S.Post2Really(_ => OnBriefBonusTimerTick(), isHidden ? HiddenSeconds : LookSeconds);
            return;
        }
        // He did not come in time.
        CleanBox();
        Bonus.ResetBonusTimeByOvertime();
    }

    /// <summary>The drop box was taken, or its world ends.</summary>
    public void CleanBox()
    {
        Timer.S.Cancel(m_BriefBonusActiveTimer);
        m_BriefBonusActiveTimer = -1;
        if (m_CurDropBox.Exists())
            m_CurDropBox.Hide();
        m_CurDropBox = null;
    }
}
