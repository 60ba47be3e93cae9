using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A tree that is felled, cut up and grows again. It acts only when it is hit and when its timer is over, so whole woods
/// cost nothing while nobody touches them.
/// </summary>
public class TreeCtrller : SceneComponent
{
    const float GrowSeconds = 0.5f, HopSeconds = 0.2f;

    /// <summary>From the blow that fells it until it lies.</summary>
    public const float FallSeconds = 1;

    /// <summary>The kind of its wood.</summary>
    [Authored] public int m_TypeIndex;
    /// <summary>Standing and felled. The first child of each is what axes hit.</summary>
    [Authored] public SceneObject m_ObjStand = null!, m_ObjFall = null!;
    /// <summary>What is to be seen on the stump until the tree grows again. Nobody can chop it.</summary>
    [Authored] public SceneObject? m_ObjYoung;
    [Authored] public ParticleSystem? m_PsShake, m_PsDown;
    /// <summary>What is left of its strength. It falls at half of it.</summary>
    [Authored] public float stateHp = 3;

    public TreeStateEnum state;
    float m_OriginHp;
    Vector3 m_OriginScale, m_OriginScale_Stand, m_OriginLeaves;
    /// <summary>Until it grows again; -1 for none.</summary>
    int m_Timer = -1;

    Transform Trunk => m_ObjFall.Transform.GetChild(0);

    protected override void OnCreated()
    {
        m_OriginHp = stateHp;
        m_OriginScale = Transform.LocalScale;
        m_OriginScale_Stand = m_ObjStand.Transform.LocalScale;
        m_OriginLeaves = m_PsShake?.Transform.LocalPosition ?? default;
        m_ObjStand.SetActive(true);
        m_ObjFall.SetActive(false);
        m_ObjYoung?.SetActive(false);
    }

    /// <summary>It stands, or lies felled.</summary>
    public bool IsTreeChoppable() => state is TreeStateEnum.Stand or TreeStateEnum.Fallen;

    /// <summary>Where one stands to chop; none while there is nothing to chop.</summary>
    public Transform? GetTrsInteract() => state switch
    {
        TreeStateEnum.Stand => m_ObjStand.Transform,
        TreeStateEnum.Fallen => Trunk,
        _ => null,
    };

    /// <summary>Where a piece of wood drops.</summary>
    public Vector3 GetChoppedPosition()
    {
        var aside = RandomHelper.InDisc(0.5f);
        return (m_PsDown?.Transform ?? Transform).Position + new Vector3(aside.X, 0, aside.Y);
    }

    /// <summary>The kind of its wood if this blow used it up, else -1.</summary>
    public int OnChop(float dmg)
    {
        if (!IsTreeChoppable())
            return -1;
        Rock(state == TreeStateEnum.Stand ? m_ObjStand : m_ObjFall);
        stateHp -= dmg;
        if (state == TreeStateEnum.Fallen)
        {
            if (stateHp > 0)
                return -1;
            UseUp();
            return m_TypeIndex;
        }
        m_PsShake?.Play();
        if (stateHp <= m_OriginHp / 2)
            Fall();
        return stateHp <= 0 ? m_TypeIndex : -1;
    }

    /// <summary>It goes on swinging for a while. Only the model does: what axes hit stands still, so that they go on hitting it.</summary>
    static void Rock(SceneObject part)
    {
        if (part.Get<MeshRenderer>() is not { } model)
            return;
        const float Reach = 0.12f, Swing = 0.26f, Calming = 6, Seconds = 0.65f;
        var blow = Clock.Now;
        model.Motion = _ =>
        {
            var time = (float)(Clock.Now - blow);
            return Matrix4x4.CreateRotationX(Reach * MathF.Exp(-Calming * time) * MathF.Sin(time / Swing * MathF.Tau));
        };
        Tweens.Kill(model);
        Tweens.Call(Seconds, () => model.Motion = null).For(model);
    }

