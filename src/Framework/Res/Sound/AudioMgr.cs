/*
 * Starts sounds on pooled units and gives callers an id instead of the unit. Music has one unit
 * that is kept for good, plain sounds take an AudioUnit each, and placed ones an AudioUnit3D whose
 * source comes from the pool made here. Every start runs SetAudio first and Listen last, and later
 * calls find the unit again through its id. Two maps by name serve the sounds that may play only
 * once at a time and those that may not start too often.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Plays music and sounds by the names of their clips. Each play has a new id, from 1 on, or -1 if nothing started; with the
/// sound switched off everything happens at the same time, only silently.
/// </summary>
[TMonoSingleton("[Tools]/AudioMgr")]
public sealed class AudioMgr : TMonoSingleton<AudioMgr>
{
    const string SOUND_STATE_RECORD_KEY = "sound_state_key_1087";
    const string MUSIC_STATE_RECORD_KEY = "music_state_key_1088";

    readonly Dictionary<string, AudioUnit> m_SingletonSoundMap = [];
    readonly Dictionary<string, double> m_FrequencyControlTimeMap = [];
    AudioUnit m_MainUnit = null!;
    GameObjectPool sources = null!;
    int m_MaxCacheSoundCount = 15, m_MaxPlaySoundCount = -1;
    bool m_IsSoundEnable, m_IsMusicEnable;
    float m_MinDistance, m_MaxDistance = 10;

    public override void OnSingletonInit()
    {
        // Both switches are on for a player who has never touched them, as the default is 1.
        m_IsSoundEnable = Preferences.GetInt(SOUND_STATE_RECORD_KEY, 1) > 0;
        m_IsMusicEnable = Preferences.GetInt(MUSIC_STATE_RECORD_KEY, 1) > 0;
        ApplySwitches();
        // The pool gets its limits before the music unit is taken from it.
        ObjectPool<AudioUnit>.S.Init(m_MaxCacheSoundCount, 1);
        m_MainUnit = AudioUnit.Allocate()!;
        // Otherwise Stop would return the unit to the pool, and some sound could get it while
        // m_MainUnit still refers to it.
        m_MainUnit.usedCache = false;
        m_MainUnit.InitAudioSource(Object);
        // Makes the unit remember where each piece was left, and start there the next time.
        m_MainUnit.audioSource!.IsMusic = true;
        sources = GameObjectPoolMgr.S.CreatePool("sound_3d_source", Templates.Build(MakeSource), m_MaxCacheSoundCount, 0);
    }

    static SceneObject MakeSource()
    {
        var thing = new SceneObject("sound_3d_source") { Tag = "audio_unit_3d" };
        thing.Add<PlacedSource>().SpatialBlend = 1;
        return thing;
    }

    /// <summary>
    /// The source must come back through GiveBack; AudioUnit3D does that when it is recycled.
    /// </summary>
    internal PlacedSource TakeSource() => sources.Allocate()!.Get<PlacedSource>()!;
    internal void GiveBack(PlacedSource source) => sources.Recycle(source.Object);

    public bool isSoundEnable
    {
        get => m_IsSoundEnable;
        set => Switch(ref m_IsSoundEnable, value, SOUND_STATE_RECORD_KEY);
    }

    public bool isMusicEnable
    {
        get => m_IsMusicEnable;
        set => Switch(ref m_IsMusicEnable, value, MUSIC_STATE_RECORD_KEY);
    }

    /// <summary>
    /// Setting the present value again neither saves nor reports anything. The field changes first,
    /// because the report and ApplySwitches both read the fields.
    /// </summary>
    void Switch(ref bool current, bool value, string key)
    {
        if (current == value)
            return;
        current = value;
        Preferences.Set(key, value ? 1 : 0);
        DataAnalysisMgr.S.PushSoundStateChange(m_IsMusicEnable, m_IsSoundEnable);
        ApplySwitches();
    }

    void ApplySwitches() => (Audio.SoundVolume, Audio.MusicVolume) = (m_IsSoundEnable ? 1 : 0, m_IsMusicEnable ? 1 : 0);

    /// <summary>How many sounds without a place can play at once; -1 is any number.</summary>
    public int maxPlaySoundCount
    {
        get => m_MaxPlaySoundCount;
        set
        {
            if (m_MaxPlaySoundCount == value)
                return;
            m_MaxPlaySoundCount = value;
            m_MaxCacheSoundCount = Math.Max(m_MaxCacheSoundCount, value);
            // The pool gets no negative limit: -1 and 0 both arrive there as 0, while the property
            // still answers with the value that was set.
            ObjectPool<AudioUnit>.S.maxCreateCount = Math.Max(0, value);
        }
    }

    public void ChangeMaxCacheSoundCount(int count) => ObjectPool<AudioUnit>.S.maxCacheCount = count;

    /// <summary>For sounds that bring no distances of their own.</summary>
    public void SetSound3dDistance(float min, float max) => (m_MinDistance, m_MaxDistance) = (min, max);

    /// <summary>Music that plays already goes on under the same id.</summary>
    public int PlayBg(string name, bool loop = true, Action<int>? callBack = null, int customEventID = -1)
    {
        // For the piece that plays already SetAudio does nothing, so the id stays, but Listen
        // still replaces the callback and the event. Another name ends the old piece and takes a
        // new id.
        m_MainUnit.SetAudio(Object, name, loop);
        return Listen(m_MainUnit, callBack, customEventID);
    }

    public int GetBGID() => m_MainUnit.id;

    /// <summary>The callback gets the id, at the end or, if it loops, after each round.</summary>
    public int PlaySound(string name, bool loop = false, Action<int>? callBack = null, int customEventID = -1)
    {
        // The pool may have no unit to give; then nothing starts and the caller gets -1.
        if (string.IsNullOrEmpty(name) || AudioUnit.Allocate() is not { } unit)
            return -1;
        unit.SetAudio(Object, name, loop);
        return Listen(unit, callBack, customEventID);
    }

    static int Listen(AudioUnit unit, Action<int>? callBack, int customEventID)
    {
        // It may have failed at once.
        if (unit.id < 0)
            return -1;
        // Only after SetAudio, which cleans the unit and would wipe the listener and the event. A
        // unit whose sound failed is left alone above, as it may be back in the pool, waiting for
        // another sound.
        unit.SetOnFinishListener(callBack);
        unit.customEventID = customEventID;
        return unit.id;
    }

    public int PlaySound3D(string name, SceneObject? parent, bool loop = false,
        Action<int>? callBack = null, int customEventID = -1, float pitch = 1) =>
        PlaySound3D(name, parent, m_MinDistance, m_MaxDistance, loop, callBack, customEventID, pitch);

    /// <summary>
    /// The source becomes a child of the parent and moves with it; without a parent it hangs on the
    /// manager's own object.
    /// </summary>
    public int PlaySound3D(string name, SceneObject? parent, float minDistance, float maxDistance,
        bool loop = false, Action<int>? callBack = null, int customEventID = -1, float pitch = 1) =>
        PlaySound3D(name, unit => unit.SetAudio(parent ?? Object, name, loop), minDistance, maxDistance, callBack, customEventID, pitch);

    public int PlaySound3D(string name, Vector3 position, bool loop = false,
        Action<int>? callBack = null, int customEventID = -1, float pitch = 1) =>
        PlaySound3D(name, position, m_MinDistance, m_MaxDistance, loop, callBack, customEventID, pitch);

    /// <summary>
    /// Without a parent the source stays at this position in the world.
    /// </summary>
    public int PlaySound3D(string name, Vector3 position, float minDistance, float maxDistance,
        bool loop = false, Action<int>? callBack = null, int customEventID = -1, float pitch = 1) =>
        PlaySound3D(name, unit => unit.SetAudio(position, name, loop), minDistance, maxDistance, callBack, customEventID, pitch);

    static int PlaySound3D(string name, Action<AudioUnit3D> start, float minDistance,
        float maxDistance, Action<int>? callBack, int customEventID, float pitch)
    {
        if (string.IsNullOrEmpty(name))
            return -1;
        var unit = AudioUnit3D.Allocate();
        // Distances and pitch have to follow the start: only then does the unit have a source, and
        // its cleaning sets the pitch back to 1. If the load failed at once, the source is already
        // given back, both setters do nothing, and Listen answers -1.
        start(unit);
        unit.SetEffectiveDistance(minDistance, maxDistance);
        unit.SetPitch(pitch);
        return Listen(unit, callBack, customEventID);
    }

    /// <summary>Nothing starts while the same sound plays, unless it is to be replaced.</summary>
    public int PlaySoundSingleton(string name, bool replace = false)
    {
        if (!string.IsNullOrEmpty(name) && m_SingletonSoundMap.TryGetValue(name, out var playing))
        {
            if (!replace)
                return -1;
            // Stop calls the listener that PlaySingle set, which removes the old entry before the
            // new sound enters its own under the same name.
            playing.Stop();
        }
        return PlaySingle(name);
    }

    /// <summary>Somebody started it as the only one of its kind, and it is not over.</summary>
    public bool IsSingletonPlaying(string name) => m_SingletonSoundMap.ContainsKey(name);

    /// <summary>Over itself if it plays already.</summary>
    public int PlaySoundShoot(string name)
    {
        if (string.IsNullOrEmpty(name) || !m_SingletonSoundMap.TryGetValue(name, out var playing))
            return PlaySingle(name);
        // The unit keeps its id and its end moves: a clip that fires again halfway through lasts
        // its full length from now. While the clip is still loading, nothing is added.
        playing.PlayShoot();
        return playing.id;
    }

    int PlaySingle(string name)
    {
        var id = PlaySound(name);
        if (AudioUnit.GetAudioUnitByID(id) is not { } unit)
            return -1;
        m_SingletonSoundMap[name] = unit;
        // Set after the start, because SetAudio calls and drops the previous stop listener. It
        // runs however the sound ends, so the map holds a name only as long as its sound has not
        // ended.
        unit.SetOnStopListener(_ => m_SingletonSoundMap.Remove(name));
        return id;
    }

    /// <summary>Refused if the same sound started less than so many real seconds ago.</summary>
    public int PlaySoundWithFrequencyControl(string name, double minSecond,
        bool loop = false, Action<int>? callBack = null, int customEventID = -1)
    {
        // With 0.5 seconds, a sound started at 10 is refused at 10.3 and allowed at 10.5. A
        // refused call does not renew the time, so constant asking cannot hold the sound back for
        // ever.
        if (string.IsNullOrEmpty(name) || m_FrequencyControlTimeMap.TryGetValue(name, out var last) && Clock.RealNow - last < minSecond)
            return -1;
        m_FrequencyControlTimeMap[name] = Clock.RealNow;
        return PlaySound(name, loop, callBack, customEventID);
    }

    // Each answers whether there is a sound with that id.
    public bool Stop(int id) => With(id, unit => unit.Stop());
    public bool Pause(int id) => With(id, unit => unit.Pause());
    public bool Resume(int id) => With(id, unit => unit.Resume());
    public bool SetVolume(int id, float volume) => With(id, unit => unit.SetVolume(volume));
    public bool SetPitch(int id, float pitch) => With(id, unit => unit.SetPitch(pitch));
    public bool SetOnFinishListener(int id, Action<int>? listener) => With(id, unit => unit.SetOnFinishListener(listener));

    /// <summary>
    /// Finds music, plain and placed sounds alike, since they share one map. An id leaves the map
    /// when its sound ends, so an old id cannot reach the next sound of a reused unit.
    /// </summary>
    static bool With(int id, Action<AudioUnit> call)
    {
        if (AudioUnit.GetAudioUnitByID(id) is not { } unit)
            return false;
        call(unit);
        return true;
    }
}
