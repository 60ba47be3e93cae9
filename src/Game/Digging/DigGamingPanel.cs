/*
 * Shows the state of a dig: depth, stones, gems, oil, recovery time and the tool in use. Clicks
 * are bound in OnUIInit; OnOpen registers for the game's events and then calls several of the same
 * handlers by hand, so the first picture and later changes go through the same code. Totals come
 * from the player's saved dig data and pack, while depth, oil and seconds come from the event
 * arguments. Switching tools goes to the digger's head first, and the panel then shows the new
 * mode.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player sees underground: how deep he got, his stones and his oil, and the tools under his thumb.</summary>
public class DigGamingPanel : AbstractPanel
{
    /// <summary>The player has been here.</summary>
    internal const string FirstPlay = "firstplaydig";

    /// <summary>So much oil is left when the bar begins to warn.</summary>
    const int LowEnergy = 150;

    [Authored] public Button m_BtnChange2Digger = null!, m_BtnChange2Cleaner = null!,
        m_BtnBackHome = null!, m_BtnUpgrade = null!, m_BtnGuide = null!;
    [Authored] public Label m_TxtDistanceShow = null!, m_TxtMineShow = null!, m_TxtRecoverTime = null!, m_TxtGemShow = null!;
    [Authored] public SceneObject m_GoRecoverTime = null!;
    [Authored] public Slider m_SliderOil = null!;

    /// <summary>What is shown only while that tool is used.</summary>
    [Authored] public List<SceneObject> m_GoDiggerShow = null!, m_GoCleanerShow = null!;

    /// <summary>The tools as good as the player owns them.</summary>
    [Authored] public List<Image> m_ImgDigger = null!, m_ImgCleaner = null!;

    readonly RollingNumber m_Stones = new(), m_Gems = new();
    float m_DeepestDis;
    /// <summary>
    /// Tells whether the warning swing is running, so that it starts and stops only when the oil
    /// crosses LowEnergy.
    /// </summary>
    bool isLow;

    static DigData Data => PlayerInfoMgr.data.digData;
    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);

    protected override void OnUIInit()
    {
        base.OnUIInit();
        // Both buttons share one handler, because the direction of the change follows from the
        // head's state and not from the button.
        m_BtnChange2Digger.Clicked.Add(OnClickChange);
        m_BtnChange2Cleaner.Clicked.Add(OnClickChange);
        m_BtnBackHome.Clicked.Add(OnClickBackHome);
        m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
        m_BtnGuide.Clicked.Add(OnClickGuide);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(DigEvt.OnDigDistanceUpdate, OnDistanceUpdate);
        RegisterEvent(DigEvt.OnDigEnergyChange, OnEnergyChange);
        RegisterEvent(DigEvt.OnDigMineUpdate, OnMineChange);
        RegisterEvent(DigEvt.OnDigEnergyTick, OnRemainTimeChange);
        RegisterEvent(DigEvt.OnDigToolChange, (_, _) => ShowTiers());
        RegisterEvent(EventID.OnPackItemStack, (_, _) => m_Gems.RollTo(m_TxtGemShow, Gems));
        ShowTool(cleans: false);
        ShowTiers();
        // The depth begins at the top of the reached floor: digLevel 3 gives (3 - 1) * 20 = 40 m.
        // This call can hide the guide, so the guide's own line must come later.
        OnDistanceUpdate(0, (float)(Data.digLevel - 1) * DigPit.FloorHeight);
        OnEnergyChange(0, Data.diggerEnergy);
        m_Stones.Set(m_TxtMineShow, Data.diggerMineCount);
        m_Gems.Set(m_TxtGemShow, Gems);
        OnRemainTimeChange(0, 0);
        // The key has to be read before the next line writes it, or the guide would not show even
        // on the first visit.
        m_BtnGuide.Object.SetActive(!Preferences.Has(FirstPlay));
        Preferences.Set(FirstPlay, 1);
    }

    void OnDistanceUpdate(int key, params object[] args)
    {
        // Who digs has understood, and the board may lie over the tools.
        if (args.Float(0) > m_DeepestDis)
            m_BtnGuide.Object.SetActive(false);
        // Only the deepest value counts, so climbing back up does not lower the number.
        m_DeepestDis = MathF.Max(m_DeepestDis, args.Float(0));
        m_TxtDistanceShow.Text = FormattableString.Invariant($"{m_DeepestDis:F1} m");
    }

    void OnEnergyChange(int key, params object[] args)
    {
        m_SliderOil.Value = Math.Clamp(args.Int(0) / (float)DigDefine.MAX_ENERGY, 0, 1);
        // The comparison with LowEnergy is made first: 149 is low, 150 is not. Nothing more
        // happens while the answer stays the same.
        if (isLow == args.Int(0) < LowEnergy)
            return;
        isLow = !isLow;
        // A swing stopped midway would leave the bar enlarged, so its scale is put back to one.
        Tweens.Kill(m_SliderOil.Transform);
        m_SliderOil.Transform.LocalScale = Vector3.One;
        if (isLow)
            m_SliderOil.Transform.ScaleTo(1.08f, 0.35f).Looped(swings: true);
    }

    /// <summary>The event also tells of what this visit brought; the player sees all that he has.</summary>
    void OnMineChange(int key, params object[] args) => m_Stones.RollTo(m_TxtMineShow, Data.diggerMineCount);

    void OnRemainTimeChange(int key, params object[] args)
    {
        var seconds = args.Int(0);
        m_GoRecoverTime.SetActive(seconds != 0);
        m_TxtRecoverTime.Text = seconds == 0 ? "" : DateFormatHelper.FormatTime(seconds, false);
    }

    void OnClickChange()
    {
        if (DigGameMgr.here?.diggerHead is not { } head)
            return;
        // The state is read before the change: a head that digs now will clean, and the flag
        // describes the new mode.
        var cleans = head.state == DiggerState.Dig;
        if (cleans)
            head.Change2Cleaner();
        else
            head.Change2Dig();
        ShowTool(cleans);
    }

    void ShowTool(bool cleans)
    {
        m_GoDiggerShow.ForEach(thing => thing.SetActive(!cleans));
        m_GoCleanerShow.ForEach(thing => thing.SetActive(cleans));
        (m_BtnChange2Cleaner.IsInteractable, m_BtnChange2Digger.IsInteractable) = (!cleans, cleans);
    }

    /// <summary>
    /// The pictures arrive through a callback; if none is found, each image keeps the one it has.
    /// </summary>
    void ShowTiers()
    {
        Show($"icon_saw{DiggerHead.TierOf(Data.diggerHeadLevel)}", m_ImgDigger);
        Show($"icon_sucker{DiggerHead.TierOf(Data.cleanerHeadLevel)}", m_ImgCleaner);

        void Show(string picture, List<Image> images) =>
            FindSpriteAsync(picture, found => images.ForEach(image => image.Picture = found ?? image.Picture));
    }

    static void OnClickBackHome() => FarmMgr.S.QuitDigGame(null);
    static void OnClickUpgrade() => UIMgr.S.OpenPanel(UIID.DigUpgradePanel);
    void OnClickGuide() => m_BtnGuide.Object.SetActive(false);

    /// <summary>
    /// With the guide open, the back key only closes it; otherwise it leaves the dig. Either way
    /// the key counts as handled.
    /// </summary>
    protected override int OnBackKeyDown()
    {
        if (m_BtnGuide.Object.IsSelfActive)
            OnClickGuide();
        else
            OnClickBackHome();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
