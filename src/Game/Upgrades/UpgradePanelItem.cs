using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A row of the upgrade panel: one thing that can be improved.</summary>
public class UpgradePanelItem : SceneComponent
{
    const float FreeUpgradePause = 5;

    static readonly Vector4 wordOn = Colors.Of(0x286411), wordAd = Colors.Of(0x3D2958), wordOff = Colors.Of(0x555555);

    [Authored] public Image m_Icon = null!;
    [Authored] public Label m_TxtLv = null!, m_TxtName = null!, m_TxtDesc = null!, m_TxtHint = null!;
    [Authored] public Button m_BtnUpgrade = null!;
    [Authored] public Label m_TxtBtnDes = null!, m_TxtCost = null!;
    /// <summary>What lies on the button while an ad pays, and while the player cannot pay.</summary>
    [Authored] public SceneObject m_ImgFreeUp = null!, m_GoUnable = null!;
    /// <summary>Hangs below the button while an ad pays, so that the player can save for it all the same.</summary>
    [Authored] public SceneObject m_GoPrice = null!;
    [Authored] public Label m_TxtPrice = null!;
    [Authored] public SceneObject m_GoMax = null!;
    [Authored] public StarExpItem m_StarExpShow = null!;
    [Authored] public SpiralSparks m_PSUp = null!;

    readonly EventRegisterHelper m_Events = new(EventSystem.S);
    readonly LatePicture m_Picture = new();
    TDUpgradeConf? m_Conf;
    AbstractUpgradeHandler? m_Handler;
    int m_BuildingId;
    UpgradeBtnType m_UpBtnType;
    PriceOrAd m_Offer = new();

    protected override void OnEnabled()
    {
        m_BtnUpgrade.Clicked.Add(OnClickUpgrade);
        m_Events.Register(EventID.OnPackItemStack, OnPackItemUpdate);
        foreach (var news in (EventID[])[EventID.OnFreqAdLocked,
            EventID.OnUpgradeInfo, EventID.OnAddedUpgradeItem, EventID.OnBuildingRetrofit])
            m_Events.Register(news, OnUpgradeItems);
    }

    protected override void OnDisabled()
    {
        m_BtnUpgrade.Clicked.Remove(OnClickUpgrade);
        m_Events.UnRegisterAll();
    }

    /// <param name="panel">Finds the picture.</param>
    public void SetInfo(int upgradeId, int buildingId, UpgradePanel panel)
    {
        (m_Conf, m_BuildingId, m_Offer) = (TDUpgradeConfTable.GetData(upgradeId), buildingId, new());
        m_Handler = WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(upgradeId);
        // The first steps of the game find it by this name.
        Object.Name = $"{upgradeId}";
        panel.FindSpriteAsync(m_Conf?.upgradeIcon ?? "", m_Picture.For(m_Icon));
        m_TxtHint.Transform.Parent!.Object.SetActive(false);
        m_StarExpShow.SetExp(m_Conf?.upgradeExp ?? 0);
        ShowUpgradeInfo();
    }

    void OnUpgradeItems(int key, params object[] args) => ShowUpgradeInfo();

    void OnPackItemUpdate(int key, params object[] args)
    {
        if ((int)PackMgr.ChangedOfPlayer(args) == m_Handler?.GetUpgradeCostType())
            CheckBtnState();
    }

    void ShowUpgradeInfo()
    {
        if (m_Conf == null || m_Handler == null)
            return;
        m_TxtLv.Text = TDLanguageTable.GetFormat("Unit_Level", m_Handler.GetCurrentLevel());
        // Translations know it by its English words.
        m_TxtName.Text = TDLanguageTable.TryGet(m_Conf.des, out var title) ? title : m_Conf.des;
        m_TxtDesc.Text = IsIdle(m_Conf.id) ? TDLanguageTable.Get("Upgrade_memberspd") : m_Handler.GetUpgradeDesc();
        if (AreWaiting(m_Conf.id))
            m_TxtDesc.Text += $"\n<color=#D0563C>{TDLanguageTable.Get("Upgrade_idle")}</color>";
        CheckBtnState();
    }

