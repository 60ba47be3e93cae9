/*
 * Lets the player buy the next star of a machine with gems. OnPanelOpen finds the stars earned and
 * the entry of the next one, then shows the gain in speed and the state of the button. Check names
 * the first thing that stands in the way, and ShowButton turns it into hint and looks. A click
 * checks again before it buys or leads to the research house.
 */
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A machine earns its next star. Argument: the building.</summary>
public class UpgradeRetrofitPanel : FeaturePanel
{
    /// <summary>What the button does.</summary>
    enum ButtonType { Buy, GoToResearch, SpeedTooLow, TooDear, Bought }

    const float FocusSeconds = 2;

    static readonly Vector4 tooDear = new(1, 0.3f, 0.3f, 1);

    [Authored] public Label m_TxtTitle = null!, m_TxtDes = null!, m_TxtHint = null!, m_TxtBtn = null!;
    [Authored] public Button m_BtnBreak = null!;
    [Authored] public StarExpItem m_BreakExpShow = null!;

    /// <summary>The machine as it is, and as it will be.</summary>
    [Authored] public Image m_ImgIcon = null!, m_ImgIconNext = null!;
    [Authored] public SceneObject[] m_ObjStars1 = null!, m_ObjStars2 = null!;

    ResearchUpgadeRecorder? m_Data;
    /// <summary>The next star.</summary>
    TDResearchUpgradeConf? m_Conf;
    /// <summary>
    /// The last result of Check, or Bought, which Buy alone sets.
    /// </summary>
    ButtonType m_BtnType;

