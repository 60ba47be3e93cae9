/*
 * Offers a task's reward plain or multiplied by the configured rate. Opening stores the record and
 * configuration that both buttons read later. The plain button claims at once, the other from the
 * callback handed to PlayAd. Both end in GetReward, which claims on the record, hands out the
 * goods, reports and closes; the rate it stores decides whether PlayInterOrAsk is called once the
 * panel is hidden.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player takes the reward of a task, or a multiple of it for an ad. Arguments: the task's record and its configuration.
/// </summary>
public class TaskRewardPanel : AdOfferPanel
{
    const int Triple = 3;

    [Authored] public Label m_TxtTitle = null!, m_TxtPic = null!, m_TxtDouble = null!, m_TxtReward = null!, m_TxtBtnDouble = null!;
    [Authored] public Button m_BtnReward = null!, m_BtnDouble = null!;

    TaskInfoRecorder? m_Data;
    TaskItemConf m_Conf = null!;

    /// <summary>How many times the reward was taken; 0 until then.</summary>
    int m_RewardedRate;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnReward.Clicked.Add(() => GetReward(1));
        m_BtnDouble.Clicked.Add(OnClickDoubleClaim);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is not [TaskInfoRecorder task, TaskItemConf conf, ..])
            return;
        (m_Data, m_Conf, m_RewardedRate) = (task, conf, 0);
        m_TxtReward.Text = $"x{conf.rewardAmount}";
        // An amount of 50 and a rate of 3 show x150. The wording below has two cases: a rate of 3
        // takes the triple texts, any other the double ones.
        m_TxtDouble.Text = $"x{conf.rewardAmount * conf.rewardMaxRate}";
        var words = conf.rewardMaxRate == Triple ? "Task_triple_" : "Task_double_";
        m_TxtTitle.Text = TDLanguageTable.Get(words + "des");
        m_TxtPic.Text = TDLanguageTable.Get(words + "pic");
        m_TxtBtnDouble.Text = "(ad) " + TDLanguageTable.Get(words + "yes");
    }

    void OnClickDoubleClaim()
    {
        if (m_Data == null)
            HideSelfWithAnim();
        else if (AdsPlayMgr.S.IsRewardReady())
            PlayAd("DoubleTask", () => GetReward(m_Conf.rewardMaxRate));
        else
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("AD_Not_Ready"));
    }

    void GetReward(int rate)
    {
        // Nothing is handed out or reported unless the record both allows the claim and accepts
        // it; the panel closes either way.
        if (m_Data?.IsCompleteCanReward() == true && m_Data.GetReward())
        {
            m_RewardedRate = rate;
            // A multiple bypasses Pay: 50 at rate 3 goes to RewardAgainPanel as 150.
            if (rate == 1)
                Pay();
            else
                RewardAgainPanel.Open(m_Conf.rewardType, m_Conf.rewardAmount * rate, GamingPanel.trsFlyGem);
            GameReports.Send(Define.EVENT_TASK_REWARD, "taskreward evt error:",
                ("p_task_id", m_Data.id), ("p_current", m_Data.current), ("p_goal", m_Data.goal),
                ("p_ratio", rate), ("p_cur_gem", PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem)));
        }
        HideSelfWithAnim();
    }

    void Pay()
    {
        PackMgr.S.AddPlayerItem(m_Conf.rewardAmount, m_Conf.rewardType);
        Rewards.Keep();
        // The item is already added by now, so a missing player costs only the display.
        if (FarmMgr.S.TrsPlayer is { } player)
            WorldNormalUIPanel.S.ShowPropReward(player.Position, m_Conf.rewardType, m_Conf.rewardAmount);
        if (m_Conf.rewardType == ItemTypeEnum.Gem)
            WorldTopUIPanel.S.FlyGems(m_BtnReward.Transform.Position);
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        // Whoever has watched an ad is spared the next one.
        if (m_RewardedRate == 1)
            AdsPlayMgr.S.PlayInterOrAsk("TaskRewardInter");
    }
}