    /// <summary>A member's own speed, which his boots do not change.</summary>
    static bool IsIdle(int upgradeId) =>
        IapRewardMgr.S.IsSubscribed && upgradeId == TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID)?.spdUpId;

    /// <summary>More carriers, or larger packs, would bring nothing now.</summary>
    bool AreWaiting(int upgradeId) => TDFactoryConfTable.Find(m_BuildingId) is { } line
        && (line.workerCountUpId == upgradeId || line.workerPackUpId == upgradeId)
        && !m_Handler!.IsLevelMax() && FarmMgr.S.GetAcitveBuilding(m_BuildingId) is FactoryBuildingCtrller { areCarriersWaiting: true };

    void CheckBtnState()
    {
        var isMax = m_Handler!.IsLevelMax();
        m_BtnUpgrade.Object.SetActive(!isMax);
        m_GoMax.SetActive(isMax);
        if (isMax)
        {
            m_UpBtnType = UpgradeBtnType.Max;
            return;
        }
        var canPay = m_Handler.CheckUpgradeCost(false);
        m_UpBtnType = !canPay && AdsPlayMgr.S.IsRewardReady() && BonusMgr.S.IsPriceInLimitBonus(m_Handler)
            ? UpgradeBtnType.Ad : UpgradeBtnType.Item;
        var isForAd = m_UpBtnType == UpgradeBtnType.Ad;
        var isOn = isForAd ? !AdsPlayMgr.S.isFreqRewardAdLocked : canPay;
        m_Offer.Show(isForAd && isOn);
        m_TxtBtnDes.Text = TDLanguageTable.Get(m_Handler.buttonText);
        m_TxtPrice.Text = ShowCost();
        m_TxtCost.Text = isForAd ? AdTag + TDLanguageTable.Get("Upgrade_free") : m_TxtPrice.Text;
        // What is too dear can be tapped for the reason.
        (m_BtnUpgrade.IsInteractable, m_BtnUpgrade.LooksOff) = (isOn || !isForAd, !isOn);
        m_GoPrice.SetActive(isForAd);
        m_ImgFreeUp.SetActive(isForAd && isOn);
        m_GoUnable.SetActive(!isOn);
        var dark = !isOn ? wordOff : isForAd ? wordAd : wordOn;
        (m_TxtBtnDes.Rim, m_TxtCost.Rim) = (dark, dark);
    }

    static string AdTag => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket) > 0 ? "(ticket) " : "(ad) ";

    string ShowCost()
    {
        var cost = m_Handler!.GetUpgradeCostVal();
        if (cost <= 0)
            return TDLanguageTable.Get("Upgrade_free");
        return (ItemTypeEnum)m_Handler.GetUpgradeCostType() switch
        {
            ItemTypeEnum.Crystal => "(crystal) ",
            ItemTypeEnum.Gem => "(gem) ",
            ItemTypeEnum.Coin => "(coin) ",
            _ => "",
        } + LongToShortHelper.Long2ShortStr(cost);
    }

    void OnClickUpgrade()
    {
        if (m_Handler == null || m_Handler.IsLevelMax())
            return;
        if (m_Handler.CheckUpgradeCost(false))
            Upgrade(m_Handler, isFree: false);
        else if (m_UpBtnType == UpgradeBtnType.Ad)
        {
            if (!m_Offer.IsMeant)
                return;
            // The row may show something else when the ad is over.
            var upgrade = m_Handler;
            AdsPlayMgr.S.PlayRewardAd("FreeUpgrade", _ =>
            {
                Upgrade(upgrade, isFree: true);
                AdsPlayMgr.S.SetFreqTimer(FreeUpgradePause);
            });
        }
        else
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Need_More"));
    }

    void Upgrade(AbstractUpgradeHandler upgrade, bool isFree)
    {
        upgrade.Upgrade(isFree, isCombine: false);
        if (upgrade != m_Handler || !this.Exists() || !IsActiveAndEnabled)
            return;
        m_PSUp.Play();
        WorldTopUIPanel.S.FlyStarExp(m_StarExpShow.transIcon.Position, m_Conf?.upgradeExp ?? 0);
    }
}

/// <summary>How the next level is paid: with what the player has, or with an ad. Beyond the last one, not at all.</summary>
public enum UpgradeBtnType { Item, Ad, Max }
