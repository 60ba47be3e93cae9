using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A box with a gift that drops beside the player. It turns until he comes and opens it, or until its time is over.</summary>
public abstract class DropBoxCtrller(string icon, UIID panel) : SceneComponent
{
    /// <summary>Degrees a second.</summary>
    [Authored] public float rotSpd = 100;
    [Authored] public ObjectAnimation m_Anim = null!;

    bool m_Opened;
    BubbleEntry? m_Entry;

    /// <summary>The player stands at it and sees what it offers.</summary>
    public bool isVisited => m_Entry != null;

    /// <summary>Whenever it is dropped.</summary>
    public void Init()
    {
        m_Anim.Stop();
        m_Anim.Play();
        m_Opened = false;
    }

    protected override void OnFrame()
    {
        if (!m_Opened)
            Transform.LocalRotation *= Transform.FromAngles(new(0, rotSpd * Clock.FrameDelta, 0));
    }

    protected override void OnTriggerEntered(Collider other)
    {
        if (!FarmMgr.S.IsTriggerPlayer(other.Object) || m_Opened)
            return;
        CleanEntry();
        m_Entry = WorldNormalUIPanel.S.ShowBubbleEntry(icon, Transform.Position, Open);
    }

    void Open()
    {
        if (m_Opened)
            return;
        m_Opened = true;
        UIMgr.S.OpenPanel(panel);
        Hide();
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (FarmMgr.S.IsTriggerPlayer(other.Object))
            CleanEntry();
    }

    void CleanEntry()
    {
        if (m_Entry != null)
            WorldNormalUIPanel.S.HideBubbleEntry(m_Entry);
        m_Entry = null;
    }

    /// <summary>Back to where clones wait.</summary>
    public void Hide()
    {
        CleanEntry();
        Clones.GiveBack(Object);
    }
}

/// <summary>The box of the wood worlds.</summary>
public class CoinDropBoxCtrller() : DropBoxCtrller("GamingIcon_GetBonus", UIID.BonusPanel);

/// <summary>The box of the furniture town.</summary>
public class CrystalDropBoxCtrller() : DropBoxCtrller("shoutuo_shuijing_icon", UIID.BonusCrystalPanel);
