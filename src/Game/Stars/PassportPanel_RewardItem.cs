using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The gift of a star level on one of the tracks.</summary>
public class PassportPanel_RewardItem : SceneComponent
{
    [Authored] public Label m_TxtReward = null!;
    [Authored] public Button m_BtnClick = null!;
    [Authored] public Image m_ImgRewardIcon = null!;
    [Authored] public SceneObject m_ImgConfirm = null!, m_ImgMask = null!;

    // While the gift waits, each track has a mark of its own. On the golden one a lock lies over it until the pass is bought.
    [Authored] public Button? m_BtnClick2;
    [Authored] public SceneObject? m_ImgAd, m_ObjStar, m_ImgIap;

    readonly LatePicture m_Icon = new();
    PassportPanel m_Panel = null!;
    PassportType m_Type;
    int m_Lv;
    PassRewardItemConf m_Conf = null!;

    static MapStarData StarData => WorldInfoMgr.data.mapData.mapStarData;

    protected override void OnCreated()
    {
        m_BtnClick.Clicked.Add(OnGetReward);
        m_BtnClick2?.Clicked.Add(OnGetReward);
    }

    public void SetInfo(PassportPanel panel, int level, PassportType track)
    {
        (m_Panel, m_Lv, m_Type) = (panel, level, track);
        var row = TDMapStarLevelTable.GetData(level)!;
        m_Conf = TDMapStarLevelRewardTable.GetData(track switch { PassportType.Free => row.passRewardFree,
            PassportType.Ad => row.passRewardAd, _ => row.passRewardIap })!.rewardInfos[0];
        m_TxtReward.Text = m_Conf.rewardType == SignRewardType.MgrTicket
            ? TDLanguageTable.Get(IapRewardMgr.S.itemConf?.GetProdConfById($"{m_Conf.rewardParam}")?.desc ?? "")
            : "x" + LongToShortHelper.Long2ShortStr(Gifts.AmountOf(m_Conf.rewardType, m_Conf.rewardCount));
        panel.FindSpriteAsync(m_Conf.icon, m_Icon.For(m_ImgRewardIcon));
        ShowState();
    }

    void ShowState()
    {
        var state = StarData.GetCurMapStarData().GetPassportRewardState(m_Lv, m_Type);
        var waits = state == MapStarRewardState.CanGet;
        // Switched off, it keeps its colour: the veil says enough.
        m_BtnClick.IsEnabled = waits;
        m_ImgMask.SetActive(!waits);
        m_ImgConfirm.SetActive(state == MapStarRewardState.Got);
        m_BtnClick2?.Object.SetActive(waits);
        m_ImgAd?.SetActive(waits);
        m_ObjStar?.SetActive(waits);
        m_ImgIap?.SetActive(waits && !StarData.isBuyPassport);
    }

    void OnGetReward()
    {
        // The cell may show another level when the ad is over.
        var (level, gift) = (m_Lv, m_Conf);
        if (m_Type == PassportType.Iap && !StarData.isBuyPassport)
            UIMgr.S.OpenPanel(UIID.BuyPassportPanel);
        else if (m_Type == PassportType.Ad)
            m_Panel.WatchAd(() => Take(level, gift));
        else
            Take(level, gift);
    }

    void Take(int level, PassRewardItemConf gift)
    {
        var stars = StarData.GetCurMapStarData();
        if (stars.GetPassportRewardState(level, m_Type) != MapStarRewardState.CanGet)
            return;
        stars.GetPassportReward(level, m_Type);
        Gifts.Give(gift.rewardType, gift.icon, gift.rewardCount, $"{gift.rewardParam}", "passport");
        ShowState();
    }
}
