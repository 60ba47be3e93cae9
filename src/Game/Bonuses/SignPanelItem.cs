/*
 * Draws one day of the sign-in window from SignData and passes its clicks to the SignPanel that
 * owns it. SetInfo supplies that panel and the day, so it has to run before a click can be
 * handled; SignPanel calls it again at each redraw.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The gift of one day.</summary>
public class SignPanelItem : SceneComponent
{
    [Authored] public Label m_TxtDays = null!, m_TxtValue = null!;
    [Authored] public Button m_BtnSign = null!, m_BtnSignAgain = null!;
    [Authored] public Label m_TxtSignAgain = null!;

    /// <summary>Shown while it is this day's turn.</summary>
    [Authored] public SceneObject m_ImgCur = null!;
    [Authored] public SceneObject m_GoSigned = null!;

    SignPanel m_Panel = null!;
    int m_Index = -1;

    protected override void OnEnabled()
    {
        // Added here and removed in OnDisabled, so that an item enabled repeatedly still handles a
        // click once.
        m_BtnSign.Clicked.Add(OnClickSign);
        m_BtnSignAgain.Clicked.Add(OnClickAgain);
    }

    protected override void OnDisabled()
    {
        m_BtnSign.Clicked.Remove(OnClickSign);
        m_BtnSignAgain.Clicked.Remove(OnClickAgain);
    }

    void OnClickSign() => m_Panel.Sign();
    void OnClickAgain() => m_Panel.SignAgain(m_Index);

    /// <param name="index">The day, from 0 on.</param>
    public void SetInfo(SignPanel panel, int index, SignItemConf conf)
    {
        (m_Panel, m_Index) = (panel, index);
        var signs = PlayerInfoMgr.data.signData;
        m_TxtDays.Text = TDLanguageTable.Get($"Signin_day{index + 1}");
        m_TxtSignAgain.Text = "(ad) " + TDLanguageTable.Get("Signin_claimagain");
        // The meaning of rewardInfo depends on the type: a number to be turned into an amount for
        // coins, a product id for tickets.
        m_TxtValue.Text = conf.rewardType switch
        {
            SignRewardType.Coin =>
                "+" + LongToShortHelper.Long2ShortStr(Gifts.AmountOf(conf.rewardType, Helper.String2Int64(conf.rewardInfo))),
            SignRewardType.MgrTicket => TDLanguageTable.Get(IapRewardMgr.S.itemConf?.GetProdConfById(conf.rewardInfo)?.desc ?? ""),
            _ => conf.rewardDes,
        };
        // signIndex counts the days signed, so it is also the index of the next one. With 2
        // signed, days 0 and 1 are done and day 2 is current; after today's sign-in CanSign is
        // false and no day is.
        var isToday = index == signs.signIndex && signs.CanSign();
        m_ImgCur.SetActive(isToday);
        m_BtnSign.IsEnabled = isToday;
        m_GoSigned.SetActive(index < signs.signIndex);
        m_BtnSignAgain.Object.SetActive(index < signs.signIndex && !signs.lstSignAgainIds.Contains(index));
    }
}
