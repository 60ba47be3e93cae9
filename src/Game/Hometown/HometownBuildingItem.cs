/*
 * Draws the sign over one building from its saved record and its configuration. SetItemInfo binds
 * it to a building and must run before UpdateInfo or OnFrame have any effect. The panel calls
 * UpdateInfo when stock or production changes, while OnFrame moves only the progress bar between
 * those events. A click is sent as an event, which the building itself answers.
 */
using System;
using System.Globalization;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Hangs over a building of the hometown: what lies ready and how far the next piece is. Over a site hangs a hammer, which a
/// lock covers until the town has all that is needed.
/// </summary>
public class HometownBuildingItem : WorldUIBindPos
{
    const float CheckSeconds = 0.2f;

    [Authored] public SceneObject m_ObjProdTip = null!, m_ObjProdBubble = null!,
        m_ObjMaxHint = null!, m_ObjLock = null!, m_ObjLockFill = null!;
    [Authored] public Label m_TxtProdTip = null!, m_TxtProdVal = null!;
    [Authored] public Image m_ImgProdFill = null!;
    [Authored] public Button m_BtnClick = null!;

    int m_Index;
    HometownBuildingInfoRecorder? m_Data;
    float m_CheckTimer = CheckSeconds;
    Tween? m_Pulse;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_BtnClick.Clicked.Add(OnClick);
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // OnEnabled adds the handler each time, so it has to go here, or one click would send the
        // event several times after the sign was hidden and shown again.
        m_BtnClick.Clicked.Clear();
    }

    void OnClick() => EventSystem.S.Send(EventID.OnHometownBuildClick, m_Index);

    /// <param name="index">The building's id.</param>
    public void SetItemInfo(int index)
    {
        m_Index = index;
        m_Data = HometownInfoMgr.data.buildData.GetData(index);
        if (m_Data.GetConf() is { } conf)
        {
            m_ObjProdBubble.RectTransform.AnchoredPosition = m_ObjLock.RectTransform.AnchoredPosition = new(0, conf.offsets.Y);
            m_TxtProdTip.Text = $"(gem) {Units.PerHour(conf.amountPerHour.ToString("N0", CultureInfo.InvariantCulture))}";
        }
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (m_Data?.GetConf() is not { } conf)
            return;
        var isOpen = m_Data.unlockState > 0;
        // A building without predecessors passes at once, since All is true for an empty list.
        // Until all predecessors are unlocked, neither bubble nor hammer is shown and clicks are
        // off.
        var isNext = conf.preIds.All(static id => HometownInfoMgr.data.buildData.GetData(id).unlockState > 0);
        m_ObjProdTip.SetActive(false);
        m_ObjProdBubble.SetActive(isNext && isOpen);
        m_ObjLock.SetActive(isNext && !isOpen);
        m_BtnClick.IsInteractable = isNext;
        var hasAll = conf.unlockNeeds.TrueForAll(static need => HometownInfoMgr.data.resData.GetItemCount((int)need.m_Type) >= need.m_Need);
        m_ObjLockFill.SetActive(!hasAll);
        SetCalling(hasAll && isNext && !isOpen);
        if (!isOpen)
            return;
        m_ObjMaxHint.SetActive(m_Data.IsFullProd());
        m_TxtProdVal.Text =
            $"({(conf.rewardType == ItemTypeEnum.Coin ? "coin" : "gem")})\n{LongToShortHelper.Long2ShortStr(m_Data.prodAmount)}";
        ShowProgress(m_Data, conf);
    }

    /// <summary>The site pulses, so that nobody overlooks it.</summary>
    void SetCalling(bool isCalling)
    {
        // m_Pulse is also the state: not null means pulsing. UpdateInfo runs often, and without
        // this return each call would start the swing afresh.
        if (isCalling == (m_Pulse != null))
            return;
        m_Pulse?.Kill();
        // A killed tween may stop halfway, at a scale of 1.05 for instance, so the size is put
        // back.
        m_ObjLock.Transform.LocalScale = Vector3.One;
        m_Pulse = isCalling ? m_ObjLock.Transform.ScaleTo(1.1f, 1).Looped(swings: true) : null;
    }

    /// <summary>
    /// With a duration of 3600 s and 900 s left the bar stands at 2700 / 3600 = 0.75. A full
    /// building shows 1, and so does a duration of 0 or less, which must not reach the division.
    /// </summary>
    void ShowProgress(HometownBuildingInfoRecorder data, HometownBuildConf conf) =>
        m_ImgProdFill.FillAmount = data.IsFullProd() || conf.rewardDuration <= 0 ? 1
            : (float)((conf.rewardDuration - data.GetProdLeftTime()) / conf.rewardDuration);

    protected override void OnFrame()
    {
        if (m_Data is not { unlockState: > 0 } || m_Data.GetConf() is not { } conf)
            return;
        m_CheckTimer -= Clock.Delta;
        if (m_CheckTimer > 0)
            return;
        // Adding the interval keeps the overshoot: a timer at -0.05 goes on from 0.15, so the
        // checks do not drift.
        m_CheckTimer += CheckSeconds;
        ShowProgress(m_Data, conf);
    }
}
