/*
 * Shows one building site and lets the player build there. OnPanelOpen keeps the record it is
 * given and starts loading the icon, then UpdatePanelInfo fills the texts and the button from the
 * record's configuration. A change of the town's stock runs UpdatePanelInfo again, so the button
 * opens as soon as the last need is met. A click hands the record's id to HometownMgr.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A site of the hometown: what its building will bring, and what it takes. Argument: its record.</summary>
public class HometownUnlockPanel : FeaturePanel
{
    static readonly Vector4 ready = Colors.Of(0x286411), missing = Colors.Of(0x555555);

    [Authored] public Label m_TxtTitle = null!, m_TxtReward = null!, m_TxtNeed = null!, m_TxtBuild = null!;
    [Authored] public Image m_ImgIcon = null!;
    [Authored] public Button m_BtnBuild = null!;

    readonly LatePicture m_Icon = new();
    HometownBuildingInfoRecorder? m_Data;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBuild.Clicked.Add(OnClickBuild);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        // The trucks of the main world go on bringing wood.
        RegisterEvent(EventID.OnHometownResUpdated, OnHometownResUpdated);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // Without a record as first argument the panel keeps what it showed before.
        if (args is not [HometownBuildingInfoRecorder building, ..])
            return;
        m_Data = building;
        if (building.GetConf() is { } conf)
            FindSpriteAsync(conf.icon, m_Icon.For(m_ImgIcon));
        UpdatePanelInfo();
    }

    void OnHometownResUpdated(int key, params object[] args) => UpdatePanelInfo();

    public void UpdatePanelInfo()
    {
        // A stock event may come before there is a record or where it has no configuration; then
        // nothing is drawn.
        if (m_Data?.GetConf() is not { } conf)
            return;
        m_TxtTitle.Text = TDLanguageTable.Get(conf.name);
        var icon = conf.rewardType == ItemTypeEnum.Coin ? "(coin)" : "(gem)";
        m_TxtReward.Text = $"{icon} {Units.PerHour(LongToShortHelper.Long2ShortStr(conf.amountPerHour))}";
        // One missing need is enough to close the button. With 12 in stock of type 3 and 20
        // needed, " (3) 20" is added in red and isSufficient stays false from then on. Without
        // needs the text is empty and the button open.
        var (needs, isSufficient) = ("", true);
        foreach (var need in conf.unlockNeeds)
        {
            var line = $"({(int)need.m_Type}) {need.m_Need}";
            var isThere = HometownInfoMgr.data.resData.GetItemCount((int)need.m_Type) >= need.m_Need;
            needs += isThere ? $" {line}" : $" <color=#DE1111>{line}</color>";
            isSufficient &= isThere;
        }
        m_TxtNeed.Text = needs;
        m_BtnBuild.IsInteractable = isSufficient;
        m_TxtBuild.Color = isSufficient ? ready : missing;
    }

    void OnClickBuild()
    {
        // The town pays only if it has everything.
        if (m_Data != null)
            HometownMgr.S.Try2UnlockBuilding(m_Data.id);
        HideSelfWithAnim();
    }
}
