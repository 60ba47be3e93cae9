/*
 * Shows the player's level, strengths, equipment and chests, and lets him open a chest or go to a
 * duel. OnPanelOpen brings the data up to date and draws everything; later the events registered
 * in OnOpen redraw what has changed. A tap on the box goes through OnClickOpenChest to the routine
 * OpenBox, which plays the animation and opens BattleEquipChangePanel with the find. Meanwhile
 * m_OpenLock holds back further openings, the duel, leaving and ShowBox. The state lies in
 * BattleInfoMgr.data and LumberBattleMgr, so the labels are only as fresh as the last redraw.
 */
using System.Collections;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The home of the lumber battle: a chest to open, around it what the player wears, and the ways to ranking and duel.</summary>
[CoversWorld]
public class BattleInventoryPanel : FeaturePanel
{
    /// <summary>So many chests make a beginner ready for his first duel.</summary>
    const int FirstChests = 6;
    /// <summary>
    /// HintHeight is added to a world position, RiseHeight to a local one, so the two are not on
    /// the same scale.
    /// </summary>
    const float HintHeight = 0.5f, RiseHeight = 50, RiseSeconds = 0.8f;

    [Authored] public GamingPropertyItem m_ItemCoins = null!, m_ItemGems = null!, m_ItemTickets = null!;
    [Authored] public Label m_TxtLvl = null!, m_TxtProgress = null!;
    [Authored] public Slider m_ImgFillSlider = null!;
    [Authored] public Label m_TxtAttrStr = null!, m_TxtAttrSta = null!, m_TxtAttrDex = null!;
    [Authored] public Label m_TxtAttrCrit = null!, m_TxtAttrRec = null!, m_TxtAttrBoost = null!;
    [Authored] public Label m_TxtTokens = null!, m_TxtChestLvl = null!, m_TxtChestNum = null!;
    [Authored] public SceneObject m_ObjHint = null!;
    [Authored] public Label m_TxtHint = null!;
    [Authored] public Button m_BtnGetChest = null!, m_BtnUpChest = null!, m_BtnOpenChest = null!, m_BtnBox = null!;
    [Authored] public Image m_ImgChestIcon = null!;
    [Authored] public PuppetGraphic m_BoxAnim = null!;
    [Authored] public Button m_BtnBattle = null!;
    [Authored] public SceneObject m_GoBattleBg = null!;
    [Authored] public Button m_BtnRank = null!;
    [Authored] public SceneObject m_ObjLevelUp = null!;
    /// <summary>
    /// Ordered by part: the slot at index i stands for part i + 1.
    /// </summary>
    [Authored] public BattleInventoryItem[] m_Items = null!;

    readonly LatePicture m_Found = new();
    /// <summary>
    /// The resting height of the level-up words, from which each rise starts.
    /// </summary>
    float m_OriginLvlUpY;

    /// <summary>A chest is being opened.</summary>
    bool m_OpenLock;

    /// <summary>The button that opens chests.</summary>
    public RectTransform trsBox => m_BtnOpenChest.RectTransform;

    /// <summary>Not while a chest is being opened: its find would never be seen.</summary>
    protected override bool canLeave => base.canLeave && !m_OpenLock;

