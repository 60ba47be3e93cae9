/*
 * Counts one timer down to alternate between 15 to 25 seconds without a bubble and 4 seconds with
 * one; whether m_Bubble is set tells which phase is running.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Now and then an emoji over somebody's head.</summary>
public sealed class EmpEmotionComponent : EntityComponent
{
    float m_Timer;
    EmojiBubble? m_Bubble;

    static float Pause => RandomHelper.Range(15f, 25);

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        m_Timer = Pause;
    }

    public override void DoTick(float deltaTime)
    {
        m_Timer -= deltaTime;
        // Without an owner or the world panel the timer just goes on falling, so the change comes
        // on the first tick that finds both.
        if (m_Timer >= 0 || m_Owner == null || WorldNormalUIPanel.S == null)
            return;
        if (m_Bubble == null)
        {
            m_Bubble = WorldNormalUIPanel.S.ShowEmoji(m_Owner.Transform);
            m_Timer = 4;
            return;
        }
        Hide();
        m_Timer = Pause;
    }

    void Hide()
    {
        if (m_Bubble != null)
            WorldNormalUIPanel.S?.HideEmoji(m_Bubble);
        m_Bubble = null;
    }

    public override void DoClean()
    {
        Hide();
        base.DoClean();
    }
}
