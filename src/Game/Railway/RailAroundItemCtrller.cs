using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something beside the track. Blows knock off one piece after the other; the last one sets free what it is worth.</summary>
public sealed partial class RailAroundItemCtrller : SceneComponent
{
    const float FlashSeconds = 0.1f;

    /// <summary>Between two sounds of one kind, since twelve saws at full steam hit dozens of things a second.</summary>
    const float Pause = 0.08f;

    [Authored] public ItemTypeEnum m_RewardType;
    [Authored] public float m_MaxHp = 100;
    [Authored] public Transform m_TrsPieceRoot = null!;

    List<MeshRenderer> m_Pieces = [];
    int m_Index;

    public float curHp { get; private set; }

    protected override void OnCreated()
    {
        m_Pieces = m_TrsPieceRoot.Object.GetAllBelow<MeshRenderer>(includeInactive: true);
        curHp = m_MaxHp;
    }

    /// <summary>As it was saved. Next to nothing is nothing.</summary>
    public void UpdateHp(int id, float hp)
    {
        m_Index = id;
        UpdateHp(hp < 0.5f ? 0 : hp);
    }

    public void UpdateHp(float hp)
    {
        curHp = hp;
        UpdateItemState();
    }

    void UpdateItemState()
    {
        if (curHp <= 0)
        {
            Object.SetActive(false);
            RailwayMgr.S.AddFinishedItem();
            return;
        }
        var share = m_MaxHp / m_Pieces.Count;
        for (var i = 0; i < m_Pieces.Count && curHp <= m_MaxHp - share * (i + 1); i++)
            m_Pieces[i].Object.SetActive(false);
    }

    /// <summary>A wagon hits it.</summary>
    public void Glint(float dmg)
    {
        if (curHp <= 0)
            return;
        var place = Transform.Position;
        RailwayInfoMgr.data.stageData.GetItemInfo(m_Index, m_MaxHp).AddHp(-dmg);
        UpdateHp(curHp - dmg);
        if (curHp <= 0)
            RailwayMgr.S.GetAroundItemReward(place, m_RewardType);
        if (RailwayMgr.S.isInRailwayScene)
            ShowHit(place);
    }

    void ShowHit(Vector3 place)
    {
        var stage = RailwayInfoMgr.data.railwayMapIndex;
        EffectControl.S.PlayPosEffect($"Pre_EffCrumbs{stage}_{(int)m_RewardType}", place);
        if (curHp <= 0)
        {
            EffectControl.S.PlayPosEffect($"Pre_EffTreasure{(int)m_RewardType}", place);
            AudioMgr.S.PlaySoundWithFrequencyControl(AudioID.AUDIO_BREAK, Pause);
            return;
        }
        AudioMgr.S.PlaySoundWithFrequencyControl(AudioID.AUDIO_BUMP, Pause);
        Tweens.Kill(this);
        Tweens.Value(this, static _ => 1f, static (item, glint) => item.Flash(glint), 0, FlashSeconds);
    }

    void Flash(float glint)
    {
        foreach (var piece in m_Pieces)
            piece.Tint = new(1, 1, 0.94f, 0.75f * Math.Clamp(glint, 0, 1));
    }
}
