/*
 * Hosts the daily tasks and a running gem count. OnUIInit builds the rows and the counter, which
 * the later steps rely on: OnOpen makes the rows listen, and OnClose closes them again. The gem
 * count is brought up to date on opening and on pack changes, and a new day hides the panel.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The daily tasks on a page of their own.</summary>
[CoversWorld]
public class TaskPanel : PursePanel
{
    [Authored] public TaskDailyBaseGroup m_DailyBaseGroup = null!;
    [Authored] public TaskDailyExtraGroup m_DailyExtraGroup = null!;
    [Authored] public TaskPanelItem m_ItemBase = null!;

    TaskRows m_Rows = null!;
    LongTextNumberCounter m_GemCounter = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_Rows = new(this, m_DailyBaseGroup, m_DailyExtraGroup, m_ItemBase);
        m_Rows.Load();
        m_GemCounter = m_TxtGems.Object.GetOrAdd<LongTextNumberCounter>();
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        m_Rows.Listen();
        RegisterEvent(EventID.OnNewDay, (_, _) => HideSelfWithAnim());
        RegisterEvent(EventID.OnPackItemStack, (_, _) => CountGems());
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        CountGems();
    }

    /// <summary>Rewards are mostly gems, so the player sees them run in.</summary>
    void CountGems()
    {
        // Writes to the counter only when the amount differs, so a pack event that leaves the gems
        // unchanged does not touch it.
        if (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem) is var gems && gems != m_GemCounter.value)
            m_GemCounter.value = gems;
    }

    protected override void OnClose()
    {
        base.OnClose();
        m_Rows.Close();
    }
}
