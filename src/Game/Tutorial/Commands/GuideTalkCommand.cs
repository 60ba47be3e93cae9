using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Somebody says something until an event comes. Arguments: the text, the enumeration and the name of the event, who speaks
/// (<see cref="GuideTalkType"/>); and perhaps the title of a tip (<see cref="GuideTipType"/>) and how much higher it hangs.
/// </summary>
public sealed class GuideTalkCommand : AbstractGuideCommand
{
    string m_StrValue = "";
    int m_EventID = -1, m_TipsIndex = -1, m_TipsType, m_TipsTitleType;
    Vector2? m_Offset;

    public override void SetParam(object?[] param)
    {
        if (param.Length < 4)
            return;
        (m_StrValue, m_EventID, m_TipsType) = (param.Text(0), GuideEnum.Read(param[1], param[2]), param.Int(3));
        if (param.Length > 4)
            m_TipsTitleType = param.Int(4);
        if (param.Length > 5)
            m_Offset = new(0, param.Float(5));
    }

    protected override void OnStart()
    {
        EventSystem.S.Register(m_EventID, OnEventListener);
        m_TipsIndex = m_Offset is { } offset ? FarmGuideMgr.S.ShowTips(m_StrValue, offset, m_TipsType, m_TipsTitleType)
            : FarmGuideMgr.S.ShowTips(m_StrValue, m_TipsType, m_TipsTitleType);
    }

    void OnEventListener(int key, params object[] param) => FinishStep();

    protected override void OnFinish(bool forceClean)
    {
        FarmGuideMgr.S.HideTips(m_TipsIndex);
        EventSystem.S.UnRegister(m_EventID, OnEventListener);
    }
}
