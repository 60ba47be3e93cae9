/*
 * Shows one daily task as a row. SetInfo binds the configured task and its record and fills in
 * what stays the same, then UpdateInfo draws what changes with progress and can be called again
 * alone. A click on the claim button only opens TaskRewardPanel with both objects; no record is
 * changed here.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A daily task: how far it is done, and what it brings.</summary>
public class TaskPanelItem : SceneComponent
{
    static readonly Vector4 wordOn = Colors.Of(0x286411), wordOff = Colors.Of(0x555555);

    [Authored] public Image m_ImgIconDes = null!;
    [Authored] public Label m_TxtReward = null!, m_TxtDesc = null!, m_TxtProgress = null!;
    [Authored] public Slider m_SliderFill = null!;
    [Authored] public Button m_BtnComplete = null!;
    [Authored] public Label m_TxtComplete = null!;

    /// <summary>Never shown: a multiple of the reward is offered when it is taken.</summary>
    [Authored] public Button m_BtnDoubleComplete = null!;
    [Authored] public SceneObject m_ObjFinish = null!;
    [Authored] public RedpointListener_TaskItem m_ItemRedpoint = null!;

    readonly LatePicture m_Icon = new();
    TaskInfoRecorder? m_Data;
    TaskItemConf? m_Conf;

    /// <summary>
    /// Added and removed in pairs, so a row that is enabled again does not open the reward panel
    /// twice for one click.
    /// </summary>
    protected override void OnEnabled() => m_BtnComplete.Clicked.Add(OnClickClaim);
    protected override void OnDisabled() => m_BtnComplete.Clicked.Remove(OnClickClaim);

    /// <param name="panel">Finds the picture.</param>
    public void SetInfo(AbstractPage panel, TaskItemConf conf)
    {
        (m_Conf, m_Data) = (conf, WorldInfoMgr.data.taskData.GetTaskInfo(conf.uid));
        panel.FindSpriteAsync(conf.icon, m_Icon.For(m_ImgIconDes));
        m_TxtReward.Text = "x" + LongToShortHelper.Long2ShortStr(conf.rewardAmount);
        // Without a record, only the picture and the reward are renewed.
        if (m_Data == null)
            return;
        m_TxtDesc.Text = TDLanguageTable.GetFormat(conf.desc, m_Data.goal);
        // Must precede UpdateInfo, whose CheckState call concerns the task with this id; until
        // then it is -1.
        m_ItemRedpoint.taskId = m_Data.id;
        UpdateInfo();
    }

    public void UpdateInfo()
    {
        if (m_Data == null)
            return;
        // The text stops at the goal: 7 counted of 5 reads 5/5, while GetCurProgress below gives
        // 1.4.
        m_TxtProgress.Text = $"{Math.Min(m_Data.current, m_Data.goal)}/{m_Data.goal}";
        m_SliderFill.Value = (float)m_Data.GetCurProgress();
        var isReady = m_Data.IsCompleteCanReward();
        m_BtnComplete.IsInteractable = isReady;
        m_TxtComplete.Color = isReady ? wordOn : wordOff;
        // An unfinished task shows the button greyed, a completed one lets it be clicked, and once
        // the reward is taken m_ObjFinish replaces it.
        m_BtnComplete.Object.SetActive(!m_Data.IsFinished());
        m_ObjFinish.SetActive(m_Data.IsFinished());
        m_ItemRedpoint.CheckState();
    }

    void OnClickClaim()
    {
        // SetInfo sets m_Conf together with m_Data, so a record here means that m_Conf is set as
        // well.
        if (m_Data != null)
            UIMgr.S.OpenPanel(UIID.TaskRewardPanel, m_Data, m_Conf!);
    }
}
