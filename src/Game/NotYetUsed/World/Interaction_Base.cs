using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

public enum InteractionType { None, Tree, Stone }

/// <summary>A cluster of things that shakes under blows, loses one thing after the other and grows them all again.</summary>
public abstract class Interaction_Base : SceneComponent
{
    /// <summary>What shakes.</summary>
    [Authored] public SceneObject m_BaseRoot = null!;
    /// <summary>In the order in which they go.</summary>
    [Authored] public List<SceneObject> m_ItemRoot = [];
    [Authored] public float m_Duration = 0.2f, m_Randomness = 90;
    [Authored] public Vector3 m_Strength = new(0.15f);
    [Authored] public int m_Vibrato = 5;

    protected readonly List<InteractionItem_Base> m_InteractionItemBaseList = [];

    public abstract InteractionType m_InteractionType { get; }

    /// <summary>The next one to go.</summary>
    public int m_PlayIndex { get; private set; }

    InteractionItem_Base? Current => m_PlayIndex < m_InteractionItemBaseList.Count ? m_InteractionItemBaseList[m_PlayIndex] : null;

    protected override void OnEnabled() => InitValue();
    protected override void OnStarted() => Init();

    protected virtual void InitValue() => m_InteractionItemBaseList.ForEach(item => item.ReadPosition());
    protected virtual void Init() => m_InteractionItemBaseList.AddRange(m_ItemRoot.ConvertAll(MakeItem));

    protected abstract InteractionItem_Base MakeItem(SceneObject thing);
    protected abstract void Shake(Transform root);

    /// <summary>One blow.</summary>
    public virtual void Play()
    {
        if (Current is not { } current)
            return;
        // The shake before must not leave it askew.
        Tweens.Kill(m_BaseRoot.Transform, complete: true);
        Shake(m_BaseRoot.Transform);
        m_InteractionItemBaseList.ForEach(item => item.ShakeEffect());
        current.PlayEffect();
    }

    /// <summary>The next thing goes.</summary>
    public virtual void PlayComplete()
    {
        if (Current is not { } current)
            return;
        current.PlayAction();
        current.Completed();
        m_PlayIndex++;
    }

    public virtual void Recover()
    {
        m_PlayIndex = 0;
        m_InteractionItemBaseList.ForEach(item => item.Recover());
    }

    /// <summary>Of the next thing to go; of the cluster when none is left.</summary>
    public virtual Vector3 GetCurPos() => Current?.InitPos ?? Transform.Position;
}
