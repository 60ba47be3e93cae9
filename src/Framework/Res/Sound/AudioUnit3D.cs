using Quillmar.Engine;

namespace Tolvane;

/// <summary>A sound with a place in the world. It takes its source from a pool and brings it back.</summary>
public sealed class AudioUnit3D : AudioUnit
{
    public new static AudioUnit3D Allocate() => ObjectPool<AudioUnit3D>.S.Allocate();

    public void SetAudio(Vector3 position, string name, bool loop)
    {
        InitAudioSource(null);
        m_Source!.Transform.Position = position;
        SetAudio(null, name, loop);
    }

    /// <summary>Full loudness up to the first, silence from the second on.</summary>
    public void SetEffectiveDistance(float min, float max)
    {
        if (m_Source != null)
            (m_Source.MinDistance, m_Source.MaxDistance) = (min, max);
    }

    protected internal override void InitAudioSource(SceneObject? root)
    {
        if (m_Source == null)
        {
            var source = AudioMgr.S.TakeSource();
            (m_Source, source.Unit) = (source, this);
            source.Transform.SetParent(null, keepPlace: false);
            // It still stands where it was heard last.
            source.Transform.LocalPosition = Vector3.Zero;
        }
        if (root != null)
            m_Source.Transform.SetParent(root.Transform, keepPlace: false);
    }

    public override void Recycle2Cache()
    {
        ObjectPool<AudioUnit3D>.S.Recycle(this);
        if (m_Source is not PlacedSource source)
            return;
        source.Unit = null;
        m_Source = null;
        AudioMgr.S?.GiveBack(source);
    }
}
