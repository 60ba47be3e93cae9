/*
 * Plays the opening of a star chest and deals its rewards as cards. Show is the whole sequence:
 * the closed chest flies to the middle, the open one takes its place, the treasure appears, the
 * cards fly out, and only then does the close button return. Its waits follow the lengths of the
 * animations, so a changed duration needs its wait changed too. The panel only displays amounts
 * and pays nothing out.
 */
using System.Collections;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The star chest flies from its bar to the middle and opens. Argument: what is in it.</summary>
[CoversWorld]
public class LevelRewardPanel : ChestRewardPanel
{
    const string Card = "LevelRewardItem";
    const float GrowSeconds = 0.2f, JumpSeconds = 0.7f, JumpHeight = 5, OpenSeconds = 0.4f, CardGap = 0.2f;

    /// <summary>How much higher than its neighbours the middle card of three lies.</summary>
    const float Arc = 0.5f;

    /// <summary>The closed chest on its way, half as large as the one that opens.</summary>
    [Authored] public RectTransform m_GoFlyBoxAnim = null!;

    /// <summary>What glitters in the open chest, and the light that falls from it.</summary>
    [Authored] public SceneObject[] m_GoTreasure = null!;

    /// <summary>Holds the places to which the cards fly.</summary>
    [Authored] public Transform m_TrsRoot = null!;

    ShopMgrRewardPos[] m_ItemPosesMgr = [];

    protected override void OnUIInit()
    {
        base.OnUIInit();
        PoolingMgr.S.AddPoolingUI(Card, m_MoneyItemBase.Object);
        m_ItemPosesMgr = PlacesBelow(m_TrsRoot);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        // Show casts the first argument to this list without a further check, so anything else, or
        // an empty list, closes the panel here.
        if (args is [List<PassRewardItemConf> { Count: > 0 }, ..])
            base.OnPanelOpen(args);
        else
            UIMgr.S.ClosePanel(this);
    }

    protected override IEnumerator Show(object[] args)
    {
        var rewards = (List<PassRewardItemConf>)args[0];
        m_BtnClose!.Object.SetActive(false);
        ShowTreasure(false);
        // SendCards takes the place with the same index as the reward, so there must be at least
        // as many places as rewards; spare ones are hidden.
        for (var i = 0; i < m_ItemPosesMgr.Length; i++)
            m_ItemPosesMgr[i].Object.SetActive(i < rewards.Count);
        yield return FlyChest();

        m_AnimBox.PlayUIAnim("2", true);
        yield return Wait.Seconds(0.1f);

        OpenChest("3", "4");
        yield return Wait.Seconds(OpenSeconds);

        ShowTreasure(true);
        SendCards(rewards);
        AudioMgr.S.PlaySoundSingleton(AudioID.AUDIO_PURCHASE);
        yield return Wait.Seconds(0.4f);

        m_BtnClose!.Object.SetActive(true);
        m_BtnClose!.IsInteractable = true;
    }

    void ShowTreasure(bool isShown)
    {
        foreach (var part in m_GoTreasure)
            part.SetActive(isShown);
    }

    IEnumerator FlyChest()
    {
        var chest = m_GoFlyBoxAnim;
        m_AnimBox.Object.SetActive(false);
        chest.Object.SetActive(true);
        chest.LocalScale = default;
        if (GamingPanel.trsFlyChest is RectTransform start)
            chest.Position = MiddleOf(start);
        chest.ScaleTo(1, GrowSeconds).Eased(Ease.OutBack);
        // The extra hundredth lets this scaling end before the next one starts on the same chest.
        yield return Wait.Seconds(GrowSeconds + 0.01f);

        chest.JumpTo(MiddleOf(m_AnimBox.RectTransform), JumpHeight, JumpSeconds).Eased(Ease.InOutSine);
        // At twice its size the closed chest matches the one that replaces it below, so the
        // exchange does not show.
        chest.ScaleTo(2, JumpSeconds);
        yield return Wait.Seconds(JumpSeconds);

        chest.Object.SetActive(false);
        m_AnimBox.Object.SetActive(true);
    }

    void SendCards(List<PassRewardItemConf> rewards)
    {
        for (var i = 0; i < rewards.Count; i++)
        {
            var card = TakeCard(Card, m_MoneyItemBase);
            card.SetInfo(this, rewards[i].icon,
                LongToShortHelper.Long2ShortStr(Gifts.AmountOf(rewards[i].rewardType, rewards[i].rewardCount)));
            // Distance from the middle of the row. Three cards give -1, 0 and 1, and so lifts of
            // 0, 0.5 and 0; two give -0.5 and 0.5, and both rise by 0.375.
            var aside = i - (rewards.Count - 1) / 2f;
            Fly(card, MiddleOf(m_ItemPosesMgr[i].RectTransform) + new Vector3(0, Arc * (1 - aside * aside), 0), 1, CardGap * (i + 1));
        }
    }
}