    void Fall()
    {
        state = TreeStateEnum.Waiting;
        // The felled trunk is made along x, and the tree falls along z.
        m_ObjFall.Transform.LocalAngles = new(0, -90, 0);
        AudioMgr.S.PlaySound3D(AudioID.AUDIO_TREE_FALL, Object, 8, 15);
        m_ObjStand.Transform.TurnLocallyTo(new Vector3(80, 0, 0), FallSeconds).Eased(Ease.InCubic).OnComplete(Lie);
    }

    void Lie()
    {
        m_ObjStand.SetActive(false);
        m_ObjFall.SetActive(true);
        m_PsDown?.Transform.Position = Trunk.Position;
        m_PsDown?.Play();
        // The crown bursts into leaves.
        m_PsShake?.Transform.Position = Trunk.Position + Vector3.UnitY;
        m_PsShake?.Play();
        var hop = Hop(m_ObjFall.Transform, 0.5f);
        if (stateHp > 0)
            state = TreeStateEnum.Fallen;
        else
        {
            state = TreeStateEnum.Stump;
            hop.OnComplete(() => m_ObjFall.SetActive(false));
            AutoRegrow();
        }
        EventSystem.S.Send(EventID.OnGuideChopDown);
    }

    static Tween Hop(Transform part, float height)
    {
        Tweens.Kill(part, complete: true);
        return part.JumpLocallyTo(part.LocalPosition, height, HopSeconds);
    }

    void UseUp()
    {
        state = TreeStateEnum.Stump;
        m_PsDown?.Play();
        m_ObjFall.SetActive(false);
        AutoRegrow();
        EventSystem.S.Send(EventID.OnGuideChopOver);
    }

    void AutoRegrow()
    {
        m_Timer = Timer.S.Post2Scale(_ => Regrow(), Define.TREE_GROW_TIME);
        m_ObjYoung?.SetActive(true);
    }

    public void Regrow()
    {
        StopTimer();
        (state, stateHp) = (TreeStateEnum.Waiting, m_OriginHp);
        Tweens.Kill(m_ObjFall, complete: true);
        Tweens.Kill(m_ObjStand);
        m_ObjFall.SetActive(false);
        m_ObjYoung?.SetActive(false);
        var standing = m_ObjStand.Transform;
        (standing.LocalScale, standing.LocalAngles) = (default, default);
        m_PsShake?.Transform.LocalPosition = m_OriginLeaves;
        m_ObjStand.SetActive(true);
        // Nobody can touch it before it is there; who waits beside it then notices it.
        var target = standing.GetChild(0).Object;
        target.SetActive(false);
        standing.ScaleTo(m_OriginScale_Stand, GrowSeconds).Eased(Ease.OutBack).OnComplete(() =>
        {
            state = TreeStateEnum.Stand;
            target.SetActive(true);
        });
    }

    /// <summary>Its forest opens before the player's eyes.</summary>
    public void GrowScaleShow()
    {
        Tweens.Kill(Transform, complete: true);
        Transform.LocalScale = default;
        Transform.ScaleTo(m_OriginScale, 0.2f).Delayed(RandomHelper.Range(0, 0.2f)).OnComplete(() => Hop(Transform, 1));
    }

    void StopTimer()
    {
        if (m_Timer > 0)
            Timer.S?.Cancel(m_Timer);
        m_Timer = -1;
    }

    protected override void OnDestroyed() => StopTimer();
}

public sealed class TreeComparer : IEqualityComparer<TreeCtrller>
{
    public bool Equals(TreeCtrller? one, TreeCtrller? other) => one?.Object.Id == other?.Object.Id;
    public int GetHashCode(TreeCtrller tree) => tree.Object.Id;
}

public enum TreeStateEnum
{
    Stand,
    /// <summary>Lies on the ground, to be cut up.</summary>
    Fallen,
    Stump,
    /// <summary>Falls or grows.</summary>
    Waiting,
}
