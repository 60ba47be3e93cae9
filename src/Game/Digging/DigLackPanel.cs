using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// An ad fills the tank, or brings home the gold of a vein that was just opened. Arguments: the
/// <see cref="LackType"/> and, for a vein, what it holds.
/// </summary>
public class DigLackPanel : AdOfferPanel
{
    [Authored] public Button m_BtnBuy = null!, m_BtnClose2 = null!;
    [Authored] public Label m_TxtCount = null!, m_TxtRemainTimes = null!;
    [Authored] public List<SceneObject> m_GoLackOil = null!, m_GoLackStone = null!;
    [Authored] public SceneObject m_GoRemain = null!;

    LackType m_LackType;
    int count;

    static DigData Data => PlayerInfoMgr.data.digData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBuy.Clicked.Add(OnClickBuy);
        m_BtnClose2.Clicked.Add(Leave);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        JoystickMgr.S.LockJoystick(JoystickMgr.Movement);
    }

    protected override void OnClose()
    {
        base.OnClose();
        JoystickMgr.S.FreeJoystick(JoystickMgr.Movement);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_LackType = args.Length > 0 ? args.Enum<LackType>(0) : LackType.Oil;
        var isOil = m_LackType == LackType.Oil;
        count = isOil ? DigDefine.AD_OIL_COUNT : args.Length > 1 ? args.Int(1) : count;
        m_GoLackOil.ForEach(thing => thing.SetActive(isOil));
        m_GoLackStone.ForEach(thing => thing.SetActive(!isOil));
        m_TxtCount.Text = $"{count}";
        m_GoRemain.SetActive(isOil);
        m_TxtRemainTimes.Text = isOil ? $"{TDLanguageTable.Get("Match_remain")}:<color=green>{Data.dailyRemainAdOilTimes}</color>" : "";
    }

    void OnClickBuy() => PlayAd($"DigLack{m_LackType}", OnRewarded);

    void OnRewarded()
    {
        if (m_LackType == LackType.Oil)
        {
            Data.AddEnergy(count);
            Data.UseDailyRemainAdOilTimes();
        }
        else
        {
            Data.AddMineCount(count);
            Data.UseDailyRemainAdMineTimes();
        }
        Rewards.Keep();
        AudioMgr.S.PlaySound(AudioID.AUDIO_PURCHASE);
        HideSelfWithAnim();
    }
}

/// <summary>What an ad pays underground: the gold of a vein, or a full tank.</summary>
public enum LackType { Mine, Oil }
