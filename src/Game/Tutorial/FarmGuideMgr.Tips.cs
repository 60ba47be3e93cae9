using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

// What is said to the player. Each tip has an id; only the newest one can be taken down.
public sealed partial class FarmGuideMgr
{
    const int None = 0;

    readonly List<int> m_TipsPool = [];
    int m_TipsIndex;
    /// <summary>That of the place to which the player is led.</summary>
    int m_CurTipsID;
    /// <summary>The one in the box, or on its way there.</summary>
    int shownTip;

    /// <param name="type">A <see cref="GuideTalkType"/>.</param>
    /// <param name="titleType">A <see cref="GuideTipType"/>.</param>
    public int ShowTips(string key, int type, int titleType = 1) =>
        ShowTips(talk => talk.ShowTalk(key, (GuideTalkType)type, (GuideTipType)titleType));

    public int ShowTips(string key, Vector2 yOffset, int type, int titleType = 1) =>
        ShowTips(talk => talk.ShowTalk(key, yOffset, (GuideTalkType)type, (GuideTipType)titleType));

    int ShowTips(Run<GuideTalkPanel> show)
    {
        var id = shownTip = ++m_TipsIndex;
        m_TipsPool.Add(id);
        if (GuideTalkPanel.S is { } panel)
            show(panel);
        else
            UIMgr.S.OpenPanel(UIID.GuideTalkPanel, opened =>
            {
                // It may have been taken down before the panel was there.
                if (shownTip == id)
                    show((GuideTalkPanel)opened);
            });
        return id;
    }

    public void HideTips(int id)
    {
        if (m_TipsPool.Count == 0)
            return;
        if (id == m_TipsPool[^1])
            HideTips();
        else
            m_TipsPool.Remove(id);
    }

    public void HideTips()
    {
        shownTip = None;
        GuideTalkPanel.S?.HideTalk();
    }

    public void FinishStep() => HideTips(m_CurTipsID);
}