    static BattleData Data => BattleInfoMgr.data;
    static BattleChestData Chests => Data.chestData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBattle.Clicked.Add(OnClickBattle);
        m_BtnOpenChest.Clicked.Add(OnClickOpenChest);
        m_BtnBox.Clicked.Add(OnClickOpenChest);
        m_BtnRank.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.BattleRankPanel));
        m_BtnGetChest.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.BattleGetChestPanel));
        m_BtnUpChest.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.BattleChestUpPanel));
        m_ObjHint.SetActive(true);
        // The hint stays active but has no size; a tap on a locked slot scales it up, and a tween
        // takes it back to 0.
        m_ObjHint.Transform.LocalScale = default;
        // Has to be read before the first rise, which moves the words away from here.
        m_OriginLvlUpY = m_ObjLevelUp.Transform.LocalPosition.Y;
        m_ObjLevelUp.SetActive(false);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnBattlePlayerLvlUp, OnBattlePlayerLvlUp);
        RegisterEvent(EventID.OnClickBattleEquipItem, OnClickBattleEquipItem);
        RegisterEvent(EventID.OnBattleEquipChanged, OnBattleEquipChanged);
        RegisterEvent(EventID.OnBattleEquipDestroyed, OnBattleEquipDestroyed);
        RegisterEvent(EventID.OnBattleChestTokenUpdate, OnBattleChestTokenUpdate);
        RegisterEvent(EventID.OnBattleChestCountUpdate, (_, _) => ShowChestCount());
        RegisterEvent(EventID.OnBattleStartCanShow, (_, _) => ShowBattleButton());
        GamingPropertyItem.ShowPurse(this, m_ItemCoins, m_ItemGems, m_ItemTickets);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // If it were still set from an earlier opening, the box would take no taps and the panel
        // could not be left.
        m_OpenLock = false;
        // These two checks come before the drawing, which reads the chest level and the list of
        // unlocked parts.
        Chests.CheckUpgradeState();
        LumberBattleMgr.S.CheckUnlockPartIds();
        ShowSlots();
        ShowPieces();
        ShowAttributes();
        ShowBox();
    }

    /// <summary>The display stays until then: the bare world would flash up.</summary>
    protected override void OnLateFrame()
    {
        if (isSeen)
            UIMgr.S.ClosePanelAsUIID(UIID.GamingPanel);
    }

    /// <summary>The player has left a find without a decision. What comes out of the box right now shows itself.</summary>
    protected override void OnPanelShowComplete()
    {
        base.OnPanelShowComplete();
        if (Chests.found != null && !m_OpenLock)
            ShowFind();
    }

    void ShowSlots()
    {
        // Parts count from 1, the array from 0.
        for (var i = 0; i < m_Items.Length; i++)
            m_Items[i].SetInfo(this, LumberBattleMgr.S.lstUnlockParts.Contains(i + 1), i + 1);
    }

    void ShowPieces()
    {
        m_TxtChestLvl.Text = TDLanguageTable.GetFormat("Unit_Level", Chests.chestLevel);
        m_TxtTokens.Text = LongToShortHelper.Long2ShortStr(Chests.chestPiece);
        ShowLevel();
    }

    void ShowLevel()
    {
        m_TxtLvl.Text = TDLanguageTable.GetFormat("Unit_Level", Data.playerLvl);
        // A level without a row, or one that needs nothing, counts as the end: the text is empty
        // and the bar full. With 30 of 120 the bar stands at 0.25.
        var need = TDBattlePlayerExpConfTable.GetData(Data.playerLvl)?.needExp ?? 0;
        m_TxtProgress.Text = need > 0 ? $"{Data.playerExp}/{need}" : "";
        m_ImgFillSlider.Value = need > 0 ? Data.playerExp / (float)need : 1;
    }

    void ShowChestCount()
    {
        m_TxtChestNum.Text = $"{Chests.chestCount}";
        // More chests are offered only when none is left and no find waits, since a waiting find
        // has to be decided first.
        m_BtnGetChest.Object.SetActive(Chests.chestCount <= 0 && Chests.found == null);
        ShowBattleButton();
    }

    void ShowBattleButton()
    {
        // Six opened chests are enough, and the stored key shows the button even before that.
        // ShowChestCount comes by here too, so the button can appear right after the sixth chest.
        var isReady = Chests.chestOpenCount >= FirstChests || Preferences.Has(Define.KEY_SHOW_BATTLE_START);
        m_BtnBattle.Object.SetActive(isReady);
        m_GoBattleBg.SetActive(isReady);
    }

    void ShowAttributes()
    {
        var attributes = LumberBattleMgr.S.playerAttr;
        m_TxtAttrStr.Text = $"{attributes.str}";
        m_TxtAttrSta.Text = $"{attributes.sta}";
        m_TxtAttrDex.Text = $"{attributes.dex}";
        m_TxtAttrCrit.Text = Percent(attributes.critRatio);
        m_TxtAttrRec.Text = Percent(attributes.recRatio);
        m_TxtAttrBoost.Text = Percent(attributes.boostRatio);

        // 0.125 becomes 12.5%.
        static string Percent(float ratio) => $"{ratio * 100:N1}%";
    }

    void OnClickBattleEquipItem(int key, params object[] args)
    {
        var part = args.Int(0);
        // Only a locked part with nothing worn gets a hint, and only if the table knows its
        // conditions.
        var isOpen = LumberBattleMgr.S.lstUnlockParts.Contains(part) || Data.equipmentData.GetPartEquipment(part) != null;
        if (isOpen || TDBattleEquipUnlockConfTable.GetData(part) is not { } conf)
            return;
        var hint = m_ObjHint.Transform;
        // A hint from an earlier tap may still be waiting to shrink; left running, that tween
        // would shrink the new one too early.
        Tweens.Kill(hint);
        hint.LocalScale = Vector3.One;
        hint.Position = ChestRewardPanel.MiddleOf(m_Items[part - 1].RectTransform) + new Vector3(0, HintHeight, 0);
        m_TxtHint.Text = TDLanguageTable.GetFormat("new_unlock_tip", TDLanguageTable.Get($"Map_worldname{conf.mapId}"), conf.agreementId);
        // Stays at full size for 1.5 s, then shrinks within 0.25 s.
        hint.ScaleTo(0, 0.25f).Delayed(1.5f).Eased(Ease.OutQuad);
    }

    void OnClickOpenChest()
    {
        if (m_OpenLock || isLeaving)
            return;
        // The order matters: a waiting find is shown again before another chest is touched, so no
        // second find comes on top of it. Even with chests left, OpenChest can return null, and
        // then nothing happens.
        if (Chests.found != null)
            ShowFind();
        else if (Chests.chestCount < 1)
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Match_nochest"));
        else if (LumberBattleMgr.S.OpenChest() is { } found)
            StartRoutine(OpenBox(found));
    }

    /// <summary>
    /// Takes about 1.2 s: 0.6 until the icon springs up, 0.2 until the window opens, and 0.4 more
    /// before the lock is lifted.
    /// </summary>
    IEnumerator OpenBox(BattleEquipmentInfoRecorder found)
    {
        // Set before the first wait, so a second tap in the same frame is already turned down.
        m_OpenLock = true;
        BattleInventoryItem.ShowIcon(this, found, m_Found, m_ImgChestIcon);
        m_BoxAnim.PlayUIAnim("open", false, () => m_BoxAnim.PlayUIAnim("idle1", true));
        AudioMgr.S.PlaySound(AudioID.AUDIO_LOOT);
        // Called directly, because ShowBox does nothing while the lock is set.
        ShowChestCount();
        yield return Wait.Seconds(0.6f);
        m_ImgChestIcon.Object.SetActive(true);
        m_ImgChestIcon.Transform.SpringUp(0.2f);
        yield return Wait.Seconds(0.2f);
        ShowFind();
        yield return Wait.Seconds(0.4f);
        // Must come before ShowBox, which would otherwise return at once. If the player decides
        // during the last 0.4 s, the redraw asked for by the event is skipped, and this call makes
        // up for it.
        m_OpenLock = false;
        ShowBox();
    }

    static void ShowFind() => UIMgr.S.OpenPanel(UIID.BattleEquipChangePanel, Chests.found!);

    /// <summary>Better chests look better. It is open as long as something lies in it that the player has not decided about.</summary>
    void ShowBox()
    {
        // Events arrive here during an opening as well; a redraw then would replace the running
        // animation and hide or show the icon too early.
        if (m_OpenLock)
            return;
        var skin = $"{Chests.chestLevel}";
        // The chest level is itself the name of the skin, so each level that can be reached needs
        // a skin of that name.
        if (m_BoxAnim.Skin != skin)
            m_BoxAnim.ChangeUISkin(skin);
        m_BoxAnim.PlayUIAnim(Chests.found == null ? "idle0" : "idle1", true);
        m_ImgChestIcon.Object.SetActive(Chests.found != null);
        if (Chests.found is { } found)
            BattleInventoryItem.ShowIcon(this, found, m_Found, m_ImgChestIcon);
        ShowChestCount();
    }

    /// <summary>
    /// The box is redrawn along with the numbers, as its skin depends on the chest level.
    /// </summary>
    void OnBattleChestTokenUpdate(int key, params object[] args)
    {
        ShowPieces();
        ShowBox();
    }

    void OnBattleEquipDestroyed(int key, params object[] args)
    {
        ShowPieces();
        ShowBox();
    }

    /// <summary>
    /// What is worn has changed, so slots and strengths are drawn too, which the two handlers above
    /// leave out.
    /// </summary>
    void OnBattleEquipChanged(int key, params object[] args)
    {
        ShowSlots();
        ShowPieces();
        ShowAttributes();
        ShowBox();
    }

    /// <summary>What equipment was worth rises out of the chest.</summary>
    public void ShowBrokenUp(int experience, int pieces)
    {
        // Experience and pieces start on opposite sides of the middle, so they do not cover each
        // other. Without experience only the pieces rise, even if they are 0.
        var place = ChestRewardPanel.MiddleOf(trsBox);
        if (experience > 0)
            WorldTopUIPanel.S.ShowBattleChestExp(place + WorldTopUIPanel.Aside(1), $"+{experience}");
        WorldTopUIPanel.S.ShowBattleChestCoin(place + WorldTopUIPanel.Aside(-1), $"+{pieces}");
    }

    void OnBattlePlayerLvlUp(int key, params object[] args)
    {
        var words = m_ObjLevelUp.Transform;
        // A second level-up may come during the rise. Stopping the old tween and going back to the
        // stored height keeps the words from climbing 50 higher each time.
        Tweens.Kill(words);
        words.SetLocalY(m_OriginLvlUpY);
        m_ObjLevelUp.SetActive(true);
        words.MoveLocalYTo(m_OriginLvlUpY + RiseHeight, RiseSeconds).OnComplete(() => m_ObjLevelUp.SetActive(false));
        AudioMgr.S.PlaySound(AudioID.AUDIO_LEVELUP);
    }

    void OnClickBattle()
    {
        // A duel started during an opening would cut off the show of the find.
        if (!m_OpenLock && !isLeaving)
            LumberBattleMgr.S.LoadBattleGround();
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        UIMgr.S.OpenPanel(UIID.BottomBarPanel);
    }
}
