/*
 * Works out the settings of post effects at the camera's place. Enabled volumes stand in a list
 * sorted by priority. VolumeStack holds one setting object for each kind of effect; its Update
 * takes them back to their starting values, then mixes in the profiles of the volumes that reach
 * the camera, lowest priority first. Get hands out the outcome of the latest Update, so that must
 * run for a camera before its settings are read.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Game.Core.PostProcessing;

/// <summary>A value that volumes may set, or leave as it is.</summary>
public abstract class VolumeParameter(bool isSet)
{
    /// <summary>
    /// In a profile it says that the value takes part in blending; in the stack, that some volume
    /// has set it since the last reset.
    /// </summary>
    public bool overrideState = isSet;

    internal abstract void Reset();
    internal abstract void Blend(VolumeParameter other, float share);
}

public class VolumeParameter<T>(T value, bool isSet = false) : VolumeParameter(isSet)
{
    /// <summary>
    /// Reset returns to it. It is taken as given: only assignments to value pass through Limit.
    /// </summary>
    readonly T start = value;
    T current = value;

    public T value
    {
        get => current;
        set => current = Limit(value);
    }

    /// <summary>
    /// Assigning value alone does not make it count; this also marks it as set, so that Blend
    /// passes it on.
    /// </summary>
    public void Override(T value) => (this.value, overrideState) = (value, true);

    internal sealed override void Reset() => (current, overrideState) = (start, false);

    /// <summary>
    /// Mixes into what lower priorities have left: a float at 0 goes to 1 by a volume with 2 at
    /// share 0.5, then to 1.75 by one with 4 at 0.25. Both sides must hold the same type, or the
    /// cast throws.
    /// </summary>
    internal sealed override void Blend(VolumeParameter other, float share)
    {
        if (!other.overrideState)
            return;
        overrideState = true;
        current = Mix(current, ((VolumeParameter<T>)other).current, share);
    }

    protected virtual T Limit(T value) => value;

    /// <summary>What has nothing between two values changes at once.</summary>
    protected virtual T Mix(T from, T to, float share) => share > 0 ? to : from;
}

public sealed class BoolParameter(bool value, bool isSet = false) : VolumeParameter<bool>(value, isSet);
public sealed class TextureParameter() : VolumeParameter<Texture?>(null);
public class EnumParameter<T>(T value) : VolumeParameter<T>(value) where T : struct, Enum;

public sealed class FloatParameter(float value, float min = float.NegativeInfinity, float max = float.PositiveInfinity)
    : VolumeParameter<float>(value)
{
    protected override float Limit(float value) => Math.Clamp(value, min, max);
    protected override float Mix(float from, float to, float share) => from + (to - from) * share;
}

public sealed class IntParameter(int value, int min, int max) : VolumeParameter<int>(value)
{
    protected override int Limit(int value) => Math.Clamp(value, min, max);
    /// <summary>
    /// The fraction is cut off, not rounded: half way from 1 to 4 is 2.5 and gives 2.
    /// </summary>
    protected override int Mix(int from, int to, float share) => (int)(from + (to - from) * share);
}

public sealed class Vector2Parameter(float x, float y) : VolumeParameter<Vector2>(new(x, y))
{
    protected override Vector2 Mix(Vector2 from, Vector2 to, float share) => Vector2.Lerp(from, to, share);
}

/// <summary>Colours, too: red, green, blue and alpha, as they are shown on the screen.</summary>
public sealed class Vector4Parameter(Vector4 value, bool isSet = false) : VolumeParameter<Vector4>(value, isSet)
{
    protected override Vector4 Mix(Vector4 from, Vector4 to, float share) => Vector4.Lerp(from, to, share);
}

/// <summary>The settings of one post effect.</summary>
public abstract class VolumeSetting : IShared
{
    public bool active = true;
    /// <summary>Counts by whether a volume sets it, not by its value.</summary>
    public readonly BoolParameter enabled = new(true, true);

    VolumeParameter[]? parameters;

    public string displayName { get; protected init; } = "";

    /// <summary>
    /// Found by reflection once and then kept, so only public fields count. VolumeStack pairs two
    /// such arrays by index, which needs settings of the same class.
    /// </summary>
    internal VolumeParameter[] Parameters => parameters ??=
        [.. GetType().GetFields().Select(each => each.GetValue(this)).OfType<VolumeParameter>()];

    public virtual bool IsTileCompatible() => false;

    /// <summary>With these values there is something to draw.</summary>
    public abstract bool IsActive();
}

/// <summary>Sets effects for cameras: everywhere, or around its place. Higher priorities have the last word.</summary>
public sealed class Volume : SceneComponent
{
    static readonly List<Volume> all = [];

    static Volume() => Statics.OnReset(all.Clear);

    internal static IReadOnlyList<Volume> All => all;

    [Authored] public bool isGlobal = true;
    [Authored] public float priority;
    [Authored] public float weight = 1;
    /// <summary>Unless it is global: the box's width, height and depth, and how far outside it begins to work.</summary>
    [Authored] public Vector3 size = Vector3.One;
    [Authored] public float blendDistance;
    [Authored] public List<VolumeSetting> profile = [];

    /// <summary>
    /// Goes behind those of equal priority, so the one enabled later wins among them. A priority
    /// changed afterwards counts once the volume is enabled again.
    /// </summary>
    protected internal override void OnEnabled()
    {
        var at = all.Count;
        while (at > 0 && all[at - 1].priority > priority)
            at--;
        all.Insert(at, this);
    }

    protected internal override void OnDisabled() => all.Remove(this);

    internal float ShareAt(Vector3 place)
    {
        if (isGlobal)
            return Math.Clamp(weight, 0, 1);
        // How far the place lies outside the box, in the volume's own space; 0 inside. With a
        // width of 2, a local place of (3, 0, 0) is 2 away, and a blend distance of 4 then gives
        // half the weight.
        var away = Vector3.Max(Vector3.Abs(Transform.ToLocal(place)) - size / 2, default).Length();
        return away > blendDistance ? 0 : Math.Clamp(weight, 0, 1) * (blendDistance > 0 ? 1 - away / blendDistance : 1);
    }
}

/// <summary>What all volumes together say at the place of the camera that is being drawn.</summary>
public static class VolumeStack
{
    static readonly Dictionary<Type, VolumeSetting> components = [];

    static VolumeStack() => Statics.OnReset(components.Clear);

    public static T Get<T>() where T : VolumeSetting => (T)Get(typeof(T));

    /// <summary>
    /// A new object is cleared at once because its enabled parameter starts out as set: otherwise
    /// an effect that no volume mentions would count as set.
    /// </summary>
    static VolumeSetting Get(Type kind)
    {
        if (!components.TryGetValue(kind, out var component))
            Clear(components[kind] = component = (VolumeSetting)Activator.CreateInstance(kind)!);
        return component;
    }

    public static void Update(Vector3 camera)
    {
        // Clears the objects in place, so those handed out by Get stay current. It must end before
        // blending begins, because Get may add to the dictionary.
        foreach (var component in components.Values)
            Clear(component);
        for (var i = 0; i < Volume.All.Count; i++)
        {
            var volume = Volume.All[i];
            var share = volume.ShareAt(camera);
            if (share > 0)
                foreach (var setting in volume.profile)
                    if (setting.active)
                        Blend(Get(setting.GetType()).Parameters, setting.Parameters, share);
        }
    }

    static void Blend(VolumeParameter[] parameters, VolumeParameter[] others, float share)
    {
        for (var i = 0; i < parameters.Length; i++)
            parameters[i].Blend(others[i], share);
    }

    static void Clear(VolumeSetting component)
    {
        foreach (var parameter in component.Parameters)
            parameter.Reset();
    }
}
