using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The tree of one lumberjack. The deeper the notch, the fewer pieces are left in it.</summary>
public partial class BattleTreeCtrller : SceneComponent
{
    public enum TreeStateEnum { HpFull, Hp75, Hp50, Hp25, Fallen }

    const float FallSeconds = 1, LandingSeconds = 0.36f;

    /// <summary>How hard the ground shakes: by a blow, and by the crown that lands on it.</summary>
    const float BlowJolt = 5, LandingJolt = 28;

    /// <summary>What stands above the stump: it shakes and falls.</summary>
    [Authored] public SceneObject m_ObjStand = null!;
    /// <summary>Three, in the order in which they vanish.</summary>
    [Authored] public SceneObject[] m_ObjPieces = null!;
    [Authored] public ParticleSystem m_PsChips = null!, m_PsLeaves = null!, m_PsLanding = null!;

    BattleSlideBar? m_BarHp;
    int m_OriginHp;
    float m_HpPercent;

    public TreeStateEnum state { get; private set; }
    public int treeHp { get; private set; }

    public void InitTreeData(int hp)
    {
        state = TreeStateEnum.HpFull;
        treeHp = hp;
        m_OriginHp = hp;
        m_HpPercent = 1;
        foreach (var piece in m_ObjPieces)
            piece.SetActive(true);
    }

    public void StartBattleState() => m_BarHp = BattleGamingPanel.S.ShowTreeHp(Transform.Position, m_HpPercent);

    /// <returns>It falls.</returns>
    public bool DoOnChop(int dmg)
    {
        Shake(m_ObjStand);
        m_PsChips.Play();
        m_PsLeaves.Play();
        GameCamMgr.S.Jolt(BlowJolt);
        treeHp -= dmg;
        CheckTreeState();
        if (m_BarHp.Exists())
        {
            m_BarHp.SetProgress(m_HpPercent);
            m_BarHp.Tell($"-{dmg}");
        }
        return treeHp <= 0;
    }

    static void Shake(SceneObject obj)
    {
        Tweens.Kill(obj.Transform);
        obj.Transform.ShakeRotation(new(4, 0, 4), 0.1f, 5);
    }

    void CheckTreeState()
    {
        m_HpPercent = treeHp / (float)m_OriginHp;
        if (m_HpPercent <= 0)
        {
            Fall();
            return;
        }
        state = m_HpPercent switch
        {
            <= 0.25f => TreeStateEnum.Hp25,
            <= 0.5f => TreeStateEnum.Hp50,
            <= 0.75f => TreeStateEnum.Hp75,
            _ => state,
        };
        for (var i = 0; i < m_ObjPieces.Length; i++)
            m_ObjPieces[i].SetActive(i >= (int)state);
    }

    void Fall()
    {
        state = TreeStateEnum.Fallen;
        m_ObjStand.Transform.TurnLocallyTo(new Vector3(0, 0, 100), FallSeconds).Eased(Ease.OutBounce);
        AudioMgr.S.PlaySound(AudioID.AUDIO_GIANT_FALL);
        this.CallWithDelay(() => GameCamMgr.S.Jolt(LandingJolt), LandingSeconds);
        m_PsLanding.Play();
    }
}
