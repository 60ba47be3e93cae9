/*
 * Lists the handlers of one rewarded interface and counts the ads shown for each network. Opening
 * fetches the handlers and sets the number of rows; ListCellRenderder then gives each row's
 * VideoItem its handler and this panel. An item whose ad was shown calls OnValueUpdate, and
 * ShowProcessText turns the counts into a sentence.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>For those who make the game: all units with rewarded ads, what they do, and how many ads each network has shown.</summary>
public sealed class ADVideoPanel : AbstractPanel
{
    const string VIDEO = "Reward0";

    [Authored] public USimpleListView m_ListVideo = null!;
    [Authored] public Label m_ProcessText = null!;
    [Authored] public Button m_ShowProcessButton = null!, m_BackButton = null!;

    readonly Dictionary<string, int> m_ProcessMap = [];
    List<AdHandler> m_ADhandler = [];

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_ShowProcessButton.Clicked.Add(ShowProcessText);
        m_BackButton.Clicked.Add(CloseSelfPanel);
        m_ListVideo.SetCellRenderer(ListCellRenderder);
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        // Must be set before SetDataCount, since the renderer indexes this list. An unknown
        // interface gives an empty list and so no rows.
        m_ADhandler = AdsMgr.S.GetAdInterface(VIDEO)?.GetHandlerList() ?? [];
        m_ListVideo.SetDataCount(m_ADhandler.Count);
    }

    void ListCellRenderder(Transform row, int index) => row.Object.Get<VideoItem>()!.DoInit(m_ADhandler[index], this);

    /// <summary>One more ad of that network.</summary>
    public void OnValueUpdate(string platform)
    {
        // A network that has no entry yet counts from 0, so its first ad stores 1.
        m_ProcessMap[platform] = m_ProcessMap.GetValueOrDefault(platform) + 1;
        Preferences.Set(platform, m_ProcessMap[platform]);
    }

    public void ShowProcessText()
    {
        // One piece for each network, joined without a separator; with counts of 2 and 1 there are
        // two pieces, and the sum below is 3.
        var networks = string.Concat(m_ProcessMap.Select(static shown => $"已经看{shown.Key}平台{shown.Value}个广告"));
        m_ProcessText.Text = m_ProcessMap.Count == 0 ? "您暂时还未观看过广告" : $"恭喜你，{networks}共计观看了{m_ProcessMap.Values.Sum()}个广告";
    }

    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
