using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Gives somebody who races his axe and, if he comes without one, a body.</summary>
public sealed class BattleRoleRenderComponent(BattleRenderSO conf) : EntityComponent
{
    public AnimationMixer? mixer { get; private set; }

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        if (owner.Transform.ChildCount > 0)
            BeReady();
        else
            AddressableResMgr.S.InstantiateAsync(conf.maleBodyRefers[RandomHelper.Range(0, conf.maleBodyRefers.Length)], (body, _) =>
            {
                if (Join(body))
                    BeReady();
            });
    }

    /// <summary>False if it is missing, or comes too late.</summary>
    bool Join(SceneObject? part)
    {
        if (part != null && m_Owner.Exists())
        {
            part.Add<AddressableGameObjectSelfCleaner>();
            part.Transform.SetParent(m_Owner.Transform, keepPlace: false);
            part.Transform.ResetTrans();
            return true;
        }
        part?.Destroy();
        if (m_Owner.Exists())
            LumberBattleMgr.S.GiveUpDuel();
        return false;
    }

    void BeReady()
    {
        mixer = m_Owner!.Object.GetBelow<AnimationMixer>();
        mixer!.Play(conf.idleClip);
        AddressableResMgr.S.InstantiateAsync("Pre_BattleTool", (axe, _) =>
        {
            if (!Join(axe))
                return;
            axe!.SetLayerBelow(Layers.Staff);
            axe.GetBelow<BoneFollow_Tool>()!.LoadPoint();
        });
        EventSystem.S.Send(EventID.OnBattleRoleLoaded);
    }

    public override void DoTick(float deltaTime) { }

    public override void DoClean()
    {
        base.DoClean();
        mixer = null;
    }
}

/// <summary>How those who race in a duel move, and the bodies of opponents. The chop's first event is the hit.</summary>
public sealed class BattleRenderSO : IShared
{
    public Clip idleClip = null!, chopRightClip = null!, winClip = null!, loseClip = null!;
    public AssetReference[] maleBodyRefers = [];
}
