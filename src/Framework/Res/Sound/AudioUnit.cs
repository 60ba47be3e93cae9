using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// One sound that plays, under an id of its own. Its end is a matter of time, heard or not: the length of the clip and a
/// little more. A looping one comes to its end again and again and goes on.
/// </summary>
public class AudioUnit : ICacheAble
{
    static readonly Dictionary<int, AudioUnit> s_AudioUnitMap = [];

    /// <summary>Where each piece of music was left: it goes on there, so that nobody hears its beginning after every journey.</summary>
    static readonly Dictionary<string, float> s_MusicTimes = [];
    static int s_NextID;

    protected AudioSource? m_Source;
    Sound? m_AudioClip;
    bool m_IsLoop, m_IsPause;
    int m_TimeItemID = -1;
    float m_LeftDelayTime = -1;
    Action<int>? m_OnFinishListener, m_OnStopListener;

    static AudioUnit() => Statics.OnReset(() =>
    {
        s_AudioUnitMap.Clear();
        s_MusicTimes.Clear();
        s_NextID = 0;
    });

    /// <summary>-1 as soon as the sound is over.</summary>
    public int id { get; private set; } = -1;
    public string audioName { get; private set; } = "";
    public AudioSource? audioSource => m_Source;

    /// <summary>How often it came to its end.</summary>
    public int playCount { get; private set; }

    /// <summary>The event that tells of each end, with this unit. None below 1.</summary>
    public int customEventID { get; set; } = -1;

    /// <summary>Goes back to its pool when it is over.</summary>
    public bool usedCache { get; set; } = true;
    public bool cacheFlag { get; set; }

    public static AudioUnit? Allocate() => ObjectPool<AudioUnit>.S.Allocate();
    public static AudioUnit? GetAudioUnitByID(int id) => s_AudioUnitMap.GetValueOrDefault(id);

    public void SetOnFinishListener(Action<int>? listener) => m_OnFinishListener = listener;
    public void SetOnStopListener(Action<int>? listener) => m_OnStopListener = listener;

    /// <summary>Plays it as soon as it is loaded. What it plays already goes on.</summary>
    public void SetAudio(SceneObject? root, string name, bool loop)
    {
        if (string.IsNullOrEmpty(name) || name == audioName)
            return;
        InitAudioSource(root);
        CleanResources();
        var newId = ++s_NextID;
        s_AudioUnitMap.Add(newId, this);
        (id, audioName, m_IsLoop) = (newId, name, loop);
        AddressableResMgr.S.LoadAssetAsyncByName<Sound>(name, (clip, isSuccess) =>
        {
            // It may play something else by now.
            if (id == newId)
                OnLoaded(clip, isSuccess);
        });
    }

    protected internal virtual void InitAudioSource(SceneObject? root) => m_Source ??= root?.Add<AudioSource>();

    void OnLoaded(Sound? clip, bool isSuccess)
    {
        if (clip == null || !m_Source.Exists())
        {
            if (isSuccess && clip == null)
                Log.e("Asset Is Invalid AudioClip:" + audioName);
            Stop();
            return;
        }
        (m_AudioClip, m_Source.Sound, m_Source.IsLooping) = (clip, clip, m_IsLoop);
        if (m_IsPause)
        {
            m_LeftDelayTime = GetAudioClipLength(clip);
            return;
        }
        EndAfter(GetAudioClipLength(clip));
        m_Source.Play(m_Source.IsMusic ? -s_MusicTimes.GetValueOrDefault(audioName) : 0);
    }

    public static float GetAudioClipLength(Sound clip) => clip.Seconds + 0.2f;

    void EndAfter(float seconds) => m_TimeItemID = Timer.S.Post2Really(_ => OnSoundPlayFinish(), seconds);

    void OnSoundPlayFinish()
    {
        var finished = id;
        m_TimeItemID = -1;
        playCount++;
        m_OnFinishListener?.Invoke(id);
        if (id == finished && customEventID > 0)
            EventSystem.S.Send(customEventID, this);
        // Whoever listens may have stopped it, and started another one with it.
        if (id != finished)
            return;
        if (m_IsLoop)
            EndAfter(GetAudioClipLength(m_AudioClip!));
        else
            Stop();
    }

    /// <summary>Once more over what it plays; the end is that of the last one.</summary>
    public void PlayShoot()
    {
        if (m_AudioClip == null)
            return;
        Timer.S.Cancel(m_TimeItemID);
        EndAfter(GetAudioClipLength(m_AudioClip));
        m_Source?.PlayOnce(m_AudioClip);
    }

    public void Stop()
    {
        CleanResources();
        if (usedCache)
            Recycle2Cache();
    }

    public void Pause()
    {
        if (m_IsPause)
            return;
        m_IsPause = true;
        m_LeftDelayTime = -1;
        if (Timer.TimeItem.GetTimeItemByID(m_TimeItemID) is { } item)
        {
            m_LeftDelayTime = (float)Math.Max(0, item.sortScore - Timer.S.currentUnScaleTime);
            Timer.S.Cancel(m_TimeItemID);
            m_TimeItemID = -1;
        }
        m_Source?.Pause();
    }

    public void Resume()
    {
        if (!m_IsPause)
            return;
        m_IsPause = false;
        if (m_LeftDelayTime >= 0)
            EndAfter(m_LeftDelayTime);
        Continue();
    }

    /// <summary>From where it stood, or from the beginning if it was silenced.</summary>
    internal void Continue()
    {
        if (m_AudioClip == null || m_IsPause)
            return;
        if (m_Source is { IsPaused: true })
            m_Source.Resume();
        else
            m_Source?.Play();
    }

    public void SetVolume(float volume)
    {
        if (m_Source != null)
            m_Source.Volume = volume;
    }

    public void SetPitch(float pitch)
    {
        if (m_Source != null)
            m_Source.Pitch = pitch;
    }

    protected void CleanResources()
    {
        // It may want to stop the same sound.
        var stopped = m_OnStopListener;
        m_OnStopListener = null;
        stopped?.Invoke(id);
        s_AudioUnitMap.Remove(id);
        // What has not begun yet keeps its place.
        if (m_Source is { IsMusic: true, Sound: not null })
            s_MusicTimes[audioName] = m_Source.Time;
        id = -1;
        audioName = "";
        playCount = 0;
        customEventID = -1;
        m_IsPause = false;
        m_LeftDelayTime = -1;
        (m_OnFinishListener, m_AudioClip) = (null, null);
        Timer.TimeItem.GetTimeItemByID(m_TimeItemID)?.Cancel();
        m_TimeItemID = -1;
        if (m_Source == null)
            return;
        m_Source.Stop();
        (m_Source.Sound, m_Source.Volume, m_Source.Pitch) = (null, 1, 1);
    }

    /// <summary>It keeps its source, unless the pool is full.</summary>
    public virtual void Recycle2Cache()
    {
        if (ObjectPool<AudioUnit>.S.Recycle(this) || cacheFlag)
            return;
        m_Source?.Destroy();
        m_Source = null;
    }

    public void OnCacheReset() => CleanResources();
}
