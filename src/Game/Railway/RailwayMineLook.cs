using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A mine in the land. It wears the best of the looks below it that its level has reached.</summary>
public class RailwayMineLook : SceneComponent
{
    /// <summary>For each look, the first level that shows it.</summary>
    public static readonly int[] FromLevels = [0, 1, 4, 7];

    [Authored] public int m_Id;

    static int LookOf(RailwayMineItemInfoRecorder mine) => Array.FindLastIndex(FromLevels, level => mine.lvl >= level);

    /// <summary>The same mine in a list.</summary>
    public static string PictureOf(RailwayMineItemInfoRecorder mine) => $"Railway_Mine{mine.id}_{FromLevels[LookOf(mine)]}";

    protected override void OnEnabled()
    {
        EventSystem.S.Register(EventID.OnRailwayMineLvlUp, Show);
        Show(0);
    }

    protected override void OnDisabled() => EventSystem.S.UnRegister(EventID.OnRailwayMineLvlUp, Show);

    void Show(int key, params object[] args)
    {
        var look = LookOf(RailwayInfoMgr.data.mineData.GetItemInfo(m_Id));
        for (var i = 0; i < FromLevels.Length; i++)
            Transform.GetChild(i).Object.SetActive(i == look);
    }
}
