using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// A house that belongs to a feature of the game. Who comes there is offered the feature, or told which star level opens it.
/// </summary>
public abstract class FeatureHouseCtrller(FunctionType feature) : BuildingCtrller
{
    /// <summary>Only there while the feature is open.</summary>
    [Authored] public SceneObject m_ObjTriggerArea = null!;
    [Authored] public BuildingTrigger m_TriggerShow = null!;

    UnlockTip? m_UnlockTip;
    BubbleEntry? m_Entry;

    protected bool m_IsPlayerIN { get; private set; }

    /// <summary>Of the bubble that offers the feature.</summary>
    protected virtual string icon => "";

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_ObjTriggerArea.SetActive(false);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Watch(m_TriggerShow, EnterTriggerShow, onExit: ExitTriggerShow);
        if (IsFeatureOpen())
            ShowFeature();
    }

    /// <summary>The new star may be the one that opens the feature.</summary>
    protected override void OnMapStarLevelUp(int key, params object[] args)
    {
        base.OnMapStarLevelUp(key, args);
        if (m_State == BuildingStateEnum.Activated && IsFeatureOpen())
            ShowFeature();
    }

    protected abstract bool IsFeatureOpen();

    /// <summary>May be called again.</summary>
    protected virtual void ShowFeature()
    {
        if (m_ObjTriggerArea.IsSelfActive)
            return;
        Appear(m_ObjTriggerArea);
        if (!m_IsPlayerIN)
            return;
        ExitTriggerShow();
        EnterTriggerShow();
    }

    void EnterTriggerShow()
    {
        m_IsPlayerIN = true;
        if (m_ObjTriggerArea.IsActive)
            ShowEntry();
        else
            m_UnlockTip =
                WorldNormalUIPanel.S.ShowUnlockTip(BotToggleHelper.GetFunctionUnlockLevel(feature).ToString(), Transform.Position);
    }

    void ExitTriggerShow()
    {
        m_IsPlayerIN = false;
        HideEntry();
        if (m_UnlockTip != null)
            WorldNormalUIPanel.S.HideUnlockTip(m_UnlockTip);
        m_UnlockTip = null;
    }

    protected virtual void ShowEntry() => m_Entry = WorldNormalUIPanel.S.ShowBubbleEntry(icon, Transform.Position, OnClickEntry);

    protected virtual void HideEntry()
    {
        if (m_Entry != null)
            WorldNormalUIPanel.S.HideBubbleEntry(m_Entry);
        m_Entry = null;
    }

    protected virtual void OnClickEntry() { }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        ExitTriggerShow();
    }
}
