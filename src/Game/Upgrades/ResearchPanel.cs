/*
 * Shows the research projects as nodes and one of them on a card, where the player starts it for
 * its price or shortens it by watching an ad. Opening ties the nodes to table rows, selects the
 * first project and starts the timer. Taps on nodes arrive as events. Starting, boosting and
 * finishing change the saved record, whose events lead back to SetCurrentItem and CheckTimer. The
 * card prefers the project under way to the selected one, so m_CurConf and m_CurSelectIndex can
 * mean different projects.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The laboratory: all projects, and the one that is under way or, as long as there is none, the chosen one.</summary>
[CoversWorld]
public class ResearchPanel : PursePanel
{
    const float NoteSeconds = 5, NoteLower = 0.3f, NoteHigher = 1.35f;

    static readonly Vector4 wordOn = Colors.Of(0x653507), wordAd = Colors.Of(0x3D2958), wordOff = Colors.Of(0x555555);

    // The project on top
    [Authored] public Image m_ImgCurItem = null!;
    [Authored] public Label m_TxtCurLvl = null!, m_TxtCurName = null!, m_TxtCurDesc = null!, m_TxtDisableReason = null!;
    [Authored] public SceneObject m_GoFinished = null!;

    // Before it starts
    [Authored] public SceneObject m_GoDesc = null!;
    [Authored] public Label m_TxtGemCost = null!;
    [Authored] public Button m_BtnResearch = null!;
    [Authored] public Label m_TxtResearch = null!, m_TxtResearchCost = null!;

    // While it is under way
    [Authored] public Slider m_ImgProgress = null!;
    [Authored] public Label m_TxtProgress = null!;
    [Authored] public Button m_BtnBoost = null!;
    [Authored] public Label m_TxtBoost = null!, m_TxtBoostDur = null!;
    [Authored] public SceneObject m_GoUnableClick = null!;

    /// <summary>What a tapped project is good for, while the card on top belongs to the one that is under way.</summary>
    [Authored] public SceneObject m_ObjNote = null!;
    [Authored] public Label m_TxtNoteName = null!, m_TxtNote = null!;

    /// <summary>Holds the projects in the order of the table.</summary>
    [Authored] public Transform m_TranItemRoot = null!;

    // They lie on the project that they belong to.
    [Authored] public Image m_ImgSelected = null!;
    [Authored] public SceneObject m_ObjCircleProgress = null!;
    [Authored] public Image m_ImgProgressCircle = null!;

    /// <summary>
    /// By project id. OnClose empties it because OnOpen fills it with Add, which throws on an id
    /// that is still there.
    /// </summary>
    readonly Dictionary<int, ResearchPanelItem> m_DictItems = [];
    readonly LatePicture m_Building = new();
    /// <summary>
    /// A project id, not a position in the list. It stays with the tapped project even while the
    /// card shows another.
    /// </summary>
    int m_CurSelectIndex;
    /// <summary>
    /// The project on the card, on which both buttons act; null after closing or when the table has
    /// no row for the id.
    /// </summary>
    TDResearchConf? m_CurConf;
    int m_ResearchTimer = -1;
    /// <summary>An ad's button takes the place of the one with the price, and the other way round.</summary>
    readonly PriceOrAd m_Offer = new();

    static ResearchItemRecorder Research => WorldInfoMgr.data.researchData.itemData;
    /// <summary>
    /// Both parts are needed: a project whose time is up keeps its id in currentItem until
    /// FinishCurResearch clears it, and no longer counts as under way here.
    /// </summary>
    static bool IsUnderWay => Research.currentItem > 0 && Research.GetTimeLeft() > 0;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnResearch.Clicked.Add(OnClickResearch);
        m_BtnBoost.Clicked.Add(OnClickBoost);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnResearchStart, OnResearchUpdated);
        RegisterEvent(EventID.OnResearchFinish, OnResearchUpdated);
        RegisterEvent(EventID.OnClickResearchItem, OnClickResearchItem);
        RegisterEvent(EventID.OnPackItemStack, OnPurseChanged);
        var nodes = m_TranItemRoot.Object.GetAllBelow<ResearchPanelItem>();
        if (nodes.Count < TDResearchConfTable.count)
            Log.e("{0} has room for {1} of {2} projects", nameof(ResearchPanel), nodes.Count, TDResearchConfTable.count);
        // Nodes and rows are paired by position up to the shorter of the two: 10 nodes and 12 rows
        // leave the last 2 projects without a node.
        for (var i = 0; i < Math.Min(nodes.Count, TDResearchConfTable.count); i++)
        {
            var conf = TDResearchConfTable.dataList[i];
            nodes[i].DoInit(conf, conf.icon, this);
            m_DictItems.Add(conf.id, nodes[i]);
        }
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_ObjNote.SetActive(false);
        if (TDResearchConfTable.count > 0)
            Select(TDResearchConfTable.dataList[0].id);
        CheckTimer();
    }

    protected override void OnClose()
    {
        base.OnClose();
        Timer.S.Cancel(m_ResearchTimer);
        m_ResearchTimer = -1;
        // DoClean takes off the click handler that DoInit adds, so a node that is opened again
        // does not answer one tap twice.
        foreach (var node in m_DictItems.Values)
            node.DoClean();
        m_DictItems.Clear();
        m_CurConf = null;
    }

    void OnClickResearchItem(int key, params object[] args)
    {
        if (args.Length == 0)
            return;
        Select(args.Int(0));
        m_ObjNote.SetActive(false);
        // The card stays with the project under way, so another tapped one is described in the
        // note instead. Tapping the running project itself brings no note.
        if (IsUnderWay && Research.currentItem != m_CurSelectIndex && TDResearchConfTable.GetData(m_CurSelectIndex) is { } project)
            ShowNote(project);
    }

    void ShowNote(TDResearchConf project)
    {
        m_TxtNoteName.Text = TDLanguageTable.Get(project.name);
        m_TxtNote.Text = TDLanguageTable.GetFormat(project.des, project.upgradeLevel) + "\n"
            + (Research.IsResearchDone(project.id) ? TDLanguageTable.Get("Custom_unlocked") : CostOf(project));
        var note = m_ObjNote.RectTransform;
        var place = ChestRewardPanel.MiddleOf(m_DictItems[project.id].RectTransform).Y;
        // Below the last projects the tabs would hide it.
        var isAbove = place < ChestRewardPanel.MiddleOf((RectTransform)m_TranItemRoot).Y;
        // The pivot is the edge that faces the project: 0, the bottom, for a note above it, and 1,
        // the top, for one below. A project at height 2 puts that edge at 3.35 or 1.7.
        note.Pivot = note.Pivot with { Y = isAbove ? 0 : 1 };
        note.Position = note.Position with { Y = isAbove ? place + NoteHigher : place - NoteLower };
        m_ObjNote.SetActive(true);
        note.SpringUp(0.2f).OnComplete(() => note.ScaleTo(0, 0.2f).Delayed(NoteSeconds));
    }

    void Select(int project)
    {
        m_CurSelectIndex = project;
        // Without a node there is nothing to lay the frame on, and the card is left as it was.
        if (!m_DictItems.TryGetValue(project, out var node))
            return;
        m_ImgSelected.Transform.SetParent(node.Transform, keepPlace: false);
        m_ImgSelected.Transform.SiblingIndex = 0;
        SetCurrentItem();
    }

    void OnResearchUpdated(int key, params object[] args)
    {
        // Each node is refreshed, since one finished project can unlock others that have it as a
        // precondition.
        foreach (var node in m_DictItems.Values)
            node.DoUpdate();
        // The finish event carries the id of the project. Celebrate follows DoUpdate, which has
        // just made the finished icon and the full pipe visible.
        if (key == (int)EventID.OnResearchFinish && args.Length > 0)
            m_DictItems.GetValueOrDefault(args.Int(0))?.Celebrate();
        SetCurrentItem();
        CheckTimer();
    }

    void SetCurrentItem()
    {
        // Read once, so that the chosen project and the visible buttons agree even if the time
        // runs out in between.
        var isUnderWay = IsUnderWay;
        m_CurConf = TDResearchConfTable.GetData(isUnderWay ? Research.currentItem : m_CurSelectIndex);
        if (m_CurConf == null)
            return;
        var isDone = Research.IsResearchDone(m_CurConf.id);
        ShowProject(m_CurConf);
        m_TxtCurDesc.Alignment = new(0, isUnderWay ? 1 : 0.5f);
        m_GoFinished.SetActive(isDone);
        m_GoDesc.SetActive(!isUnderWay);
        m_BtnResearch.Object.SetActive(!isUnderWay && !isDone);
        m_ImgProgress.Object.SetActive(isUnderWay);
        m_ObjCircleProgress.SetActive(isUnderWay);
        // Has to go along with the change of buttons, because both click handlers ask
        // m_Offer.IsMeant before they act.
        m_Offer.Show(isUnderWay);
        m_BtnBoost.Object.SetActive(isUnderWay);
        // Emptied here because a finished project sets no reason; the other two cases write their
        // own through Allow.
        m_TxtDisableReason.Text = "";
        if (isUnderWay)
            ShowUnderWay(m_CurConf);
        else if (isDone)
            m_TxtGemCost.Text = TDLanguageTable.Get("Custom_unlocked");
        else
            ShowCost(m_CurConf);
    }

    void ShowProject(TDResearchConf project)
    {
        FindSpriteAsync(project.buildIcon, m_Building.For(m_ImgCurItem));
        m_TxtCurLvl.Text = project.level;
        m_TxtCurName.Text = TDLanguageTable.Get(project.name);
        // Of all buildings of a kind, any will do: their numbers do not matter.
        var need = project.preBuildingId <= 0 ? "" : TDLanguageTable.Get("Research_project_transform")
            + TDLanguageTable.Get($"Building_{project.preBuildingId}").TrimEnd([.. "0123456789 "]) + "\n";
        // A needed building stands on a line of its own before the description, without its
        // number: "Factory 12" becomes "Factory".
        m_TxtCurDesc.Text = need + TDLanguageTable.GetFormat(project.des, project.upgradeLevel);
    }

    void ShowCost(TDResearchConf project)
    {
        var canPay = CanPay(project);
        m_TxtGemCost.Text = $"{TDLanguageTable.Get("Research_project_need")} {CostOf(project)}";
        m_TxtResearchCost.Text = $"(gem) {project.cost}";
        Allow(m_BtnResearch, m_TxtResearch, canPay, "Upgrade_btn_lackgem");
    }

    static string CostOf(TDResearchConf project) =>
        $"(time) {DateFormatHelper.FormatSecOutTwoEx(project.duration, false, false)}  (gem) {project.cost}";

    /// <summary>The train and other things earn while the player looks at a project.</summary>
    void OnPurseChanged(int key, params object[] args)
    {
        // The research button is hidden while a project is under way or done, so its state tells
        // whether a price is on the card.
        if (m_BtnResearch.Object.IsSelfActive && m_CurConf != null)
            ShowCost(m_CurConf);
    }

    /// <summary>
    /// An exact amount is enough: with a cost of 50, a player who has 50 can pay and ends at 0.
    /// </summary>
    static bool CanPay(TDResearchConf project) => PackMgr.S.GetPlayerPackItemCurrent((ItemTypeEnum)project.costType) >= project.cost;

    /// <summary>
    /// Sets the button, the colour of its word and the reason together. The reason label is shared
    /// by both buttons, so the last call decides what it says.
    /// </summary>
    void Allow(Button button, Label word, bool isAllowed, string reason)
    {
        button.IsInteractable = isAllowed;
        (word.Color, word.Rim) = (!isAllowed ? wordOff : button == m_BtnBoost ? wordAd : wordOn, null);
        m_TxtDisableReason.Text = isAllowed ? "" : TDLanguageTable.Get(reason);
    }

    void ShowUnderWay(TDResearchConf project)
    {
        var canHurry = Research.boostLimitCount > 0;
        m_TxtBoost.Text = TDLanguageTable.Get("Research_project_btn_boost");
        m_TxtBoostDur.Text = "-" + DateFormatHelper.FormatSecOutTwoEx(project.boostSec, false, false);
        Allow(m_BtnBoost, m_TxtBoost, canHurry, "Research_project_btn_boostmax");
        m_GoUnableClick.SetActive(!canHurry);
        // The ring belongs to the project under way, which need not be the one with the selection
        // frame.
        if (m_DictItems.TryGetValue(project.id, out var node))
            m_ObjCircleProgress.Transform.SetParent(node.Transform, keepPlace: false);
        ShowProgress(project);
    }

    void ShowProgress(TDResearchConf project)
    {
        // The time left falls below 0 between the end and FinishCurResearch; the clamp keeps the
        // clock at zero and the bar at full.
        var left = Math.Max(0, Research.GetTimeLeft());
        m_TxtProgress.Text = DateFormatHelper.FormatTime(left, true);
        // With 150 of 600 seconds left the share is 450 / 600 = 0.75. Without the cast, integer
        // division would give 0 until the very end.
        m_ImgProgress.Value = m_ImgProgressCircle.FillAmount = (project.duration - left) / (float)project.duration;
    }

    void CheckTimer()
    {
        // Cancelled before a new one is posted, so that a start followed by several boosts does
        // not leave several timers ticking.
        Timer.S.Cancel(m_ResearchTimer);
        m_ResearchTimer = IsUnderWay ? Timer.S.Post2Really(OnTimerTick, 1, -1) : -1;
    }

    void OnTimerTick(int count)
    {
        // Moves only the bar and the clock. The change to a finished card comes with
        // OnResearchFinish, which FinishCurResearch sends when ResearchMgr calls it.
        if (m_CurConf != null && m_CurConf.id == Research.currentItem)
            ShowProgress(m_CurConf);
    }

    void OnClickResearch()
    {
        if (!m_Offer.IsMeant)
            return;
        // One whose time is up may wait for its end for another moment. It is paid for and must not be lost.
        if (!IsUnderWay)
            Research.FinishCurResearch();
        // Checked again at the click, since time, purse and record may have moved on since the
        // card was drawn. A refusal redraws the card and takes no payment.
        if (IsUnderWay || m_CurConf is not { } project || Research.IsResearchDone(project.id) || !CanPay(project))
        {
            SetCurrentItem();
            return;
        }
        PackMgr.S.AddPlayerItem(-project.cost, (ItemTypeEnum)project.costType);
        // Sends OnResearchStart, through which this panel redraws its card and ResearchMgr begins
        // to watch the time.
        Research.DoItemResearch(project.id, project.duration, project.boostLimit);
        GameReports.Send(Define.EVENT_DO_RESEARCH, ("p_id", project.id), ("p_progress_exp", FarmMgr.S.CurExp(DevelopProgressType.Machines)),
            ("p_cur_gem", PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem)));
    }

    void OnClickBoost()
    {
        // The local keeps the project for the ad's callback, as m_CurConf may be another one or
        // null by then.
        if (m_CurConf is not { } project || !m_Offer.IsMeant)
            return;
        if (IsUnderWay && Research.boostLimitCount > 0)
            AdsPlayMgr.S.PlayRewardAd("BoostResearch", _ =>
            {
                // Another one may be under way when the ad is over.
                if (Research.currentItem == project.id)
                    Research.DoBoost(project.boostSec);
            });
        // Reports the tap and not the reward: it is sent without waiting for the ad to end.
        GameReports.Send(Define.EVENT_DO_RESEARCH_BOOST, ("p_id", project.id));
    }
}
