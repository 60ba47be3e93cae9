using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Lies over a duel: the way out, and the bars over trees and lumberjacks.</summary>
[CoversWorld]
public class BattleGamingPanel : FeaturePanel
{
    [Authored] public BattleSlideBar m_TreeSlideBar = null!, m_RoleSlideBar = null!;

    static BattleGamingPanel? m_Panel;

    static BattleGamingPanel() => Statics.OnReset(() => m_Panel = null);

    /// <summary>Open as long as there is a duel.</summary>
    public static BattleGamingPanel S => m_Panel!;

    protected override bool hasVeil => false;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_Panel = this;
    }

    /// <summary>Not when the duel is decided: what was won is still to come.</summary>
    protected override void GoBack()
    {
        if (LumberBattleMgr.S.GameState is not (BattleGameState.Over or BattleGameState.Clean))
            LumberBattleMgr.S.CancelBattle();
    }

    public BattleSlideBar ShowTreeHp(Vector3 position, float progress) => ShowBar(m_TreeSlideBar, new(-0.5f, 8.5f, 0), position, progress);
    public BattleSlideBar ShowRoleHp(Vector3 position, float progress) => ShowBar(m_RoleSlideBar, new(-0.2f, 3, 0), position, progress);

    BattleSlideBar ShowBar(BattleSlideBar template, Vector3 offset, Vector3 position, float progress)
    {
        var thing = Templates.Instantiate(template.Object, Transform);
        thing.SetActive(true);
        var bar = thing.Get<BattleSlideBar>()!;
        bar.worldOffset = offset;
        bar.followPosition = position;
        bar.Show(progress);
        return bar;
    }
}
