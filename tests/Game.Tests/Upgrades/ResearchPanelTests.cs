/*
 * Plays the research page with real taps: choosing a project, paying, boosting, waiting and
 * reading the texts. The constructor restarts the game with the needed buildings, raises the star
 * level, gives 1000 gems and then opens the tab, so each test begins with the same page and purse.
 * Research is the record behind the page; when a test changes it directly, it calls DoUpdate on
 * the node so that the page shows the change. The tests compare the record, the purse and the
 * labels, since the three have to agree.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ResearchPanelTests : PaidPanelTest
{
    const int First = 101, Next = 102, Last = 103, Other = 201, ForPlaners = 401;

    readonly ResearchPanel panel;

    public ResearchPanelTests()
    {
        Own(101, 1001, 2001, 10011, 2101);
        // Own restarts the game, so experience and gems are given after it. They come before the
        // tab is opened, so the page starts with them.
        while (Maps.GetMapStarLevel(0) < 3)
            Maps.mapStarData.AddMapExp(10, 0);
        Give(1000, ItemTypeEnum.Gem);
        panel = OpenTab<ResearchPanel>(BottomMenuType.Research, UIID.ResearchPanel);
    }

    static ResearchItemRecorder Research => WorldInfoMgr.data.researchData.itemData;

    /// <summary>
    /// Finds a node by its row in the table, which works as long as the nodes are built in table
    /// order. An id that is not in the table gives -1 and throws.
    /// </summary>
    ResearchPanelItem Node(int project) =>
        panel.m_TranItemRoot.Object.GetAllBelow<ResearchPanelItem>()[TDResearchConfTable.dataList.FindIndex(row => row.id == project)];

    [Fact]
    public void A_project_is_paid_once_takes_its_time_and_opens_the_next()
    {
        Assert.Equal(("Cleaner Cuts", "???"), (panel.m_TxtCurName.Text, Node(Next).m_TxtNameGray.Text));
        Give(9, ItemTypeEnum.AdTicket);
        Tap(panel.m_BtnResearch, times: 3);
        // Three taps start one project and take 10 gems once. The first second is already running,
        // so the clock shows 59.
        Assert.Equal((First, 990, "00:00:59"), (Research.currentItem, Has(ItemTypeEnum.Gem), panel.m_TxtProgress.Text));
        Play(30);
        // The bar goes by whole seconds like the clock: 60 - 29 = 31 of 60.
        Assert.Equal(("00:00:29", 31 / 60f), (panel.m_TxtProgress.Text, panel.m_ImgProgress.Value));
        Play(32);
        Assert.True(Research.IsResearchDone(First));
        Assert.Equal(("Done", true), (panel.m_TxtGemCost.Text, panel.m_GoFinished.IsActive));

        Tap(Node(Next).m_BtnClick);
        Assert.Equal("Costs (time) 10m  (gem) 25", panel.m_TxtGemCost.Text);
        Tap(panel.m_BtnResearch);
        Play(1);
        Tap(panel.m_BtnBoost, times: 5);
        // Five taps use three tickets, 9 - 3 = 6, then the limit of the project stops them and the
        // reason is shown.
        Assert.Equal((6, "No more boosts for this project"), (Has(ItemTypeEnum.AdTicket), panel.m_TxtDisableReason.Text));
        // Three boosts of 120 s bring 600 s down to 240. The few seconds below that allow for Play
        // and the taps.
        Assert.InRange(Research.GetTimeLeft(), 235, 240);
    }

    [Fact]
    public void While_one_project_is_under_way_a_note_tells_of_another()
    {
        Tap(panel.m_BtnResearch);
        Research.ForceAddItem(Next);
        Node(Next).DoUpdate();
        Tap(Node(Next).m_BtnClick);
        // The note names the project that is running, while the page shows the chosen one, which
        // is done.
        Assert.Equal((true, "Cleaner Cuts", First), (panel.m_ObjNote.IsActive, panel.m_TxtNoteName.Text, Research.currentItem));
        Assert.EndsWith("Done", panel.m_TxtNote.Text);
        Tap(Node(First).m_BtnClick);
        Assert.False(panel.m_ObjNote.IsActive);

        Research.ForceAddItem(ForPlaners);
        Node(ForPlaners).DoUpdate();
        Tap(Node(ForPlaners).m_BtnClick);
        Play(0.5);
        var note = panel.m_ObjNote.RectTransform;
        var tab = ((BottomBarPanel)UIMgr.S.FindPanel(UIID.BottomBarPanel)!).m_LstBotBtns[0].RectTransform;
        // The lower edge of the note has to lie above the upper edge of the tabs; the text is the
        // message if it does not.
        Assert.True(note.ToScreen(note.Rect.Low).Y > tab.ToScreen(tab.Rect.High).Y, "The tabs hide it");
    }

    [Fact]
    public void A_finished_project_is_shown_also_where_its_machine_is_missing()
    {
        Research.ForceAddItem(ForPlaners);
        Node(ForPlaners).DoUpdate();
        Assert.Equal(("Silk Finish", true, false),
            (Node(ForPlaners).m_TxtName.Text, Node(ForPlaners).m_ImgIcon.Object.IsActive, Node(ForPlaners).m_ImgLock.Object.IsActive));
    }

    [Fact]
    public void The_counters_of_a_page_run_to_the_new_amount_and_the_button_knows_it()
    {
        Assert.Equal(("1K", true), (panel.m_TxtGems.Text, panel.m_BtnResearch.IsInteractable));
        PackMgr.S.AddPlayerItem(-991, ItemTypeEnum.Gem);
        Play(0.2);
        // The label counts down from 1000 to 9 and is caught on the way. In this range no unit is
        // added to the number, so it can be parsed.
        Assert.InRange(int.Parse(panel.m_TxtGems.Text), 10, 990);
        Play(0.4);
        Assert.Equal(("9", false), (panel.m_TxtGems.Text, panel.m_BtnResearch.IsInteractable));
        PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Gem);
        // The project costs 10 gems: 9 lock the button, and the tenth frees it at once, without
        // waiting for the counter.
        Assert.Equal((true, ""), (panel.m_BtnResearch.IsInteractable, panel.m_TxtDisableReason.Text));
    }

    [Fact]
    public void A_project_whose_time_ran_out_while_the_computer_slept_is_not_lost_to_the_next()
    {
        // Last needs these two projects before it can be started.
        Research.ForceAddItem(First);
        Research.ForceAddItem(Next);
        Research.DoItemResearch(Other, 600, 3);
        Play(1);
        Clock.ShiftCalendar(TimeSpan.FromHours(1));
        Tap(Node(Last).m_BtnClick);
        Play(0.6);
        Assert.Equal(Other, Research.currentItem);
        // Other has run out but is still the current project. The tap must finish it before Last
        // takes its place, or Other would be missing from the list; then it takes 50 gems, 1000 -
        // 50 = 950.
        Tap(panel.m_BtnResearch);
        Assert.Equal([First, Next, Other], Research.lstItems);
        Assert.Equal((Last, 950), (Research.currentItem, Has(ItemTypeEnum.Gem)));
    }
}
