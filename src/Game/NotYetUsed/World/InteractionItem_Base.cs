using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>One thing of a cluster, with the particles of its children "ShakeEffect" and "PlayEffect" if it has them.</summary>
public class InteractionItem_Base(SceneObject thing, Transform? parent)
{
    protected readonly SceneObject p_GameObject = thing;
    protected readonly Transform? p_Parent = parent;
    protected readonly ParticleSystem? p_ShakeParticleSystem = ParticlesOf(thing, "ShakeEffect"),
        p_PlayParticleSystem = ParticlesOf(thing, "PlayEffect");
    protected bool p_IsCompleted;
    Tween? sizing;

    /// <summary>Where it belongs in the world.</summary>
    public Vector3 InitPos { get; private set; } = thing.Transform.Position;

    static ParticleSystem? ParticlesOf(SceneObject thing, string child) => thing.Transform.Find(child)?.Object.Get<ParticleSystem>();

    public void ReadPosition() => InitPos = p_GameObject.Transform.Position;

    /// <summary>The particles leave it, to be seen when it is gone.</summary>
    public virtual void PlayPrepare() => HangParticles(p_Parent);
    public virtual void PlayInit() => HangParticles(p_GameObject.Transform);

    void HangParticles(Transform? below)
    {
        p_ShakeParticleSystem?.Transform.SetParent(below);
        p_PlayParticleSystem?.Transform.SetParent(below);
    }

    public virtual void PlayAction() { }
    public virtual void Completed() { }
    public virtual void Recover() { }

    public void ShakeEffect() => Play(p_ShakeParticleSystem);
    public void PlayEffect() => Play(p_PlayParticleSystem);

    void Play(ParticleSystem? particles)
    {
        if (!p_IsCompleted)
            particles?.Play();
    }

    /// <summary>Ends the growing or shrinking before it, whose end would undo this one.</summary>
    protected Tween Resize(float from, float to, float seconds, Action<float> set)
    {
        StopResizing();
        return sizing = Tweens.Value(from, to, seconds, set).For(p_GameObject);
    }

    protected void StopResizing() => sizing?.Kill();
}