    static int StarExp => TDMapStarConstTable.GetData((int)MapExpType.UpstarMachine)?.exp ?? 0;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBreak.Clicked.Add(OnClickBreak);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_BreakExpShow.SetExp(StarExp);
        if (args.Length == 0)
            return;
        var building = args.Int(0);
        m_Data = WorldInfoMgr.data.researchData.GetUpInfo(building);
        var stars = m_Data?.GetCurLvl() ?? 0;
        // Null once there is no further star; the button is then hidden and the rest of the window
        // left as it is.
        m_Conf = TDResearchUpgradeConfTable.GetConfByBuildingId(building, stars + 1);
        m_TxtTitle.Text = TDLanguageTable.Get($"Building_{building}");
        for (var i = 0; i < m_ObjStars1.Length; i++)
        {
            m_ObjStars1[i].SetActive(i < stars);
            // The second row shows one star more: with one star earned, the first row lights one
            // and this one two.
            m_ObjStars2[i].SetActive(i <= stars);
        }
        m_BtnBreak.Object.SetActive(m_Conf != null);
        if (m_Conf == null)
            return;
        FindSpriteAsync(m_Conf.buildIcon, new LatePicture().For(m_ImgIcon));
        FindSpriteAsync(m_Conf.nextBuildIcon, new LatePicture().For(m_ImgIconNext));
        m_ImgIconNext.Transform.Parent!.SpringUp(0.2f, 0.1f);
        // Index stars is the star to be won, the only one that differs between the rows. If the
        // row has no place for it, nothing lands.
        if (stars < m_ObjStars2.Length)
            m_ObjStars2[stars].Transform.Land(0.35f);
        SetDes(stars);
        m_TxtBtn.Text = $"(gem) {m_Conf.cost}";
        ShowButton();
    }

    void SetDes(int stars)
    {
        var now = Upgrade?.GetCurrentValue() ?? 0;
        // prodSpdAdd is the total up to a star, so only the step between two stars is taken off.
        // With 0.5 for the star held and 1.2 for the next, 0.7 is saved, and 3.0 seconds become
        // 2.3. Without an entry for the present star, the total before counts as 0.
        var saved = m_Conf!.prodSpdAdd - (TDResearchUpgradeConfTable.GetConfByBuildingId(m_Conf.buildingId, stars)?.prodSpdAdd ?? 0);
        m_TxtDes.Text =
            $"{TDLanguageTable.Get("Upgrade_efficiency")}: {Units.ExactSeconds(now)}(to){Units.ExactSeconds(now - saved)}";
    }

    /// <summary>
    /// Needs m_Conf. It is null if the map lacks the upgrade: SetDes then reckons from 0, and Check
    /// answers SpeedTooLow.
    /// </summary>
    AbstractUpgradeHandler? Upgrade => WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(m_Conf!.upgradeId);

    void ShowButton()
    {
        m_BtnType = Check();
        m_TxtHint.Text = m_BtnType switch
        {
            ButtonType.GoToResearch => TDLanguageTable.Get("Upgrade_research_tip1"),
            ButtonType.SpeedTooLow => TDLanguageTable.GetFormat("Upgrade_research_tip2", m_Conf!.level),
            _ => "",
        };
        // GoToResearch looks off but can be tapped, since the tap leads somewhere; SpeedTooLow and
        // TooDear cannot.
        m_BtnBreak.IsInteractable = m_BtnType is ButtonType.Buy or ButtonType.GoToResearch;
        m_BtnBreak.LooksOff = m_BtnType != ButtonType.Buy;
        m_TxtBtn.Color = m_BtnType == ButtonType.TooDear ? tooDear : Colors.White;
    }

    /// <summary>
    /// The order matters, as only the first obstacle is reported: with research undone and too few
    /// gems, the player is sent to research. The negated &gt;= also catches a missing upgrade,
    /// whose null level a plain &lt; would let pass.
    /// </summary>
    ButtonType Check() =>
        !WorldInfoMgr.data.researchData.itemData.IsResearchDone(m_Conf!.needResearchId) ? ButtonType.GoToResearch
        : !(Upgrade?.GetCurrentLevel() >= m_Conf.level) ? ButtonType.SpeedTooLow
        : PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem) < m_Conf.cost ? ButtonType.TooDear
        : ButtonType.Buy;

    void OnClickBreak()
    {
        // Bought must be tested before ShowButton, which overwrites m_BtnType with a new result of
        // Check. Otherwise a second tap while the window leaves could buy again.
        if (m_Data == null || m_Conf == null || m_BtnType == ButtonType.Bought)
            return;
        // Research, levels and gems may have changed since it opened.
        ShowButton();
        // If the new check finds another obstacle, nothing is bought and the button already shows
        // the reason.
        if (m_BtnType == ButtonType.Buy)
            Buy();
        else if (m_BtnType == ButtonType.GoToResearch)
            GoToResearch();
    }

    void Buy()
    {
        m_BtnType = ButtonType.Bought;
        m_BtnBreak.IsInteractable = false;
        PackMgr.S.AddPlayerItem(-m_Conf!.cost, ItemTypeEnum.Gem);
        // Comes before the report below, which therefore carries the new number of stars.
        m_Data!.AddUpgradeLvl();
        FarmMgr.S.AddMapExp(MapExpType.UpstarMachine, -1);
        WorldTopUIPanel.S.FlyStarExp(m_BtnBreak.Transform.Position, StarExp);
        HideSelfWithAnim();
        GameReports.Send(Define.EVENT_RETROFIT, ("p_building_id", m_Data.id), ("p_lvl", m_Data.GetCurLvl()));
    }

    void GoToResearch()
    {
        // Nothing may hide the house from the player.
        UIMgr.S.ClosePanelAsUIID(UIID.UpgradePanel);
        UIMgr.S.ClosePanel(this);
        // Until the research guide is finished, an event is sent in place of moving the view to
        // the house.
        if (GuideMgr.S.IsGuideFinish(Define.KEY_RESEARCH_GUIDE_INDEX))
            FarmMgr.S.FocusResearchHouse(0, FocusSeconds);
        else
            EventSystem.S.Send(EventID.OnResearchUpdateTrigger);
    }

    /// <summary>
    /// With both fields null, OnClickBreak ignores a late tap.
    /// </summary>
    protected override void OnClose()
    {
        base.OnClose();
        (m_Data, m_Conf) = (null, null);
    }
}
