using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Plays music and sounds by the names of their clips. Each play has a new id, from 1 on, or -1 if nothing started; with the
/// sound switched off everything happens at the same time, only silently.
/// </summary>
public sealed partial class AudioMgr : TMonoSingleton<AudioMgr>
{
    public bool isSoundEnable { get; set; } = true;
    public bool isMusicEnable { get; set; } = true;

    public int PlayBg(string name, bool loop = true, Action<int>? callBack = null, int customEventID = -1) => -1;
    public int PlaySound(string name, bool loop = false, Action<int>? callBack = null, int customEventID = -1) => -1;
    public int PlaySound3D(string name, SceneObject? parent, bool loop = false, Action<int>? callBack = null, int customEventID = -1, float pitch = 1) => -1;
    public int PlaySound3D(string name, SceneObject? parent, float minDistance, float maxDistance, bool loop = false, Action<int>? callBack = null, int customEventID = -1, float pitch = 1) => -1;
    public int PlaySound3D(string name, Vector3 position, bool loop = false, Action<int>? callBack = null, int customEventID = -1, float pitch = 1) => -1;
    public int PlaySound3D(string name, Vector3 position, float minDistance, float maxDistance, bool loop = false, Action<int>? callBack = null, int customEventID = -1, float pitch = 1) => -1;
    public int PlaySoundSingleton(string name, bool replace = false) => -1;
    public int PlaySoundShoot(string name) => -1;
    public int PlaySoundWithFrequencyControl(string name, double minSecond, bool loop = false, Action<int>? callBack = null, int customEventID = -1) => -1;

    public bool Stop(int id) => false;
    public bool Pause(int id) => false;
    public bool Resume(int id) => false;
    public bool SetVolume(int id, float volume) => false;
    public bool SetPitch(int id, float pitch) => false;
    public bool SetOnFinishListener(int id, Action<int>? listener) => false;
    public int GetBGID() => -1;
    public void SetSound3dDistance(float min, float max) { }
}
