using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The way to the hometown and back. It stands far away from the main world, which goes on meanwhile; its panel lies over it.
public sealed partial class HometownMgr
{
    const float CurtainSeconds = 0.8f;

    static readonly Vector3 place = new(-1000, 0, 1000);

    /// <summary>From there all buildings are seen with what hangs over them, if the picture is wide enough.</summary>
    static readonly Vector3 middle = place + new Vector3(-1.1f, 0, 2);
    const float Width = 26;

    /// <summary>Those of the town that is shown.</summary>
    readonly Dictionary<int, HometownBuildingCtrller> m_DictBuildings = [];
    SceneObject? m_ObjRootHometown;

    static HometownPanel? Panel => UIMgr.S.FindPanel(UIID.HometownPanel) as HometownPanel;

    public void MoveToHometown()
    {
        if (m_Timer > 0)
            UIMgr.S.OpenPanel(UIID.HometownPanel);
        else
            Log.e(">>>>>>> hometown loaded failed");
    }

    /// <summary>The panel of the hometown has opened: the town comes behind the curtain.</summary>
    public void SetHometown(SceneObject? root)
    {
        if (root == null)
            return;
        // Till the curtain has closed, one still sees the world and its own counters and tabs.
        var group = root.GetOrAdd<CanvasGroup>();
        group.Alpha = 0;
        UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)(() =>
        {
            group.Alpha = 1;
            AddressableResMgr.S.InstantiateAsync("Hometown", Arrive);
        }));
        GameReports.Send(Define.EVENT_ENTERHT);
    }

    void Arrive(SceneObject? town, bool isSuccess)
    {
        if (town == null || Panel is not { } panel)
        {
            // It cannot be shown, or is no longer wanted.
            town?.Destroy();
            Leave();
            return;
        }
        m_ObjRootHometown = town;
        town.Transform.Position = place;
        foreach (var building in town.GetAllBelow<HometownBuildingCtrller>(includeInactive: true))
        {
            building.LoadData();
            m_DictBuildings[building.index] = building;
        }
        GameCamMgr.S.SetCustomPos(middle, 0, Width);
        UIMgr.S.ClosePanelAsUIID(UIID.BottomBarPanel);
        CheckBuildingState(panel);
        OpenCurtainSoon();
    }

    static void OpenCurtainSoon() => FarmMgr.S.CallWithDelay(() => EventSystem.S.Send(EventID.OnSceneLoaded), CurtainSeconds);

    /// <summary>Asks the panel to show over each building what it has ready.</summary>
    public void CheckBuildingState(HometownPanel panel)
    {
        for (var i = (dataSO?.buildConfs.Count ?? 0) - 1; i >= 0; i--)
            if (dataSO!.buildConfs[i] is var conf && m_DictBuildings.TryGetValue(conf.id, out var building))
                panel.SetBuildItem(conf.id, building.Transform, conf.offsets.X);
    }

    public void BackToMainGame() => UIMgr.S.OpenTopPanel(UIID.CrossPanel, null, (Action)Leave);

    void Leave()
    {
        UIMgr.S.ClosePanelAsUIID(UIID.HometownPanel);
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
        GameCamMgr.S.SetDefaultTarget(null);
        m_DictBuildings.Clear();
        m_ObjRootHometown?.Destroy();
        m_ObjRootHometown = null;
        OpenCurtainSoon();
    }
}
